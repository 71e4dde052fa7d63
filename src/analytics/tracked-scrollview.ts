import { Scrollview, type ScrollviewProps } from '@/design-system';
import { withScrollableTracker } from './with-scrollable-tracker';

/** The body of a page whose sections report their impressions. */
export const TrackedScrollview = withScrollableTracker({ flex: 1 })<ScrollviewProps>(Scrollview);
