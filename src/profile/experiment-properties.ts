import { Common, type Experiments } from '@contracts/personalise/experiment';

const { ExperimentType, VariantType } = Common;

/** One property for each type of experiment, also for those that the user takes no part in. */
export function getExperimentAnalyticsUserProperties(experiments: Experiments): Record<string, string> {
  const properties = Object.values(ExperimentType).map((type) => {
    const experiment = experiments[type];
    const variant = experiment?.variantType || VariantType.NULL;
    return [type, variant === VariantType.NULL ? VariantType.NULL : `${experiment?.id}-${variant}`] as const;
  });
  return Object.fromEntries(properties);
}
