import type { NavWebViewValue } from '@contracts/personalise/segmentation-records';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { newestOnly } from '@/shared/loads/newest-only';
import { SegmentationApiClient, type Segmentations } from './segmentation-api-client';

const NONE: Segmentations = {};

/**
 * The special features that the personalisation service has enabled for the signed-in user. Kept in memory,
 * for that user only.
 */
export class SegmentationManager {
  private held = { values: NONE, userGeneration: authenticator.userGeneration };
  private readonly newestFetch = newestOnly();

  /** Empty as soon as the user has logged out or changed. */
  get segmentations(): Segmentations {
    return this.held.userGeneration === authenticator.userGeneration ? this.held.values : NONE;
  }

  /** Throws when the request fails. The user then keeps the previous values. */
  async fetchSegmentations(authLevel: AuthLevel): Promise<void> {
    if (authLevel === AuthLevel.L0) {
      this.newestFetch.drop();
      this.hold(NONE);
      return;
    }
    const answer = await this.newestFetch(() => SegmentationApiClient.getValidSegmentationListByUser());
    if (answer) this.hold(answer.value);
  }

  devMenuSegmentShow(): boolean {
    return this.segmentations.DEV_MENU?.show === true;
  }

  /** Returns the web page that is to open when the user goes from one screen to the other. */
  getNavWebviewLink(prevScreen: string, nextScreen: string): NavWebViewValue | undefined {
    const { NAV_WEBVIEW: links } = this.segmentations;
    // Runs on every screen change: an answer in another form must not stop the navigation.
    if (!Array.isArray(links)) return undefined;
    return links.find((entry) => entry?.prevScreen === prevScreen && entry.nextScreen === nextScreen);
  }

  private hold(values: Segmentations): void {
    this.held = { values, userGeneration: authenticator.userGeneration };
  }
}

export const segmentationManager = new SegmentationManager();
