import { Common, type Experiments } from '@contracts/personalise/experiment';

const { ExperimentType, VariantType } = Common;

/** Returns a property for each type of experiment, even if the user doesn't take part in one. */
export function getExperimentAnalyticsUserProperties(experiments: Experiments): Record<string, string> {
  const properties = Object.values(ExperimentType).map((type) => {
    const experiment = experiments[type];
    const variant = experiment?.variantType || VariantType.NULL;
    return [type, variant === VariantType.NULL ? VariantType.NULL : `${experiment?.id}-${variant}`] as const;
  });
  return Object.fromEntries(properties);
}
