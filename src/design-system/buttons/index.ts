export { BlockButton } from './block-button';
export { Button, type ButtonProps } from './button';
export { CircularIconButton } from './circular-icon-button';
export { IconButton } from './icon-button';
export { useDebouncedOnPress } from './use-debounced-on-press';
