export { buildBenefits } from './overview';
export * as Pursavo from './pursavo';
export * from './schemes';
