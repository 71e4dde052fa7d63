import { QELDomain } from '@/base/environment';
import { settings } from '@/platform/settings';

export const QEL_FAQ_URL = settings.appFaqUrl;
/** Explains how to correct one's person data. */
export const RECORDIA_FAQ_URL = settings.recordiaFaqUrl;
export const PRIVACY_POLICY_URL = `${QELDomain}/privacy-statement`;
export const TERMS_OF_USE_URL = `${QELDomain}/terms-of-use`;
export const ZV_LANDING_PAGE_URL = `${QELDomain}/services/report-neighbourhood-issue`;
export const STATEMENT_OF_BENEFITS_URL = `${QELDomain}/benefits-web`;
export const REPORT_VULNERABILITY_URL = settings.vulnerabilityReportUrl;
export const RVZ_MEMBER_PORTAL_URL = settings.rvzMemberPortalUrl;
