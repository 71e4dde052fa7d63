import type { HomepageContentType } from '@contracts/analytics/vocabulary';
import type { QELLanguage } from '@contracts/core';
import type { HomepageComponents } from '@contracts/personalise/homepage-components';
import { handleAction } from '@/navigation-action/handle-action';
import { logPress } from '../log-press';
import { generateOnClickFunction, getCarouselCardData, type RemoteHomeItem } from './remote-home-item';

/** The names of a list of remote items in the analytics. */
interface ListNames {
  section: HomepageComponents;
  contentType: HomepageContentType;
  /** Part of the screen names of the web pages that the items open. */
  screenName: string;
}

/** Returns the contents, the actions and the analytics of the cards in a list. */
export const remoteCards = (
  items: readonly RemoteHomeItem[],
  language: QELLanguage | undefined,
  { section, contentType, screenName }: ListNames,
) =>
  items.map((item, index) => {
    const { action, imageUrl, message } = generateOnClickFunction(item, language, true, screenName);
    return {
      key: `${index}-${item.id}`,
      /** For screen readers. */
      position: `${index + 1} of ${items.length}`,
      imageAltText: getCarouselCardData(item, language)?.imageAltText ?? '',
      imageUrl: imageUrl ?? '',
      message: message ?? '',
      onCardPress: () => {
        logPress(section, { content_type: contentType, item_id: item.id, item_index: String(index) });
        void handleAction(action);
      },
      trackerConfig: { isTracking: true, analyticsParams: { itemId: item.id, section, contentType } },
    };
  });
