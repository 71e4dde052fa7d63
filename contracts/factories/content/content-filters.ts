import { LocalDate } from '@js-joda/core';
import { ContentFiltersApiDomain } from '../../content/content-records';
import { Builder, type FluentBuilder } from '../builder';
import { latitude, longitude } from '../random-values';

export const emptyFiltersApiDomainBuilder = (): FluentBuilder<ContentFiltersApiDomain> =>
  Builder(ContentFiltersApiDomain);

export const filtersApiDomainBuilder = (): FluentBuilder<ContentFiltersApiDomain> =>
  emptyFiltersApiDomainBuilder()
    .type(['Benefit', 'Resource'])
    .isFreeEventsOnly(true)
    .dateStart(LocalDate.now())
    .dateEnd(LocalDate.now())
    .currentDate(LocalDate.now())
    .areaZones(['East', 'West'])
    .lat(latitude())
    .lng(longitude())
    .distance('2.56')
    .sessionLanguages(['EN', 'ZH']);

/** The lists contain a valid and an invalid value. */
export const invalidTypedFiltersApiDomainBuilder = (): FluentBuilder<ContentFiltersApiDomain> =>
  emptyFiltersApiDomainBuilder()
    .type(['Benefit', 'fail'])
    .isFreeEventsOnly(1)
    .dateStart('fail')
    .dateEnd('fail')
    .currentDate('fail')
    .areaZones(['East', 'fail'])
    .lat('fail')
    .lng('fail')
    .distance('fail')
    .sessionLanguages(['fail', 'ZH']);
