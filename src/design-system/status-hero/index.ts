export { StatusHero } from './status-hero';
