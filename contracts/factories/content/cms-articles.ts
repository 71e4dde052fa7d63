import { OriginType } from '../../content/authoring-enumerations';
import { Article } from '../../content/cms/model/content';
import { ContentType } from '../../content/content-enumerations';
import { ArticleSummaryApiDomain } from '../../content/content-summaries';
import { Builder, type FluentBuilder, invalidTypedBuilder } from '../builder';
import {
  buzzPhrase,
  companyName,
  future,
  imageAddress,
  oneOf,
  past,
  sentence,
  slogan,
  uuid,
  webAddress,
  wholeNumber,
  words,
} from '../random-values';
import { audiences, inEnglish, topics } from './cms-samples';

export const draftArticleBuilder = (): FluentBuilder<Article> =>
  Builder(Article).contentId(uuid()).source(companyName()).type(oneOf(ContentType.ARTICLE_TYPES));

export const articleBuilder = (): FluentBuilder<Article> =>
  draftArticleBuilder()
    .title(inEnglish(buzzPhrase()))
    .summary(inEnglish(slogan()))
    .imageUrl(imageAddress())
    .audiences(audiences())
    .topics(topics())
    .articleUrl(webAddress())
    .publishStartDateTime(past().toISOString());

export const fullArticleBuilder = (): FluentBuilder<Article> =>
  articleBuilder().id(uuid()).originType(oneOf(OriginType.fn.values())).publishEndDateTime(future().toISOString());

export const invalidTypedArticleBuilder = (): FluentBuilder<Article> =>
  invalidTypedBuilder(Article, {
    texts: ['contentId', 'source', 'type', 'imageUrl', 'articleUrl', 'publishStartDateTime', 'publishEndDateTime'],
    others: ['title', 'summary', 'audiences', 'topics'],
  });

/** Builds up to `maxCount` article summaries, or exactly that many. */
export const articlesSummaryBuilder = (maxCount = 20, isExact = false): ArticleSummaryApiDomain[] =>
  Array.from({ length: isExact ? maxCount : wholeNumber(1, maxCount) }, () =>
    Builder(ArticleSummaryApiDomain)
      .id(uuid())
      .articleUrl(webAddress())
      .type(ContentType.RESOURCE)
      .title(words())
      .summary(sentence())
      .build(),
  );
