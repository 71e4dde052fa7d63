import {
  ApiRecord,
  IsEnum,
  IsNotEmpty,
  IsOptional,
  ListOf,
  MustBeString,
  NavigationAction,
  QELLanguage,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';

export class SaveEServiceRecentAccessRequestApiDomain extends ApiRecord<SaveEServiceRecentAccessRequestApiDomain> {
  @MustBeString() @IsNotEmpty() uuid!: string;
}

export const SaveEServiceRecentAccess = {
  method: 'POST',
  route: '/content/api/v1/saveEServiceRecentAccess',
  Domain: { SaveEServiceRecentAccessRequestApiDomain },
  Transformers: {
    transformSaveEServiceRecentAccessRequestApiDomainToDto: toDto(SaveEServiceRecentAccessRequestApiDomain),
    transformSaveEServiceRecentAccessRequestApiDtoToDomain: toDomain(SaveEServiceRecentAccessRequestApiDomain),
  },
} as const;

export class QueryEServiceRecentAccessRequestApiDomain extends ApiRecord<QueryEServiceRecentAccessRequestApiDomain> {
  @IsOptional() @IsEnum(QELLanguage) language?: QELLanguage;

  constructor(plain?: Partial<QueryEServiceRecentAccessRequestApiDomain>) {
    super({ language: QELLanguage.ENGLISH, ...plain });
  }
}

/** A service that the user opened from the directory, the search, a card or one of the backend's web pages. */
export class QueryEServiceRecentAccessApiDomain extends ApiRecord<QueryEServiceRecentAccessApiDomain> {
  @Type(() => NavigationAction) navigationAction?: NavigationAction;
  uuid!: string;
  title!: string;
  iconImageUrl?: string;
}

export class QueryEServiceRecentAccessResponseDataApiDomain extends ApiRecord<QueryEServiceRecentAccessResponseDataApiDomain> {
  @ListOf(() => QueryEServiceRecentAccessApiDomain) eserviceRecentAccess!: QueryEServiceRecentAccessApiDomain[];
}

export class QueryEServiceRecentAccessResponseApiDomain extends ServiceResponseBodyApiDomain<QueryEServiceRecentAccessResponseApiDomain> {
  @Type(() => QueryEServiceRecentAccessResponseDataApiDomain) data!: QueryEServiceRecentAccessResponseDataApiDomain;
}

export const GetEServiceRecentAccess = {
  method: 'GET',
  route: '/content/api/v1/queryEServiceRecentAccess',
  Domain: {
    QueryEServiceRecentAccessRequestApiDomain,
    QueryEServiceRecentAccessApiDomain,
    QueryEServiceRecentAccessResponseDataApiDomain,
    QueryEServiceRecentAccessResponseApiDomain,
  },
  Transformers: {
    transformQueryEServiceRecentAccessRequestApiDomainToDto: toDto(QueryEServiceRecentAccessRequestApiDomain),
    transformQueryEServiceRecentAccessRequestApiDtoToDomain: toDomain(QueryEServiceRecentAccessRequestApiDomain),
    transformQueryEServiceRecentAccessResponseDataApiDomainToDto: toDto(QueryEServiceRecentAccessResponseDataApiDomain),
    transformQueryEServiceRecentAccessResponseApiDtoToDomain: toDomain(QueryEServiceRecentAccessResponseApiDomain),
  },
} as const;
