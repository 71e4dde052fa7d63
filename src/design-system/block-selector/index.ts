export { BlockSelector } from './block-selector';
export { BlockSelectorDisabledType } from './block-selector-state';
export { DropdownBlockSelector } from './dropdown-block-selector';
export { IconBlockSelector } from './icon-block-selector';
export { SelectableIconBlockSelector } from './selectable-icon-block-selector';
export { YesNoSelector } from './yes-no-selector';
