import { ApiRecord, IsEnum, MustBeNumber, toDomain } from '../../core';
import { ExperimentType, VariantType } from './common';

/** The variant that the user got in one experiment. */
export class ExperimentApiDomain extends ApiRecord<ExperimentApiDomain> {
  @MustBeNumber() id!: number;
  @IsEnum(VariantType) variantType!: VariantType;
  @IsEnum(ExperimentType) experimentType!: ExperimentType;
}

/** The user's experiments by type. An experiment without a member has no variant. */
export type Experiments = { [T in ExperimentType]?: ExperimentApiDomain };

export class GetActiveMatchingExperimentsResponseDataApiDomain extends ApiRecord<GetActiveMatchingExperimentsResponseDataApiDomain> {
  experiments?: Experiments;
}

export const GetActiveMatchingExperiments = {
  method: 'GET',
  route: 'experiment/api/v1/experiments/active-matching',
  Domain: { ExperimentApiDomain, GetActiveMatchingExperimentsResponseDataApiDomain },
  Transformers: {
    /** Takes the answer's data without the envelope. */
    transformGetActiveMatchingExperimentsResponseDataApiDtoToDomain: toDomain(
      GetActiveMatchingExperimentsResponseDataApiDomain,
    ),
  },
} as const;
