export { RadioButtonGroup } from './radio-button-group';
