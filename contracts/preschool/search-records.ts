import { ApiRecord, extending, IsNotEmpty, ListOf, Type } from '../core';
import type {
  PreschoolChildCitizenship,
  PreschoolFood,
  PreschoolLevel,
  PreschoolSecondLanguage,
  PreschoolServiceType,
  PreschoolSortType,
  PreschoolType,
} from './preschool-enumerations';
import { PreschoolApiDomain } from './preschool-records';

/** Page numbers start at 1. */
export class Paginator extends ApiRecord<Paginator> {
  page!: number;
  pageSize!: number;
}

export class PreschoolSortOption extends ApiRecord<PreschoolSortOption> {
  type!: PreschoolSortType;
  ascending!: boolean;
}

/** Filters that parents choose before they search. Null means that they haven't answered the question yet. */
export class PreschoolPrefilters extends ApiRecord<PreschoolPrefilters> {
  @IsNotEmpty() level!: PreschoolLevel | null;
  @IsNotEmpty() types!: PreschoolType[];
  @IsNotEmpty() childCitizenship!: PreschoolChildCitizenship | null;
}

/** In dollars. Without `max`, there is no upper limit. */
export class FeeRangeFilter extends ApiRecord<FeeRangeFilter> {
  min!: number;
  max?: number;
}

export class PreschoolFilters extends extending(PreschoolPrefilters)<PreschoolFilters> {
  feeRange?: FeeRangeFilter;
  foods!: PreschoolFood[];
  motherTongues!: PreschoolSecondLanguage[];
  serviceType?: PreschoolServiceType;
  transportation!: boolean;
  /** `histogramFeeRange` is the range of the fee histogram, `histogramBinInterval` the width of each bin. */
  histogramFeeRange!: { min: number; max: number };
  histogramBinInterval!: number;
}

export class PreschoolSearchMetadata extends ApiRecord<PreschoolSearchMetadata> {
  /** Number of results on all pages. */
  totalResultSize!: number;
}

export class PreschoolSearchResponseDataApiDomain extends ApiRecord<PreschoolSearchResponseDataApiDomain> {
  @Type(() => PreschoolSearchMetadata) metadata!: PreschoolSearchMetadata;
  @ListOf(() => PreschoolApiDomain) preschoolList!: PreschoolApiDomain[];
}

export class PreschoolSuggestion extends ApiRecord<PreschoolSuggestion> {
  centreCode!: string;
  centreName!: string;
  address!: string;
}

export class HistogramBinCount extends ApiRecord<HistogramBinCount> {
  /** The lowest fee of the bin. */
  binLowerLimit!: number;
  /** Number of centres in the bin. */
  count!: number;
}
