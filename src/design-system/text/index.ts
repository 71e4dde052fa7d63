export { shrinkingText } from './shrinking-text';
export { Text } from './text';
export { TextTypeEnum } from './text-type';
