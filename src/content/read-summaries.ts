import { ContentType } from '@contracts/content/content-enumerations';
import { GetSummaries } from '@contracts/content/content-summaries';
import { isRecord, ownMember } from '@/base/unknown-values';

const { transformGetSummariesResponseApiDtoToDomain: convert } = GetSummaries.Transformers;

const { BENEFIT, RESOURCE, EVENT, ESERVICE } = ContentType;
const KNOWN_KINDS: readonly unknown[] = [BENEFIT, RESOURCE, EVENT, ESERVICE];

function withKnownKinds(body: unknown): unknown {
  const data = ownMember(body, 'data');
  const content = ownMember(data, 'content');
  if (!isRecord(body) || !isRecord(data) || !Array.isArray(content)) return body;
  const known = content.filter((item) => KNOWN_KINDS.includes(ownMember(item, 'type')));
  return { ...body, data: { ...data, content: known } };
}

/** Ignores items of unknown types. Because of a single one, the contract would reject the whole page. */
export const readSummaries = Object.assign((body: unknown) => convert(withKnownKinds(body)), {
  record: convert.record,
});
