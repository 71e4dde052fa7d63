export { Dropdown } from './dropdown';
export { DropdownList } from './dropdown-list';
export { DropdownListItem } from './dropdown-list-item';
export { DropdownSelector } from './dropdown-selector';
