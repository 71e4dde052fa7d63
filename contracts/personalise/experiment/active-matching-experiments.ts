import { ApiRecord, IsEnum, MustBeNumber, toDomain } from '../../core';
import { ExperimentType, VariantType } from './common';

/** The user's variant in an experiment. */
export class ExperimentApiDomain extends ApiRecord<ExperimentApiDomain> {
  @MustBeNumber() id!: number;
  @IsEnum(VariantType) variantType!: VariantType;
  @IsEnum(ExperimentType) experimentType!: ExperimentType;
}

/** The user's experiments by type. If a type is missing, the user has no variant. */
export type Experiments = { [T in ExperimentType]?: ExperimentApiDomain };

export class GetActiveMatchingExperimentsResponseDataApiDomain extends ApiRecord<GetActiveMatchingExperimentsResponseDataApiDomain> {
  experiments?: Experiments;
}

export const GetActiveMatchingExperiments = {
  method: 'GET',
  route: 'experiment/api/v1/experiments/active-matching',
  Domain: { ExperimentApiDomain, GetActiveMatchingExperimentsResponseDataApiDomain },
  Transformers: {
    /** Takes the response's `data`, not the whole response. */
    transformGetActiveMatchingExperimentsResponseDataApiDtoToDomain: toDomain(
      GetActiveMatchingExperimentsResponseDataApiDomain,
    ),
  },
} as const;
