import type { HomepageComponents } from '@contracts/personalise/homepage-components';
import { navigateToRoute } from '@/base/root-routes';
import { logSeeAll } from '../log-press';

/** From a section of the home page to all services. */
export function openServiceLanding(section: HomepageComponents): void {
  logSeeAll(section);
  navigateToRoute('digitalServiceLandingPage');
}
