import type { ProfileNewContentType } from '@contracts/analytics/vocabulary';
import type { TrackerConfig } from '@/analytics/with-component-tracker';

/** Counts the impressions of a whole section of the profile. */
export const trackerOf = (section: ProfileNewContentType): TrackerConfig => ({
  isTracking: true,
  analyticsParams: { itemId: section, section, contentType: section },
});
