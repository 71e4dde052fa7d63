/*
 * Answers three searches over the fixed list of institutions: around a location, by exact code and
 * by parts of a name. Each of these handlers runs inside `forSignedIn`, turns the request body
 * into a domain object, searches in memory and converts the result back for the response. The list
 * is shared by all requests, so the helpers filter it into new arrays before they sort. A further
 * route builds a PDF from the lines in `approvedExpenses`.
 */
import { Hono } from 'hono';
import { getDistanceBetweenTwoLatLngsInMetres } from '@/shared/location/distance';
import { CraiSortType } from '../../contracts/crai/crai-enumerations';
import { CraiApiDomain, type CraiFilters, type CraiSortOption } from '../../contracts/crai/crai-records';
import {
  GetInstitutionNameSuggestions,
  SearchByInstitutionCode,
  SearchByLocation,
} from '../../contracts/crai/crai-search';
import type { Coordinate } from '../../contracts/preschool/coordinate';
import { answer, forSignedIn, page, refuse, validBody } from '../answers';
import { leaflet } from '../outside/leaflet';
import type { BackendState } from '../state';
import { type Institution, institutions } from './institutions';

/** An empty filter matches every institution. */
const isOfKind = ({ serviceTypeCodes }: CraiFilters, { serviceTypeCode }: Institution) =>
  serviceTypeCodes.length === 0 || serviceTypeCodes.includes(serviceTypeCode);

/**
 * Shared by both list searches, as the main order or to break ties. It works on `CraiApiDomain`
 * objects, too, because they are created with the same name field.
 */
const byName = (a: Institution, b: Institution) => a.institutionName.localeCompare(b.institutionName);

/**
 * Filters by kind first, so that distances are calculated just for institutions that can match.
 * The radius applies whatever the sort type is, so sorting by name still returns only what lies
 * within it.
 */
function searchAround(location: Coordinate, radius: number, filters: CraiFilters, sort: CraiSortOption) {
  // Flips the main order only. Two institutions at 300 m give a difference of 0, which is falsy in
  // both directions, so `||` moves on to the names, and these ties stay in ascending order even in
  // a descending search.
  const direction = sort.ascending ? 1 : -1;
  return institutions
    .filter((institution) => isOfKind(filters, institution))
    .map((institution) => {
      const { latitude: lat, longitude: lng } = institution;
      // The radius is compared with the rounded metres, which are also what the response shows. An
      // institution at 500.4 m therefore counts as 500 and is found with a radius of 500, while
      // one at 500.6 m becomes 501 and is not.
      const distance = Math.round(getDistanceBetweenTwoLatLngsInMetres(location, { lat, lng }));
      return new CraiApiDomain({ ...institution, distanceFromQuery: distance });
    })
    .filter(({ distanceFromQuery = 0 }) => distanceFromQuery <= radius)
    .sort((a, b) =>
      sort.type === CraiSortType.NAME
        ? direction * byName(a, b)
        : direction * ((a.distanceFromQuery ?? 0) - (b.distanceFromQuery ?? 0)) || byName(a, b),
    );
}

function searchByName(text: string, filters: CraiFilters) {
  // Every word must occur somewhere in the name, in any order and regardless of case. "lens owl"
  // finds "Owl & Lens", for example. A blank text leaves no words, and `every` is true for an
  // empty list, so all institutions of the chosen kinds match.
  const words = text.toLowerCase().split(/\s+/).filter(Boolean);
  return institutions
    .filter((institution) => isOfKind(filters, institution))
    .filter(({ institutionName }) => words.every((word) => institutionName.toLowerCase().includes(word)))
    .sort(byName)
    .map(({ institutionCode, institutionName, institutionAddress }) => ({
      institutionCode,
      institutionName,
      institutionAddress,
    }));
}

const approvedExpenses = [
  'Fees of childcare centres, kindergartens and special education schools.',
  'Therapy and other fees of early intervention programmes.',
  'Consultations, treatments and vaccinations at healthcare institutions.',
  'Prescribed medicines, spectacles and assistive devices.',
  "Premiums for the child's health insurance.",
];

/** Serves the search for institutions that parents can pay from a child's savings account. */
export function craiRouter(state: BackendState) {
  return new Hono()
    .post(
      SearchByLocation.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = SearchByLocation;
        const request = await validBody(context, Transformers.transformRequestApiDtoToDomain);
        const { location, radius, filters, sortOption, paginator } = request;
        const found = searchAround(location, radius, filters, sortOption);
        // The paginator is optional here, and without it the whole list is returned. The total is
        // the count before paging, so that it stays the same on each page.
        const data = new Domain.SearchByLocationResponseDataApiDomain({
          craiList: paginator ? page(found, paginator.page, paginator.pageSize ?? found.length) : found,
          metadata: { totalResultSize: found.length },
        });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      SearchByInstitutionCode.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = SearchByInstitutionCode;
        const request = await validBody(context, Transformers.transformRequestApiDtoToDomain);
        // The comparison is exact, including upper and lower case.
        const crai = institutions.find(({ institutionCode }) => institutionCode === request.institutionCode);
        if (!crai) return refuse(context, 404, 'SYS_NOT_FOUND', 'No such institution');
        const data = new Domain.SearchByInstitutionCodeResponseDataApiDomain({ crai });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .post(
      GetInstitutionNameSuggestions.route,
      forSignedIn(state, async (context) => {
        const { Transformers, Domain } = GetInstitutionNameSuggestions;
        const request = await validBody(context, Transformers.transformRequestApiDtoToDomain);
        const { institutionName, filters, paginator } = request;
        const found = searchByName(institutionName, filters);
        // Without a page size, one page has room for all matches. The order is already settled by
        // `searchByName`, so paging only cuts the list.
        const data = new Domain.GetInstitutionNameSuggestionsResponseDataApiDomain({
          craiSuggestionList: page(found, paginator.page, paginator.pageSize ?? found.length),
          metadata: { totalResultSize: found.length },
        });
        return answer(context, Transformers.transformResponseDataApiDomainToDto(data));
      }),
    )
    .get('/family-portals/brevanti/approved-expenses.pdf', (context) =>
      context.body(leaflet('Approved expenses', approvedExpenses), 200, { 'content-type': 'application/pdf' }),
    );
}
