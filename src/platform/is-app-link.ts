/** The app's own scheme: a login in the in-app browser calls back with it. */
export const isAppLink = (url: string): boolean => /^qelapp:/i.test(url);
