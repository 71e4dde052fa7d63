import { TargetAudience, Topic } from '../../content/classification';
import type { QELTranslation } from '../../content/translation';
import { randomArray } from '../utils';

// Sample values for all authoring models.

export const inEnglish = (text: string): QELTranslation => ({ EN: text });
export const audiences = (): TargetAudience[] => randomArray({ min: 1, max: 5, elements: TargetAudience.fn.values() });
export const topics = (): Topic[] => randomArray({ min: 1, max: 5, elements: Topic.fn.values() });
