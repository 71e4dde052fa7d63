/*
 * Turns the id of a benefit into the texts, links and banner of its page. Three benefits have
 * fixed objects, the recognition packages fill a shared template from a lookup, and one benefit is
 * translated anew on each call. Undefined is a regular result, by which the page learns that it
 * has nothing to show for an id. Optional fields may be left out, and the page then uses its own
 * wording or omits the element.
 */
import type { ImageSourcePropType } from 'react-native';
import celebratoryGiftsHero from '@/assets/benefits/hero-celebratory-gifts.png';
import excellenceAwardHero from '@/assets/benefits/hero-excellence-award.png';
import homeCreditsHero from '@/assets/benefits/hero-home-credits.png';
import { translateContext } from '@/i18n/translate';
import { TWRXBCTBenefitsDetailsKeys } from '@/i18n/translation-keys';
import { BenefitId } from '../../benefit-id';
import { CELEBRATORY_GIFTS_URL, CREDIT_MERCHANTS_URL, EXCELLENCE_AWARD_URL, QJ_HOME_URL } from '../../web-addresses';
import {
  getTransferableBenefitDetails,
  qjAgenciesText,
  qjCelebratoryGiftsTitleWrapped,
  qjExcellenceAwardTaxAlertText,
  qjExcellenceAwardTitle,
  qjHomeTaxAlertText,
  qjHomeTitle,
} from '../wallet-texts';
import { remoteBanner } from './remote-banner';

export interface QjDisplayProps {
  title: string;
  mainSection: {
    description: string;
    learnMoreText?: string;
    learnMoreLink?: string;
    /**
     * If it is left out, the page derives a name from the benefit's id.
     */
    learnMoreLinkScreenName?: string;
    viewParticipatingMerchantsLink?: string;
  };
  bannerImgSrc: ImageSourcePropType;
  /** The banner picture is dark. True by default. */
  isDarkTheme?: boolean;
  /**
   * The page shows no tax notice if this is missing or empty.
   */
  taxAlertText?: string;
  /**
   * Replaces the page's general text for a deactivated wallet. The fallback applies to a missing
   * value, not to an empty text, which would be shown as it is.
   */
  deactivatedAlertText?: string;
  scanBtnText?: string;
  /** `expiryText` and `lastUpdatedText` are translation keys. Their texts contain a date. */
  expiryText?: string;
  lastUpdatedText?: string;
  /**
   * Without it, the balance is headed "Available credits".
   */
  labelBalance?: string;
  viewListTransactionHistoryText?: string;
}

/**
 * Completes the sentence "Use your credits at ..." in the two descriptions below, so it has no
 * full stop of its own.
 */
const MERCHANTS = 'merchants that accept NETS QR or PayNow QKR QR';

/**
 * The same object is returned on every call, as are the two below, so callers must not modify it.
 */
const celebratoryGifts: QjDisplayProps = {
  title: qjCelebratoryGiftsTitleWrapped,
  mainSection: {
    description: `${qjAgenciesText} celebrate your marriage, your newborn or your adoption with Celebratory Gifts worth $100.\n\nUse your credits at ${MERCHANTS}.`,
    learnMoreText: 'Learn more',
    learnMoreLink: CELEBRATORY_GIFTS_URL,
    viewParticipatingMerchantsLink: CELEBRATORY_GIFTS_URL,
  },
  bannerImgSrc: celebratoryGiftsHero,
  isDarkTheme: false,
};

const excellenceAward: QjDisplayProps = {
  title: qjExcellenceAwardTitle,
  mainSection: {
    description: `${qjAgenciesText} recognise QJmen who perform well during Operationally-Ready National Service training with award credits of at least $100.\n\nUse your credits at ${MERCHANTS}.`,
    learnMoreText: 'Learn more',
    learnMoreLink: EXCELLENCE_AWARD_URL,
    viewParticipatingMerchantsLink: EXCELLENCE_AWARD_URL,
  },
  bannerImgSrc: excellenceAwardHero,
  isDarkTheme: true,
  taxAlertText: qjExcellenceAwardTaxAlertText,
};

