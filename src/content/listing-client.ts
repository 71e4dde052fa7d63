import type { Category, TargetAudience } from '@contracts/content/classification';
import { ContentType } from '@contracts/content/content-enumerations';
import { type ContentSummaryApiDomain, GetFilteredSummaries, GetSummaries } from '@contracts/content/content-summaries';
import { QELLanguage } from '@contracts/core';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';
import { readSummaries } from './read-summaries';

const { GetSummariesRequestApiDomain } = GetSummaries.Domain;

export type SummariesPage = readonly [items: ContentSummaryApiDomain[], totalRecords: number];

const client = _apiClientWithTimeout();

async function getFilteredSummaries(
  request: InstanceType<typeof GetSummariesRequestApiDomain>,
): Promise<SummariesPage> {
  const { content, totalRecords } = await callOperation(GetFilteredSummaries, {
    client,
    body: request,
    allowParallel: true,
    convert: readSummaries,
  });
  return [content, totalRecords];
}

/** `page` starts at 0. Articles exist in English only. */
export const getArticles = (page: number, size: number, targetAudiences: TargetAudience[], categories: Category[]) =>
  getFilteredSummaries(
    new GetSummariesRequestApiDomain({
      language: QELLanguage.ENGLISH,
      type: [ContentType.RESOURCE],
      page,
      size,
      targetAudiences,
      categories,
    }),
  );

export const getGovernmentSchemes = (
  page: number,
  size: number,
  targetAudiences: TargetAudience[],
  language: QELLanguage = QELLanguage.ENGLISH,
  categories: Category[] = [],
) =>
  getFilteredSummaries(
    new GetSummariesRequestApiDomain({
      language,
      type: [ContentType.BENEFIT],
      page,
      size,
      targetAudiences,
      categories,
    }),
  );
