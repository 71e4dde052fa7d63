export { GetAllSchemes, GetBenefits, GetLastUpdated } from './covid-benefits';
export * as Enums from './covid-enumerations';
