import { createHash } from 'node:crypto';
import { type Category, type TargetAudience, Topic } from '../../contracts/content/classification';
import type { ContentType } from '../../contracts/content/content-enumerations';
import type { QELTranslation } from '../../contracts/content/translation';
import { inLanguage } from './texts';

export const uuidOf = (contentId: string) =>
  createHash('md5')
    .update(contentId)
    .digest('hex')
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

/** An article, scheme, guide or event, as the editors store it. */
export interface ContentItem {
  id: string;
  contentId: string;
  type: ContentType;
  title: QELTranslation;
  summary: string;
  topics: Topic[];
  categories: Category[];
  targetAudiences: TargetAudience[];
}

interface Written extends Pick<ContentItem, 'contentId' | 'type' | 'title' | 'summary'> {
  topics: readonly Topic[];
  audiences: readonly TargetAudience[];
}

/** Creates an item. Its categories follow from its topics. */
export const contentItem = ({ topics, audiences, ...item }: Written): ContentItem => ({
  ...item,
  id: uuidOf(item.contentId),
  topics: [...topics],
  categories: [...new Set(topics.flatMap((topic) => Topic.fn.getCategoriesOf(topic) ?? []))],
  targetAudiences: [...audiences],
});

/** The language and the origin of a request. Records contain texts in one language, and absolute addresses. */
export interface Reader {
  language: unknown;
  origin: string;
}

export const pageOf = (contentId: string, { origin }: Reader) => `${origin}/content/pages/${contentId}`;

/** The fields that records of all content types share. */
export const baseRecord = (item: ContentItem, reader: Reader) => ({
  id: item.id,
  contentId: item.contentId,
  type: item.type,
  title: inLanguage(item.title, reader.language),
  summary: item.summary,
  imageURL: `${reader.origin}/content/api/getContentImage/${item.id}`,
  targetAudiences: item.targetAudiences,
  categories: item.categories,
  topics: item.topics,
  source: 'Estavia online',
  contributor: 'City of Norvale',
});
