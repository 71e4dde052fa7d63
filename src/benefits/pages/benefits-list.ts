/*
 * Turns the stored benefits and the history into sorted rows for a list. It first decides which
 * ids qualify, then sorts them by English title, and only then looks up the titles to display. All
 * titles come from one table that mixes translation keys with fixed texts, a difference that
 * `getTitleByBenefitId` hides from its callers.
 */
import { DEFAULT_LANGUAGE_CODE, translateContext } from '@/i18n/translate';
import { GovernmentBenefitsKeys, TWRXBCTBenefitsDetailsKeys } from '@/i18n/translation-keys';
import { BenefitId } from '../benefit-id';
import type { benefitsSelectors } from '../benefits-selectors';
import {
  granivoTitle,
  mvzMvfTitle,
  newLineRegex,
  qj55KjqTitle,
  qj55QorvalTitle,
  qj55TwrxTitle,
  qjCelebratoryGiftsTitle,
  qjExcellenceAwardTitle,
  qjHomeTitle,
  replaceString,
  xqwHcpTitle,
} from '../wallet/wallet-texts';
import { zkBenefitSchemes } from '../wallets';

interface BenefitRow {
  id: BenefitId;
  title: string;
  isActionNeeded: boolean;
}

type Benefits = ReturnType<typeof benefitsSelectors.getBenefitsViewModel>;

/**
 * The break is dropped without a space in its place, so its neighbours join up, as in "QJ55
 * credits(KJQ)".
 */
const onOneLine = (title: string) => replaceString(newLineRegex, '', title);

/**
 * The `Record` type demands an entry for every `BenefitId`, so a new id without a title doesn't
 * compile. Keys are stored untranslated, so that a change of language takes effect at the next
 * lookup.
 */
const titles: Record<BenefitId, { key: string } | { text: string }> = {
  [BenefitId.ZGP]: { key: GovernmentBenefitsKeys.labelZgp },
  [BenefitId.JGP]: { key: GovernmentBenefitsKeys.labelJgp },
  [BenefitId.VKRZ]: { key: GovernmentBenefitsKeys.labelVkrz },
  [BenefitId.TQX]: { key: GovernmentBenefitsKeys.labelTqxV },
  [BenefitId.XBW]: { key: GovernmentBenefitsKeys.labelXbw },
  [BenefitId.MENTAVO]: { key: GovernmentBenefitsKeys.labelMvx },
  [BenefitId.LQI]: { key: GovernmentBenefitsKeys.labelLqi },
  [BenefitId.QJTWRXBCT]: { key: TWRXBCTBenefitsDetailsKeys.bannerTitle },
  [BenefitId.QJCG]: { text: qjCelebratoryGiftsTitle },
  [BenefitId.QJEA]: { text: qjExcellenceAwardTitle },
  [BenefitId.QJHOME]: { text: qjHomeTitle },
  [BenefitId.QJ55KJQ]: { text: onOneLine(qj55KjqTitle) },
  [BenefitId.QJ55TWRX]: { text: onOneLine(qj55TwrxTitle) },
  [BenefitId.QJ55QORVAL]: { text: onOneLine(qj55QorvalTitle) },
  [BenefitId.GRANIVO]: { text: granivoTitle },
  [BenefitId.MVF]: { text: mvzMvfTitle },
  [BenefitId.XQWQHC]: { text: xqwHcpTitle },
};

export function getTitleByBenefitId(id: BenefitId, inEnglish = false): string {
  // A fixed text is the same in every language, so `inEnglish` matters only for keys.
  const title = titles[id];
  return 'text' in title ? title.text : translateContext(title.key, inEnglish ? DEFAULT_LANGUAGE_CODE : undefined);
}

/** These benefits are listed as soon as the backend has a record of them. The others must also be in the history. */
const schemes = [BenefitId.ZGP, BenefitId.JGP, BenefitId.VKRZ, BenefitId.TQX, BenefitId.XBW] as const;

/**
 * An empty message counts as none.
 */
const hasMessage = (benefits: Benefits, id: BenefitId) =>
  (id === BenefitId.ZGP || id === BenefitId.TQX) && Boolean(benefits[id]?.message);

/** Sorts by the English titles, so that the order is the same in every language. Without benefits, returns null. */
export function transformBenefitsToBenefitsList(
  benefits: Benefits | null | undefined,
  history: readonly BenefitId[] = [],
): BenefitRow[] | null {
  if (!benefits) return null;
  // MENTAVO depends on the history alone, while the ids from `zkBenefitSchemes` need a record as
  // well. With only MENTAVO in the history and only a VKRZ record, the ids are MENTAVO and VKRZ.
  const ids: BenefitId[] = [
    ...zkBenefitSchemes.filter((id) => benefits[id] && history.includes(id)),
    ...(history.includes(BenefitId.MENTAVO) ? [BenefitId.MENTAVO] : []),
    ...schemes.filter((id) => benefits[id]),
  ];
  // Upper case keeps lower-case letters from sorting after all capitals. The comparison gives -1,
  // 0 or 1: for "CAREVENTA" against "MENTAVO" it is 0 - 1 = -1, so the former comes first.
  return ids
    .map((id) => ({ id, key: getTitleByBenefitId(id, true).toUpperCase() }))
    .sort((a, b) => Number(a.key > b.key) - Number(a.key < b.key))
    .map(({ id }) => ({ id, title: getTitleByBenefitId(id), isActionNeeded: hasMessage(benefits, id) }));
}
