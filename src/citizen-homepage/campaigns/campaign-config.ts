import { activeCampaignUrl } from '@/base/environment';
import { campaignConfigItem } from '@/base/preference-item';
import { listOf, type Reader, recordOf, text } from '@/config/remote-documents';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';

export interface ActiveCampaign {
  campaignId: string;
  /** "ALL", or age groups of the user's profile. */
  userSegment: readonly unknown[];
  /** Where its page lies on the product's domain. */
  campaignWebLink: string;
}

/** The page gets the user's sign-on. Behind a domain without the slash, a link could name another host. */
const ownPath: Reader<string> = (value) => (text(value)?.startsWith('/') ? text(value) : undefined);

const readCampaigns = listOf(recordOf({ campaignId: text, userSegment: listOf(text), campaignWebLink: ownPath }));

/** The campaigns that are running, as the configuration host lists them. The first one counts. */
export class CampaignConfig {
  private loading?: Promise<void>;

  /** Never fails. A list that can't be had takes the last one with it: that campaign may be over. */
  load(): Promise<void> {
    this.loading = this.fetchAndStore();
    return this.loading;
  }

  /** The start of the app doesn't wait for the list, so it may still be on its way. */
  async get(): Promise<ActiveCampaign | null> {
    await this.loading;
    return readCampaigns(await campaignConfigItem.load())[0] ?? null;
  }

  async reset(): Promise<void> {
    await campaignConfigItem.clear();
  }

  private async fetchAndStore(): Promise<void> {
    try {
      await campaignConfigItem.save(await RemoteConfigApiClient.retrieveConfigFromUrl(activeCampaignUrl));
    } catch {
      await this.reset();
    }
  }
}

export const campaignConfig = new CampaignConfig();
