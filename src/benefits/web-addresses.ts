import { QELDomain } from '@/base/environment';

const benefitPage = (name: string) => `${QELDomain}/benefit-pages/${name}`;

export const QJ55_LEARN_MORE_URL = benefitPage('qj55-recognition-package');
export const QJ55_MERCHANTS_URL = benefitPage('qj55-merchants');
export const CELEBRATORY_GIFTS_URL = benefitPage('celebratory-gifts');
export const EXCELLENCE_AWARD_URL = benefitPage('excellence-award');
export const QJ_HOME_URL = benefitPage('qj-home-awards');
export const CREDIT_MERCHANTS_URL = benefitPage('credit-merchants');

export const JORVANE_GENERATION_PACKAGE_URL = benefitPage('jorvane-generation-package');
export const TOLLVANE_URL = benefitPage('tollvane');
export const AMBRELLE_SCHEME_URL = benefitPage('ambrelle-scheme');

export const VKRZ_URL = benefitPage('careventa');
export const VKRZ_SUBSIDIES_URL = benefitPage('careventa-subsidies');
export const VKRZ_COVERAGE_URL = benefitPage('careventa-coverage');
export const HEALTH_SCREENING_URL = benefitPage('dravelle-health-screening');

export const VERDALIS_CARD_URL = benefitPage('verdalis-silver-card');
export const QUELLARY_URL = benefitPage('quellary');
export const TENDRIX_LIFE_URL = benefitPage('tendrix-life');
export const AEGIVOR_LIFE_URL = benefitPage('aegivor-life');
export const PREMIUM_SUBSIDIES_URL = benefitPage('aegivor-life-premium-subsidies');

export const MENTAVO_CREDIT_URL = benefitPage('mentavo-credit');
export const MENTAVO_CLAIMS_URL = benefitPage('mentavo-claims');
export const MENTAVO_COURSES_URL = benefitPage('mentavo-courses');
