export { BlockButton } from './block-button';
export { Button } from './button';
export { CircularIconButton } from './circular-icon-button';
export { IconButton } from './icon-button';
