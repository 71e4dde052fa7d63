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

/** Pages count from 1. */
export class Paginator extends ApiRecord<Paginator> {
  page!: number;
  pageSize!: number;
}

export class PreschoolSortOption extends ApiRecord<PreschoolSortOption> {
  type!: PreschoolSortType;
  ascending!: boolean;
}

/** What parents are asked before they search. Null is a question not answered yet. */
export class PreschoolPrefilters extends ApiRecord<PreschoolPrefilters> {
  @IsNotEmpty() level!: PreschoolLevel | null;
  @IsNotEmpty() types!: PreschoolType[];
  @IsNotEmpty() childCitizenship!: PreschoolChildCitizenship | null;
}

/** In dollars. Without `max` there is no upper bound. */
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
  /** What the histogram of the fees spans, and how wide each of its bins is. */
  histogramFeeRange!: { min: number; max: number };
  histogramBinInterval!: number;
}

export class PreschoolSearchMetadata extends ApiRecord<PreschoolSearchMetadata> {
  /** Matches on all pages. */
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
  /** How many centres it holds. */
  count!: number;
}
