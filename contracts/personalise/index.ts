export * as Common from './common';
export { CreateSegmentation, GetSegmentations, UpdateSegmentation } from './segmentation';
export * as Segmentation from './segmentation-records';
