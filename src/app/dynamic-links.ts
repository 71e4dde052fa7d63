import { NavigationAction } from '@contracts/core';
import { Logger } from '@/base/logger';
import { beta } from '@/config/beta-programme';
import { featureConfig } from '@/config/feature-config';
import { handleAction } from '@/navigation-action/handle-action';
import { navigateAfterLaunchingExternally } from '@/onboarding/navigate-after-launching-externally';
import { getInitialDynamicLink, type LinkEvent, onDynamicLink } from '@/platform/links';
import { AsyncAction } from '@/shared/requests/async-action';
import { verifyAndParseJWS } from './dynamic-link-token';

export type InitialNavigation = () => Promise<void>;

/** Links that open the app: their last part is a beta code, a signed navigation action, or both. */
export class DynamicLinkUtil {
  private urlCode = '';
  private action = new NavigationAction({ route: '' });
  private isListening = false;

  getAction(): NavigationAction {
    return this.action;
  }

  /** The way to the target of the link that launched the app, if one did. */
  async setupDynamicLinkListener(): Promise<InitialNavigation | null> {
    // The launch link is the first run's alone; the start page may run again.
    if (this.isListening) return null;
    this.isListening = true;
    try {
      const initialNavigation = await this.getInitialNavFn();
      return initialNavigation && (() => this.navigateAfterLaunch());
    } finally {
      onDynamicLink((event) => void this.handleOnLink(event));
    }
  }

  async getInitialNavFn(): Promise<(() => void) | null> {
    const link = await getInitialDynamicLink();
    if (!link) return null;
    await this.setUrlCode(link.url);
    return this.navigateWithDynamicLink;
  }

  async setUrlCode(url: string): Promise<void> {
    this.urlCode = url.slice(url.lastIndexOf('/') + 1);
    // Else a link that a later one overtakes would lead to the target of the one before.
    this.action = new NavigationAction({ route: '' });
    await beta.initialize(this.urlCode).catch((error: unknown) => Logger.warn('The beta code was not checked', error));
    Logger.info('[Dynamic Link] code: ', this.urlCode);
    await this.decodeUrlCode();
    Logger.info('[Dynamic Link] navigationAction: ', this.action);
  }

  async decodeUrlCode(): Promise<void> {
    const code = this.urlCode;
    const action = await verifyAndParseJWS(code, featureConfig.dynamicLinkJWSPublicCert);
    // A later link has taken over while this one was being checked.
    if (code === this.urlCode) this.action = action;
  }

  async handleOnLink({ url }: LinkEvent): Promise<void> {
    await AsyncAction.create(async () => {
      await this.setUrlCode(url);
      // A new beta code is to take effect at once.
      await featureConfig.fetchAndSaveConfig();
      await this.navigateAfterLaunch();
    })
      .options({ showLoadingModal: true })
      .execute()
      .catch((error: unknown) => Logger.error('[Dynamic Link] could not be opened', error));
  }

  readonly navigateWithDynamicLink = (): void => {
    if (!this.action.route) return;
    Logger.info('[Dynamic Link] navigating to ', this.action.route);
    handleAction(this.action).catch((error: unknown) => Logger.error('[Dynamic Link] navigation failed', error));
  };

  private navigateAfterLaunch(): Promise<void> {
    const url = this.action.payload?.url;
    return navigateAfterLaunchingExternally(
      async () => this.navigateWithDynamicLink(),
      typeof url === 'string' ? url : undefined,
    );
  }
}

export const dynamicLinkUtil = new DynamicLinkUtil();
