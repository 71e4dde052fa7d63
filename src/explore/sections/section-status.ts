import type { LoadState } from '@/shared/loads/load-state';

interface PartStatus {
  state: LoadState;
  onRefresh: () => unknown;
}

/** The loading states of a content section. A part that the section doesn't have is undefined. */
export interface SectionStatus {
  recommended?: PartStatus;
  latest?: PartStatus;
}

/** The names of a content section in analytics. */
export interface SectionAnalytics {
  contentType: string;
  /** Also the prefix of the test ids. */
  recSectionType: string;
  latestSectionType?: string;
}
