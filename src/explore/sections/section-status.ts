import type { LoadState } from '@/shared/loads/load-state';

interface PartStatus {
  state: LoadState;
  /** Loads the part anew. */
  onRefresh: () => unknown;
}

/** How far a content section has come. A part that the section doesn't have is missing. */
export interface SectionStatus {
  recommended?: PartStatus;
  latest?: PartStatus;
}

/** How the analytics call a content section. */
export interface SectionAnalytics {
  contentType: string;
  /** Also begins the test identifiers. */
  recSectionType: string;
  latestSectionType?: string;
}
