export * as Common from './common';
export { AddHomepageSequence, GetHomepageSequence, GetUserExperiments } from './homepage-sequence';
export * as Query from './query';
export { CreateSegmentation, GetSegmentations, UpdateSegmentation } from './segmentation';
export * as Segmentation from './segmentation-records';
