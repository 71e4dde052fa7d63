export { GetRqwBenefits } from './rqw-benefits';
export * as Enums from './rqw-enumerations';
