/** An English title such as "My personal details" becomes "MY_PERSONAL_DETAILS". */
export const contructItemIdByTitle = (title?: string | null): string =>
  (title ?? '').toUpperCase().replaceAll(' ', '_');
