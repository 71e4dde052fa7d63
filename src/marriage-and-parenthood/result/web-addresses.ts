/*
 * Builds the web addresses for the result page from the domain of the current environment. Longer
 * addresses extend shared prefixes, so a change to a prefix moves every address built on it.
 */
import { QELDomain } from '@/base/environment';

const portal = (name: string) => `${QELDomain}/family-portals/${name}`;

const FAMILY_SUPPORT = portal('support');
export const SUPPORT_GRANT_URL = `${FAMILY_SUPPORT}/raising-families/baby-support-grant`;
export const QUELLARY_GRANT_URL = `${FAMILY_SUPPORT}/support-measures/raising-your-child/healthcare/quellary-grant-for-newborns`;
export const CASH_GIFT_URL = `${FAMILY_SUPPORT}/marriage/raising-your-child/financial-support/cravelle-scheme`;
export const FAMILY_BOOKLET_URL = `${FAMILY_SUPPORT}/booklet.pdf`;
/** A short link to the infographic. */
export const ENHANCED_SUPPORT_URL = `${QELDomain}/go/family-support`;

export const BREVANTI_URL = portal('brevanti');

const EARLY_CHILDHOOD_SUBSIDIES = `${portal('early-childhood')}/parents/subsidies-financial-assistance`;
export const CHILD_CARE_URL = EARLY_CHILDHOOD_SUBSIDIES;
export const DORVEX_URL = `${EARLY_CHILDHOOD_SUBSIDIES}#DORVEX`;

/**
 * Inserts the scheme as it is, without encoding, so it must already be a valid path segment.
 */
export const leaveSchemeUrl = (scheme: string): string => `${portal('parental-leave')}/schemes/${scheme}`;
