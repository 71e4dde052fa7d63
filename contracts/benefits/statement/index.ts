export { GetStatementOfBenefits } from './statement-of-benefits';
