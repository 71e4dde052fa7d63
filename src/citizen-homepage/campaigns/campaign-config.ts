import { activeCampaignUrl } from '@/base/environment';
import { campaignConfigItem } from '@/base/preference-item';
import { listOf, type Reader, recordOf, text } from '@/config/remote-documents';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';

export interface ActiveCampaign {
  campaignId: string;
  /** "ALL", or age groups of the user's profile. */
  userSegment: readonly unknown[];
  /** The path of the campaign's page on the product's domain. */
  campaignWebLink: string;
}

/** A path without a leading slash could name another host, which would then receive the user's sign-on. */
const ownPath: Reader<string> = (value) => (text(value)?.startsWith('/') ? text(value) : undefined);

const readCampaign = recordOf({ campaignId: text, userSegment: listOf(text), campaignWebLink: ownPath });

/** The running campaigns, from the configuration host. Only the first one is used. */
export class CampaignConfig {
  private loading?: Promise<void>;

  /** Never throws. If the list can't be loaded, the stored one is deleted, because its campaign may be over. */
  load(): Promise<void> {
    this.loading = this.fetchAndStore();
    return this.loading;
  }

  /** Waits for the list if it is still loading, because start-up doesn't wait for it. */
  async get(): Promise<ActiveCampaign | null> {
    await this.loading;
    const campaigns = await campaignConfigItem.load();
    return (Array.isArray(campaigns) && readCampaign(campaigns[0])) || null;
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
