import {
  ApiRecord,
  ListOf,
  NavigationAction,
  type PropertyTransform,
  Transform,
  Type,
  toDomain,
  toDto,
  WrittenAs,
} from '../core';

/** A recent search isn't the text that the user typed, but the service that they opened from the results. */
export class SaveEServiceRecentSearchRequestApiDomain extends ApiRecord<SaveEServiceRecentSearchRequestApiDomain> {
  uuid!: string;
}

export const SaveEServiceRecentSearch = {
  method: 'POST',
  route: '/content/api/v1/saveEServiceRecentSearch',
  Domain: { SaveEServiceRecentSearchRequestApiDomain },
} as const;

export const ClearEServiceRecentSearch = {
  method: 'DELETE',
  route: '/content/api/v1/clearEServiceRecentSearch',
} as const;

export class QueryEServiceRecentSearchRequestApiDomain extends ApiRecord<QueryEServiceRecentSearchRequestApiDomain> {}

export class QueryEServiceRecentSearchApiDomain extends ApiRecord<QueryEServiceRecentSearchApiDomain> {
  @Type(() => NavigationAction) navigationAction?: NavigationAction;
  uuid!: string;
  contentId!: string;
  title?: string;
}

export class QueryEServiceRecentSearchResponseDataApiDomain extends ApiRecord<QueryEServiceRecentSearchResponseDataApiDomain> {
  @ListOf(() => QueryEServiceRecentSearchApiDomain) eserviceRecentSearch!: QueryEServiceRecentSearchApiDomain[];
  totalRecords!: number;
}

const notWritten: PropertyTransform<string> = ({ value, type }) => (type === 'toPlain' ? undefined : value);

/** A database row. In responses, it has the members of `QueryEServiceRecentSearchApiDomain`. */
export class QueryEServiceRecentSearchEntityData extends ApiRecord<QueryEServiceRecentSearchEntityData> {
  @Transform(notWritten) eserviceUuid?: string;
  @Transform(notWritten) titleEn?: string;
  @Transform(notWritten) titleMs?: string;
  @Transform(notWritten) titleZh?: string;
  @Transform(notWritten) titleTa?: string;
  @Type(() => NavigationAction) navigationAction?: NavigationAction;

  @WrittenAs('uuid') getUuid(): string | undefined {
    return this.eserviceUuid;
  }

  @WrittenAs('title') getTitle(): string | undefined {
    return this.titleEn || this.titleMs || this.titleZh || this.titleTa || undefined;
  }
}

export class QueryEServiceRecentSearchEntityResponse extends ApiRecord<QueryEServiceRecentSearchEntityResponse> {
  @ListOf(() => QueryEServiceRecentSearchEntityData) eserviceRecentSearch!: QueryEServiceRecentSearchEntityData[];
}

export const transformQueryEServiceRecentSearchResponseDataApiDomainToDto = toDto(
  QueryEServiceRecentSearchResponseDataApiDomain,
);
/** Takes the response's `data`, not the whole response. */
export const transformQueryEServiceRecentSearchResponseDataApiDtoToDomain = toDomain(
  QueryEServiceRecentSearchResponseDataApiDomain,
);
export const transformQueryEServiceRecentSearchResponseEntityDataToDomain = toDomain(
  QueryEServiceRecentSearchEntityResponse,
);

export const GetEServiceRecentSearch = {
  method: 'GET',
  route: '/content/api/v1/queryEServiceRecentSearch',
  Domain: { QueryEServiceRecentSearchRequestApiDomain, QueryEServiceRecentSearchResponseDataApiDomain },
  Transformers: {
    transformQueryEServiceRecentSearchResponseDataApiDomainToDto,
    transformQueryEServiceRecentSearchResponseDataApiDtoToDomain,
    transformQueryEServiceRecentSearchResponseEntityDataToDomain,
  },
} as const;
