import { browserStorage } from './browser-storage';

// Browsers have no keychain. These entries are only as safe as the user's browser profile.
export const { getItem: get, setItem: set, removeItem: remove } = browserStorage('secure.kindora.');
