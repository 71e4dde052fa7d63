import type { HomepageComponents } from '@contracts/personalise/homepage-components';
import { navigateToRoute } from '@/base/root-routes';
import { logSeeAll } from '../log-press';

/** Opens the page with all services, from a section of the home page. */
export function openServiceLanding(section: HomepageComponents): void {
  logSeeAll(section);
  navigateToRoute('digitalServiceLandingPage');
}
