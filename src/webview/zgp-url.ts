import { getLanguage } from '@/base/profile-state';
import { store } from '@/base/store';

const SCHEME_SITE = 'https://www.zelmorageneration.gov.example/';

/** The site of the younger senior package, in the user's language. */
export const getZgpURL = (): string => SCHEME_SITE + getLanguage(store.getState()).toLowerCase();
