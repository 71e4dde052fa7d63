/*
 * Builds one person's benefits overview from two sources: sample records fixed per person, and the
 * wallets that the caller passes in. Both are merged into one object by field name, then filtered
 * by scheme code, and the remaining fields are wrapped together with the language. The table of
 * schemes links the two naming systems, so a benefit reaches the result only through its entry
 * there. The wallets are read and never changed.
 */
import { Schemes } from '../../contracts/benefits/benefit-enumerations';
import { BenefitsApiDomain } from '../../contracts/benefits/benefits-overview';
import type { QELLanguage } from '../../contracts/core';
import { balanceOf, inDays, now, type Wallet } from './wallets';

/**
 * The values are the lookup keys into the merged records, so they must equal the field names that
 * schemesOf returns and that wallets have as their `member`. The Record type makes a scheme
 * without an entry a compile error.
 */
const memberOf: Readonly<Record<Schemes, Wallet['member']>> = {
  [Schemes.TQX]: 'tollvane',
  [Schemes.AMBRELLE]: 'ambrelleScheme',
  [Schemes.ZELMORA]: 'zelmoraGenerationPackage',
  [Schemes.JORVANE]: 'jorvaneGenerationPackage',
  [Schemes.VKRZ]: 'vkrz',
  [Schemes.MENTAVO]: 'mentavoCredit',
  [Schemes.LQI]: 'labrovaIncomeSupplement',
  [Schemes.QJ_GIFT]: 'qjCelebratoryGift',
  [Schemes.QJ_EXCELLENCE]: 'qjExcellenceAward',
  [Schemes.QJ_HOME]: 'qjHome',
  [Schemes.QJ_55_QORVAL]: 'qj55Qorval',
  [Schemes.QJ_55_TWRX]: 'qj55Twrx',
  [Schemes.QJ_55_KJQ]: 'qj55Kjq',
  [Schemes.QJ_TWRX_BASIC_CAMP_TRAINING]: 'qjTwrxBasicCampTraining',
  [Schemes.GRANIVO]: 'granivo',
  [Schemes.MVF]: 'mvf',
  [Schemes.XQW_QHC]: 'qhc',
};

/** The benefits that a person has besides the wallets. */
function schemesOf(person: string): Partial<Omit<BenefitsApiDomain, 'languageCode'>> {
  const lastUpdated = inDays(-3);
  const year = now().year();
  const subsidy = { subsidyPerVisit: 18.5, capPerYear: 320, subsidyBalance: 246 };
  const vkrz = { lastUpdated, simpleChronicConditionSubsidy: subsidy, complexChronicConditionSubsidy: subsidy };
  switch (person) {
    case 'parent':
      return {
        vkrz,
        tollvane: { lastUpdated, year, tqxRegular: 300, tqxQuellary: 0, tqxSpecial: 150 },
        mentavoCredit: {
          lastUpdated,
          availableCredits: 1420.5,
          groupedSchemes: [
            { schemes: [{ name: 'Mentavo Credit', availableCredits: 500 }] },
            {
              expiry: inDays(400),
              schemes: [
                { name: 'One-off Mentavo Credit Top-Up', availableCredits: 420.5 },
                { name: 'Additional Mentavo Credit (Mid-career support)', availableCredits: 500 },
              ],
            },
          ],
        },
      };
    case 'senior':
      return {
        vkrz,
        zelmoraGenerationPackage: {
          lastUpdated,
          message:
            'Your new card is ready. To find out where to collect it, call <a href="tel:18005550160">1800 555 0160</a>.',
        },
        jorvaneGenerationPackage: { lastUpdated, quantum: 900 },
        ambrelleScheme: { lastUpdated, amount: 750, year },
        tollvane: {
          lastUpdated,
          year,
          tqxRegular: 500,
          tqxQuellary: 450,
          tqxSpecial: 0,
          message: 'To receive your Tollvane, <a>sign up</a> before 31 December.',
          tqxAlert: 'To see the latest amounts, <a>log in with Auvent</a>.',
        },
      };
    case 'serviceman':
      return { mentavoCredit: { lastUpdated, availableCredits: 0, groupedSchemes: [] } };
    default:
      return {};
  }
}

/** Converts a wallet to its record in the overview. Each kind of wallet has its own fields for the expiry. */
function toRecord(wallet: Wallet): object {
  const { campaign, activated, lastUpdated, portions } = wallet;
  // Wallets count in cents and the overview in dollars, so 18540 cents becomes 185.4.
  const record = { balance: balanceOf(wallet) / 100, activated, lastUpdated };
  if (campaign === 'lqi') return record;
  // Takes the expiry of the first portion, as the portions start with the soonest to expire. It is
  // undefined if the wallet has no portions.
  if (campaign === 'yq_kx') return { ...record, expiry: portions[0]?.expires };
  // Portions that were spent completely stay in the wallet, and appear here with an amount of 0.
  const expiries = portions.map(({ cents, expires }) => ({ availableAmount: cents / 100, expires }));
  // Only campaigns with an underscore, such as "qorval_cg", are passed on; for "mvf" and "qhc" the
  // field is undefined.
  return { ...record, expiries, agencyWithCampaign: campaign.includes('_') ? campaign : undefined };
}

/** `schemes` selects benefits by their codes. An empty list selects all of them. */
export function overviewOf(
  person: string,
  wallets: readonly Wallet[],
  schemes: readonly string[],
  languageCode: QELLanguage,
): BenefitsApiDomain {
  // The wallets are spread last, so a wallet replaces a fixed record with the same field name.
  const held: Partial<Record<string, object | null>> = {
    ...schemesOf(person),
    ...Object.fromEntries(wallets.map((wallet) => [wallet.member, toRecord(wallet)])),
  };
  // Filtering the enumeration rather than the request gives the result the order of Schemes, and
  // ignores codes that are unknown or repeated.
  const wanted = Object.values(Schemes).filter((scheme) => schemes.length === 0 || schemes.includes(scheme));
  const records = wanted.flatMap((scheme) => {
    const member = memberOf[scheme];
    // The pair sits in an outer array because flatMap removes one level. What remains is the
    // [name, record] pair that Object.fromEntries needs, and benefits that the person lacks
    // vanish.
    return held[member] ? [[member, held[member]] as const] : [];
  });
  return new BenefitsApiDomain({ ...Object.fromEntries(records), languageCode });
}
