import { StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppSelector } from '@/base/hooks';
import { type Theme, ThemeSelector } from '@/design-system';
import { StretchedSkeleton } from '@/explore/sections/content-loaders';
import { HomeKeys } from '@/i18n/translation-keys';
import { inboxSelectors } from '@/inbox/inbox-slice';
import { LoadState } from '@/shared/loads/load-state';
import { useIsFailureForced } from '@/shared/widgets/try-again-component';
import { CHPRetrySection } from '../chp-retry-section';
import { ActionItems } from './action-items';
import { useActionItems } from './use-action-items';

interface ActionItemsPanelProps {
  theme: Theme;
  /** Whether the panel is the first section. It then extends upwards, behind the banner. */
  isDisplayedAtTop: boolean;
}

const blocks = [
  { x: 20, y: 20, width: 160, height: 24 },
  { x: 20, y: 60, width: 360, height: 68 },
  { x: 20, y: 136, width: 360, height: 68 },
];

export const ActionItemsSkeleton = () => <StretchedSkeleton height={220} blocks={blocks} />;

/** "Your to-dos": the items of the inbox that require an action from the user. */
export const ActionItemsPanel = withComponentTracker()(function ActionItemsPanel(props: ActionItemsPanelProps) {
  const { theme, isDisplayedAtTop } = props;
  const { loadState, retry, handleItemPress } = useActionItems();
  const isFailureForced = useIsFailureForced();
  const actionItems = useAppSelector(inboxSelectors.getActionItemsRequiringAction);
  const shown = actionItems?.filter(({ entries }) => entries.length > 0);
  const panelStyle = [
    styles.panel,
    { backgroundColor: ThemeSelector.getThemeAttributes(theme).colors.ColorGroup.Light_5 },
    isDisplayedAtTop && styles.atTop,
  ];
  if (loadState === LoadState.LOADING) return <ActionItemsSkeleton />;
  if (isFailureForced || loadState === LoadState.ERROR) {
    return (
      <CHPRetrySection
        theme={theme}
        translationKey={HomeKeys.titleYourTodos}
        titleAccessibility="Your To-do's"
        containerStyle={panelStyle}
        onRefresh={retry}
      />
    );
  }
  if (!shown?.length) return null;
  return (
    <View testID="action-item-panel" style={panelStyle}>
      <ActionItems
        actionItems={shown}
        showSeeAllButton
        testID="action-items-required-action"
        handleItemPress={handleItemPress}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { padding: 20 },
  atTop: { marginTop: -8 },
});
