export { BenefitTransferStatus, Schemes, TamvikPaymentProxyType } from './benefit-enumerations';
export { BenefitsApiDomain, GetBenefits } from './benefits-overview';
export * as Pursavo from './pursavo';
export {
  AmbrelleSchemeApiDomain,
  JorvaneGenerationPackageApiDomain,
  MentavoCreditApiDomain,
  TollvaneApiDomain,
  VkrzApiDomain,
  ZelmoraGenerationPackageApiDomain,
} from './scheme-records';
export {
  PursavoGranivoApiDomain,
  PursavoMVZApiDomain,
  PursavoQjApiDomain,
  PursavoRvzbApiDomain,
  PursavoXQWApiDomain,
} from './wallet-records';