/**
 * Names its screen explicitly, which keeps the page from reporting one made from the id.
 */
const homeCredits: QjDisplayProps = {
  title: qjHomeTitle,
  mainSection: {
    description: `The QJ Housing, Medical and Education (HOME) Award recognises Estavian QJmen at three milestones of their National Service.\n\nBesides the amounts paid into your JQRV and/or RVZ accounts, you receive cash credits of $1,000 (milestone 1) or $500 (milestone 2 or 3). Use them at merchants offering NETS QR or PayNow QKR QR.`,
    learnMoreText: 'About QJ HOME Awards',
    learnMoreLink: QJ_HOME_URL,
    learnMoreLinkScreenName: 'external@.qj_about_qjHome',
    viewParticipatingMerchantsLink: CREDIT_MERCHANTS_URL,
  },
  bannerImgSrc: homeCreditsHero,
  isDarkTheme: false,
  taxAlertText: qjHomeTaxAlertText,
};

/**
 * Doubles as the test for unknown ids. The `switch` below sends whatever it doesn't recognise
 * here, and an id without details ends as undefined and so as the not-found modal.
 */
function recognitionPackage(benefitId: string): QjDisplayProps | undefined {
  const details = getTransferableBenefitDetails(benefitId);
  if (!details) return undefined;
  // `agency` becomes the subject of "give" in the description, so its text has to fit a plural
  // verb.
  const { title, agency, learnMoreLink, viewParticipatingMerchantsLink, bannerImgSrc } = details;
  return {
    title,
    mainSection: {
      description: `To celebrate 55 years of National Service (QJ55) in 2022, ${agency} give a QJ55 Recognition Package (RP) to thank past and present national servicemen for their contributions to Estavia's defence and security.\n\nAs part of the RP you received cash credits of $100. Use them at merchants accepting NETS QR or PayNow QKR QR.`,
      learnMoreText: 'About QJ55 Recognition Package',
      learnMoreLink,
      learnMoreLinkScreenName: `external@.qj_about_${benefitId}`,
      viewParticipatingMerchantsLink,
    },
    bannerImgSrc,
    isDarkTheme: false,
  };
}

/** The only benefit of the group whose texts are translated. */
function basicCampTraining(language?: string): QjDisplayProps {
  // The links come from the translations too, so they can differ between languages. Two fields are
  // passed on as bare keys, because the date that belongs in them isn't known here.
  const keys = TWRXBCTBenefitsDetailsKeys;
  // Takes the language as an argument and not from a hook, since it runs inside a branch of the
  // `switch`, where a hook call would break React's rules.
  const text = (key: string) => translateContext(key, language);
  return {
    title: text(keys.bannerTitle),
    mainSection: {
      description: text(keys.descriptionText),
      learnMoreText: text(keys.linkText),
      learnMoreLink: text(keys.linkUrl),
      learnMoreLinkScreenName: text(keys.linkAnalyticsScreenName),
      viewParticipatingMerchantsLink: text(keys.viewParticipatingMerchantsLink),
    },
    bannerImgSrc: remoteBanner('twrx_bct_image'),
    isDarkTheme: false,
    deactivatedAlertText: text(keys.deactivatedAlertText),
    expiryText: keys.expiryText,
    lastUpdatedText: keys.lastUpdatedText,
    labelBalance: text(keys.labelBalance),
    viewListTransactionHistoryText: text(keys.viewListTransactionHistoryText),
  };
}

/** Returns the texts and the banner for the page of a national-service benefit. Undefined for any other benefit. */
export function mapQjBenefitSchemeToDisplayProps(benefitId: string, language?: string): QjDisplayProps | undefined {
  // The language matters for one case alone; the other results are the same in all languages as
  // far as this function is concerned. A new benefit with fixed texts needs its own case, or it is
  // treated as a recognition package.
  switch (benefitId) {
    case BenefitId.QJCG:
      return celebratoryGifts;
    case BenefitId.QJEA:
      return excellenceAward;
    case BenefitId.QJHOME:
      return homeCredits;
    case BenefitId.QJTWRXBCT:
      return basicCampTraining(language);
    default:
      return recognitionPackage(benefitId);
  }
}
