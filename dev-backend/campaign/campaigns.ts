/*
 * Holds the campaigns as fixed data and builds the document that puts one of them on the home
 * page. The id ties everything together: it is the key here, the query parameter of the routes and
 * the file name of the picture. It may therefore contain only letters, digits, underscores and
 * hyphens, which the picture route accepts.
 */
import type { Language } from '../../contracts/core';
import type { Motif } from '../content/draw-picture';
import type { Person } from '../data/people';

/**
 * The title and the button are plain words, while the description is HTML. The web page inserts
 * all three without escaping.
 */
type Texts = Record<'title' | 'description' | 'button', string>;

export interface Campaign {
  motif: Motif;
  /** The age group that sees the campaign. */
  audience: 'ALL' | 'SENIOR';
  /**
   * Decides the answer of the eligibility route. It is independent of the audience, which only
   * goes into the home page's document.
   */
  mayJoin(person: Person): boolean;
  /**
   * The Record type requires texts in every language, and the router relies on this when it picks
   * one without a further fallback.
   */
  texts: Record<Language.QELLanguage, Texts>;
}

/** The campaigns of Estavia's public bodies, by id. */
export const campaigns: Readonly<Record<string, Campaign>> = {
  'a-tree-for-every-street': {
    motif: 'leaf',
    audience: 'ALL',
    // Excludes a single status, so people with any other residential status may join.
    mayJoin: ({ residentialStatus }) => residentialStatus !== 'foreigner',
    texts: {
      EN: {
        title: 'A tree for every street',
        description:
          '<p>Norvale plants <b>5,000 trees</b> this season. Choose a place near your home, and we bring the tree and the spade.</p>',
        button: 'Choose a place',
      },
      ZH: {
        title: '每条街一棵树',
        description: '<p>诺瓦莱本季将种植<b>5000棵树</b>。选择您家附近的地点，我们带来树苗和铁锹。</p>',
        button: '选择地点',
      },
      MS: {
        title: 'Sebatang pokok untuk setiap jalan',
        description:
          '<p>Norvale menanam <b>5,000 batang pokok</b> pada musim ini. Pilih tempat berhampiran rumah anda, dan kami bawakan pokok serta penyodok.</p>',
        button: 'Pilih tempat',
      },
      TA: {
        title: 'ஒவ்வொரு தெருவுக்கும் ஒரு மரம்',
        description:
          '<p>நோர்வேல் இந்தப் பருவத்தில் <b>5,000 மரங்களை</b> நடுகிறது. உங்கள் வீட்டிற்கு அருகில் ஓர் இடத்தைத் தேர்வு செய்யுங்கள்.</p>',
        button: 'இடத்தைத் தேர்வுசெய்க',
      },
    },
  },
  'harbour-walks': {
    motif: 'heart',
    audience: 'SENIOR',
    // Although the audience is "SENIOR", anyone who is signed in counts as eligible, whatever
    // their age.
    mayJoin: () => true,
    texts: {
      EN: {
        title: 'Morning walks along the harbour',
        description: '<p>Every Tuesday with a guide, at an easy pace. Tea and company afterwards.</p>',
        button: 'Come along',
      },
      ZH: {
        title: '海港晨间散步',
        description: '<p>每周二由向导陪同，步调轻松。之后一起喝茶聊天。</p>',
        button: '一起来',
      },
      MS: {
        title: 'Bersiar-siar pagi di pelabuhan',
        description: '<p>Setiap Selasa bersama pemandu, dengan langkah santai. Minum teh bersama selepas itu.</p>',
        button: 'Jom sertai',
      },
      TA: {
        title: 'துறைமுகத்தில் காலை நடை',
        description: '<p>ஒவ்வொரு செவ்வாயும் வழிகாட்டியுடன், நிதானமான நடை. பிறகு தேநீரும் நட்பும்.</p>',
        button: 'இணையுங்கள்',
      },
    },
  },
};

/**
 * The document "campaign/prod.json" with one of the campaigns. By default, it contains none, because a campaign covers
 * the home page. A developer or a journey can put one there:
 *
 *     scenario({ documents: { 'campaign/prod.json': activeCampaign('harbour-walks') } });
 */
export const activeCampaign = (campaignId: string) => [
  { campaignId, userSegment: [campaigns[campaignId]?.audience], campaignWebLink: '/services/campaign' },
];
