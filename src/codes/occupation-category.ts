import { type AppValue, appEnumeration, keysOf } from './app-enumeration';

export const OccupationCategory = appEnumeration(
  'LEGISLATORS_SENIOR_OFFICIALS_AND_MANAGERS',
  'PROFESSIONALS',
  'ASSOCIATE_PROFESSIONALS_AND_TECHNICIANS',
  'CLERICAL_SUPPORT_WORKERS',
  'SERVICE_AND_SALES_WORKERS',
  'AGRICULTURAL_AND_FISHERY_WORKERS',
  'CRAFTSMEN_AND_RELATED_TRADES_WORKERS',
  'PLANT_MACHINE_OPERATORS_AND_ASSEMBLERS',
  'CLEANERS_LABOURERS_AND_RELATED_WORKERS',
  'WORKERS_NOT_CLASSIFIABLE_BY_OCCUPATION',
  'UNEMPLOYED',
);
export type OccupationCategory = AppValue<typeof OccupationCategory>;

export const OccupationCategories = keysOf(OccupationCategory);
