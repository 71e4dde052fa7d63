import type { BenefitsApiDomain } from '../../benefits/benefits-overview';
import { QjAgencyWithCampaign } from '../../benefits/wallet-campaigns';
import type { PursavoQjApiDomain } from '../../benefits/wallet-records';
import { QELLanguage } from '../../core';
import { buildPursavoGranivo, buildPursavoMVZ, buildPursavoQj, buildPursavoRvzb, buildPursavoXQW } from './pursavo';
import { JGP, Mentavo, Tollvane, Vkrz, XBW, ZGP } from './schemes';

type Member = Exclude<keyof BenefitsApiDomain, 'languageCode'>;

/** Adds the campaign to the sample only. A given record without a campaign gets the default of `buildPursavoQj`. */
const qjOf = (agencyWithCampaign: QjAgencyWithCampaign) => (given?: Partial<PursavoQjApiDomain>) =>
  buildPursavoQj(given ?? { agencyWithCampaign });

const builders = {
  zelmoraGenerationPackage: ZGP.buildZelmoraGenerationPackage,
  jorvaneGenerationPackage: JGP.buildJorvaneGenerationPackage,
  vkrz: Vkrz.buildVkrz,
  tollvane: Tollvane.buildTollvane,
  ambrelleScheme: XBW.buildAmbrelleScheme,
  mentavoCredit: Mentavo.buildMentavoCredit,
  labrovaIncomeSupplement: buildPursavoRvzb,
  qjCelebratoryGift: buildPursavoQj,
  qjExcellenceAward: qjOf(QjAgencyWithCampaign.QORVAL_EA),
  qjHome: qjOf(QjAgencyWithCampaign.QORVAL_HOME),
  qj55Qorval: qjOf(QjAgencyWithCampaign.QORVAL_55),
  qj55Twrx: qjOf(QjAgencyWithCampaign.TWRX_55),
  qj55Kjq: qjOf(QjAgencyWithCampaign.KJQ_55),
  qjTwrxBasicCampTraining: qjOf(QjAgencyWithCampaign.TWRX_BCT),
  granivo: buildPursavoGranivo,
  mvf: buildPursavoMVZ,
  qhc: buildPursavoXQW,
} satisfies { [M in Member]: (given?: never) => BenefitsApiDomain[M] };

export type BenefitsOverrides = { readonly [M in Member]?: Parameters<(typeof builders)[M]>[0] | null } & {
  readonly languageCode?: QELLanguage | null;
};

/** Builds all benefits, or only those in `include`. Each override is passed to the builder of its benefit. */
export function buildBenefits(
  overrides?: BenefitsOverrides | null,
  include?: { readonly [M in Member]?: boolean } | null,
): Partial<BenefitsApiDomain> {
  const members = Object.entries(builders) as [Member, (given?: unknown) => object][];
  const wanted = members.filter(([member]) => !include || include[member]);
  return {
    ...Object.fromEntries(wanted.map(([member, build]) => [member, build(overrides?.[member] ?? undefined)])),
    languageCode: overrides?.languageCode ?? QELLanguage.ENGLISH,
  };
}
