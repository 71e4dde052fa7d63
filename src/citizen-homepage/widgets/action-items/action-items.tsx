import { HomepageContentType } from '@contracts/analytics/vocabulary';
import type { InboxActionItem } from '@contracts/notification/inbox-items';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { View } from 'react-native';
import { navigateToRoute } from '@/base/root-routes';
import { SectionHeader } from '@/explore/sections/section-header';
import { useTranslation } from '@/i18n/translate';
import { HomeKeys } from '@/i18n/translation-keys';
import { inboxListingRoute } from '@/navigation/helpers/inbox-pages';
import { logSeeAll } from '../log-press';
import { type HandleItemPress, SingleActionItem } from './single-action-item';

interface ActionItemsProps {
  actionItems?: readonly InboxActionItem[];
  showSeeAllButton?: boolean;
  testID: string;
  handleItemPress: HandleItemPress;
}

const section = HomepageComponents.ACTION_ITEMS;

function openInbox() {
  logSeeAll(section);
  navigateToRoute(inboxListingRoute());
}

export function ActionItems({ actionItems, showSeeAllButton, testID, handleItemPress }: ActionItemsProps) {
  const title = useTranslation(HomeKeys.titleYourTodos);
  if (!actionItems?.length) return null;
  return (
    <View testID={testID}>
      <SectionHeader
        title={title}
        titleAccessibility="Your To-do's"
        seeAllAccessibility="View all your to-do's"
        testIdPrefix={testID}
        onPressSeeAll={showSeeAllButton ? openInbox : undefined}
      />
      {actionItems.map((actionItem, index) => (
        <SingleActionItem
          key={actionItem.id}
          actionItem={actionItem}
          position={index}
          testID={`action-item-${index}`}
          handleItemPress={handleItemPress}
          trackerConfig={{
            isTracking: true,
            analyticsParams: {
              itemId: actionItem.entries[0]?.title?.EN ?? '',
              section,
              contentType: HomepageContentType.ACTION_ITEMS,
            },
          }}
        />
      ))}
    </View>
  );
}
