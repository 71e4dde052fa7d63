export * as Enums from './campaign-enumerations';
export { GetEligibility, SignUp } from './campaign-participants';
export { GetDetail, GetSummary } from './campaign-texts';
export { CreateCampaign } from './create-campaign';
