export { type CustomSelectorProps, Dropdown } from './dropdown';
export { type CustomRowProps, DropdownList } from './dropdown-list';
export { DropdownListItem } from './dropdown-list-item';
export { DropdownSelector } from './dropdown-selector';
