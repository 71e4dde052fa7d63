/** The analytics item id of something that is known by its English title. */
export const contructItemIdByTitle = (title?: string | null): string =>
  (title ?? '').toUpperCase().replaceAll(' ', '_');
