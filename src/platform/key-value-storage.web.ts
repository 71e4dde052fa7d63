import { browserStorage } from './browser-storage';

export const { getItem, setItem, removeItem, clear, onChangeElsewhere } = browserStorage('kindora.');
