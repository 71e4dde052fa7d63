/*
 * Supplies one fixed preschool centre in two forms: with typed members for the app's side, and as
 * plain data for the backend's side. Both start from the same sample, so they describe the same
 * centre. In the plain form, overrides are added after the conversion and must already have the
 * format that is sent.
 */
import { instanceToPlain, type Plain } from '../core';
import {
  PreschoolChildCitizenship,
  PreschoolFood,
  PreschoolLevel,
  PreschoolSecondLanguage,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolVacancyAvailability,
} from '../preschool/preschool-enumerations';
import {
  PreschoolApiDomain,
  PreschoolLocation,
  PreschoolPricing,
  PreschoolService,
  PreschoolVacancy,
} from '../preschool/preschool-records';
import { SamplePlace } from './sample-values';

/**
 * A function rather than a constant, so each caller gets its own nested records and can change
 * them without affecting others.
 */
const samplePreschool = () =>
  new PreschoolApiDomain({
    centreCode: 'centreCode',
    centreName: 'centreName',
    serviceModel: PreschoolServiceModel.CC,
    location: new PreschoolLocation({
      centreAddress: 'centreAddress',
      postalCode: SamplePlace.postalCode,
      latitude: SamplePlace.lat,
      longitude: SamplePlace.lng,
    }),
    services: [
      new PreschoolService({
        level: PreschoolLevel.PG,
        type: PreschoolServiceType.FULL_DAY,
        prices: [new PreschoolPricing({ price: 1234.5, type: PreschoolChildCitizenship.SC })],
        lastUpdated: new Date('2019-11-10T00:00:00.000Z'),
      }),
    ],
    vacancies: [new PreschoolVacancy({ level: PreschoolLevel.INFANT, availability: PreschoolVacancyAvailability.NA })],
    secondLanguages: [PreschoolSecondLanguage.ZH],
    foodOffered: PreschoolFood.HALAL_NOT_CERTIFIED_NO_BEEF,
    transportation: true,
    distanceFromQuery: 100,
    isCrai: true,
  });

/**
 * Spreading yields a plain object, not an instance of the class. Overrides replace whole members:
 * a new location must be complete, because the sample address isn't merged into it.
 */
export const buildPreschool = (overrides?: Partial<PreschoolApiDomain>): PreschoolApiDomain => ({
  ...samplePreschool(),
  ...overrides,
});

/** Builds the same centre as a plain object, as the backend sends it. */
export const buildPreschoolDto = (overrides?: Plain): Plain => ({
  ...instanceToPlain(samplePreschool()),
  ...overrides,
});
