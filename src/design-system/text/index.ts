export { Text } from './text';
export { TextTypeEnum } from './text-type';
