/** Whether the link has the app's own scheme. A login in the in-app browser returns to the app with such a link. */
export const isAppLink = (url: string): boolean => /^qelapp:/i.test(url);
