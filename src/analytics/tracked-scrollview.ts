import { Scrollview, type ScrollviewProps } from '@/design-system';
import { withScrollableTracker } from './with-scrollable-tracker';

/** The scroll view for a page with tracked elements. */
export const TrackedScrollview = withScrollableTracker({ flex: 1 })<ScrollviewProps>(Scrollview);
