/** The sections of the explore page in their order. `ON_THIS_PAGE` stands for the whole page. */
export const ExploreContentType = {
  GUIDE: 'guide',
  GOVSCHEME: 'govScheme',
  EVENT: 'event',
  ARTICLE: 'article',
  ON_THIS_PAGE: 'oTP',
} as const;
export type ExploreContentType = (typeof ExploreContentType)[keyof typeof ExploreContentType];

/** These texts are the same in every language. */
export const ExploreContentTypeDisplayMap: Readonly<Record<ExploreContentType, string>> = {
  guide: 'Guides',
  govScheme: 'Government schemes',
  event: 'Events',
  article: 'Articles',
  oTP: 'On this page',
};
