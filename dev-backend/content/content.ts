/*
 * Answers the API calls for content lists, details and guides. Each handler turns the request body
 * into a domain object, looks up or selects items in the shared content, shapes them for the
 * reader and writes the result back through the contract's transformers. The reader combines the
 * language from the body with the origin of the request's own address.
 */
import { type Context, Hono } from 'hono';
import { GetDetails } from '../../contracts/content/content-details';
import { ContentType } from '../../contracts/content/content-enumerations';
import { GetFilteredSummaries, GetPreferredSummaries, GetSummaries } from '../../contracts/content/content-summaries';
import { GetPreferredGuides } from '../../contracts/content/guides';
import { answer, page, refuse, validBody } from '../answers';
import type { BackendState } from '../state';
import type { Reader } from './content-item';
import { select, toDetails, toGuide, toSummary } from './content-library';

/**
 * Taking the origin from the request makes the links in records lead back to the host that the
 * client called.
 */
export const readerOf = (context: Context, language: unknown): Reader => ({
  language,
  origin: new URL(context.req.url).origin,
});

/** Serves the contents of the explore tab and the event pages, with or without a session. */
export function contentRouter({ content }: BackendState) {
  // Shared by the plain, preferred and filtered lists, which therefore all take the same request
  // and give the same answer for it.
  const answerSummaries = async (context: Context) => {
    const { Domain, Transformers } = GetSummaries;
    const request = await validBody(context, Transformers.transformGetSummariesRequestApiDtoToDomain);
    const found = select(content, request);
    const reader = readerOf(context, request.language);
    // Requests count pages from 0 and `page` is given one more, so the request page 0 with no size
    // becomes page 1 of 20 items. The total is the number of matches before paging, from which a
    // client can tell if more pages follow.
    const data = new Domain.GetSummariesResponseDataApiDomain({
      content: page(found, (request.page ?? 0) + 1, request.size ?? 20).map((item) => toSummary(item, reader)),
      totalRecords: found.length,
    });
    return answer(context, Transformers.transformGetSummariesResponseDataApiDomainToDto(data));
  };

  return new Hono()
    .post(GetSummaries.route, answerSummaries)
    .post(GetPreferredSummaries.route, answerSummaries)
    .post(GetFilteredSummaries.route, answerSummaries)
    .post(GetDetails.route, async (context) => {
      const { Transformers } = GetDetails;
      const request = Transformers.transformGetDetailRequestApiDtoToDomain(await context.req.json());
      const item = content.find(request.id);
      // A guide is refused like an unknown id. Without this check `toDetails` would present it as
      // an article, since it only tells events from the rest.
      if (!item || item.type === ContentType.GUIDE) return refuse(context, 404, 'SYS_NOT_FOUND', 'No such content');
      const details = toDetails(item, readerOf(context, request.language));
      return answer(context, Transformers.transformGetDetailResponseDataApiDomainToDto(details));
    })
    .post(GetPreferredGuides.route, async (context) => {
      const { Domain, Transformers } = GetPreferredGuides;
      const request = await validBody(context, Transformers.transformGetGuidesRequestApiDtoToDomain);
      const reader = readerOf(context, request.language);
      const found = select(content, { type: [ContentType.GUIDE] });
      const data = new Domain.GetGuidesResponseDataApiDomain({
        guides: page(found, (request.page ?? 0) + 1, request.size ?? 20).map((item) => toGuide(item, reader)),
      });
      return answer(context, Transformers.transformGetGuidesResponseDataApiDomainToDto(data));
    });
}
