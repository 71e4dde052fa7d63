import { QELDomain } from '@/base/environment';

/** The pages that benefits lead to. */
const benefitPage = (name: string) => `${QELDomain}/benefit-pages/${name}`;

export const QJ55_LEARN_MORE_URL = benefitPage('qj55-recognition-package');
export const QJ55_MERCHANTS_URL = benefitPage('qj55-merchants');
