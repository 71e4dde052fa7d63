export { Checkbox } from './checkbox';
export { CheckboxItem } from './checkbox-item';
