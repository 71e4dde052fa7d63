import { ZGP_SITE } from '@/base/environment';
import { getLanguage } from '@/base/profile-state';
import { store } from '@/base/store';

/** The site's address in the user's language. */
export const getZgpURL = (): string => ZGP_SITE + getLanguage(store.getState()).toLowerCase();
