export { Accordion } from './accordion';
export { AccordionGroup } from './accordion-group';
