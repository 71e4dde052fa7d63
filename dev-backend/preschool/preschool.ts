import { Hono } from 'hono';
import {
  GetBinCounts,
  GetCentreNameSuggestions,
  GetDetailsByCentreCode,
  SearchByCentreCodes,
  SearchByLocation,
} from '../../contracts/preschool/preschool-search';
import { answer, forSignedIn, page, refuse, validBody } from '../answers';
import type { BackendState } from '../state';
import { detailsOf } from './centre-details';
import { countByFee, isOfferedTo, searchCentres } from './centre-search';
import { centres, findCentre } from './centres';

export function preschoolRouter(state: BackendState) {
  return new Hono()
    .post(
      SearchByLocation.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = SearchByLocation;
        const request = await validBody(context, Transformers.transformRequestApiDtoToDomain);
        const { location, radius, filters, sortOption, paginator } = request;
        const found = searchCentres(centres, location, radius, filters, sortOption);
        const data = new Domain.PreschoolSearchResponseDataApiDomain({
          preschoolList: paginator ? page(found, paginator.page, paginator.pageSize) : found,
          metadata: { totalResultSize: found.length },
        });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      SearchByCentreCodes.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = SearchByCentreCodes;
        // Not validated, because an empty list is allowed here: the app sends one when nothing is bookmarked.
        const { centreCodes } = Transformers.transformRequestApiDtoToDomain(await context.req.json());
        const found = centreCodes.flatMap((code) => findCentre(code) ?? []);
        const data = found.map(({ centreCode, centreName, serviceModel, location }) =>
          Transformers.transformResponseDataApiDomainToDto(
            new Domain.SearchByCentreCodesResponseDataApiDomain({
              centreCode,
              centreName,
              address: location.centreAddress,
              serviceModel,
            }),
          ),
        );
        return answer(context, data);
      }),
    )
    .post(
      GetCentreNameSuggestions.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = GetCentreNameSuggestions;
        const request = await validBody(context, Transformers.transformRequestApiDtoToDomain);
        const { centreName: text, filters, paginator } = request;
        const words = text.toLowerCase().split(/\s+/).filter(Boolean);
        const found = centres
          .filter((centre) => isOfferedTo(filters, centre))
          .filter(({ centreName }) => words.every((word) => centreName.toLowerCase().includes(word)))
          .map(({ centreCode, centreName, location }) => ({ centreCode, centreName, address: location.centreAddress }))
          .sort((a, b) => a.centreName.localeCompare(b.centreName));
        const data = new Domain.GetCentreNameSuggestionsResponseDataApiDomain({
          preschoolSuggestionList: page(found, paginator.page, paginator.pageSize),
          metadata: { totalResultSize: found.length },
        });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .get(
      `${GetDetailsByCentreCode.route}/:centreCode`,
      forSignedIn(state, (context) => {
        const centre = findCentre(context.req.param('centreCode') ?? '');
        if (!centre) return refuse(context, 404, 'SYS_NOT_FOUND', 'No such centre');
        return answer(
          context,
          GetDetailsByCentreCode.Transformers.transformResponseDataApiDomainToDto(detailsOf(centre)),
        );
      }),
    )
    .post(
      GetBinCounts.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = GetBinCounts;
        const request = await validBody(context, Transformers.transformGetBinCountsRequestApiDtoToDomain);
        const { location, radius, filters } = request;
        const data = new Domain.GetBinCountsResponseDataApiDomain({
          histogramBinCounts: countByFee(centres, location, radius, filters),
        });
        return answer(context, Transformers.transformGetBinCountsResponseDataApiDomainToDto(data));
      }),
    );
}
