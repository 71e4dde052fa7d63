import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import placeholder from '@/assets/explore/placeholder.png';
import { typeToTag } from '@/base/analytics/content-tags';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { CommonKeys } from '@/i18n/translation-keys';
import { RemoteImage } from '@/platform/ui/remote-image';
import { LoadState } from '@/shared/loads/load-state';
import { RetrySection } from '@/shared/widgets/retry-section';
import { type ContentSummary, generateCardClickAction, isGuide } from './content-card-actions';
import type { SectionAnalytics, SectionStatus } from './section-status';

interface LatestContentItemProps {
  content: ContentSummary;
  onItemPress: () => void;
  testID?: string;
}

export const LatestContentItem = withComponentTracker()(function LatestContentItem(props: LatestContentItemProps) {
  const { content, onItemPress, testID } = props;
  const theme = useAppSelector(getTheme);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const { title, summary } = content;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[title, summary].filter(Boolean).join(', ')}
      testID={testID}
      onPress={onItemPress}
      style={[styles.item, { borderColor: Border }]}
    >
      <View style={styles.texts}>
        <Text.H4 theme={theme} numberOfLines={2}>
          {title}
        </Text.H4>
        {!!summary && (
          <Text.Body theme={theme} numberOfLines={2}>
            {summary}
          </Text.Body>
        )}
      </View>
      <RemoteImage
        source={{ uri: isGuide(content) ? content.thumbnailUrl : content.imageURL }}
        placeholder={placeholder}
        style={styles.picture}
      />
    </TouchableOpacity>
  );
});

const TrackedView = withComponentTracker()(View);

interface LatestContentListProps {
  contentTitle?: string;
  latestContents: readonly ContentSummary[];
  /** Called by the button "View all". Without it, that button is missing. */
  handleSeeAll?: () => unknown;
  analytics: SectionAnalytics;
  status?: SectionStatus;
  /** Shown at the end if there is no `handleSeeAll`. */
  customSeeAllButton?: ReactNode;
  /** Called after the row's own action. */
  onItemPress?: () => unknown;
}

const kebabCase = (text: string) =>
  text
    .trim()
    .toLowerCase()
    .replace(/[\s_-]+/g, '-');

/** Decides which parts a section shows, depending on how they have loaded. */
export function latestListParts({ recommended, latest }: SectionStatus, itemCount: number) {
  const hasFailed = latest?.state === LoadState.ERROR;
  const isEmpty = (hasFailed || (!latest && itemCount === 0)) && recommended?.state === LoadState.ERROR;
  return {
    isEmpty,
    hasRetry: hasFailed,
    hasList: !isEmpty && (hasFailed || itemCount > 0),
    canSeeAll: (latest ?? recommended)?.state === LoadState.DONE,
  };
}

/** The latest content of a section, one row per item. */
export function LatestContentList(props: LatestContentListProps) {
  const { contentTitle, latestContents, handleSeeAll, analytics, status = {}, onItemPress } = props;
  const theme = useAppSelector(getTheme);
  const viewAll = useTranslation(CommonKeys.labelViewAll);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const { isEmpty, hasRetry, hasList, canSeeAll } = latestListParts(status, latestContents.length);
  if (isEmpty) return null;

  const { latestSectionType: section = '', contentType } = analytics;
  const idPrefix = contentTitle ? `${kebabCase(contentTitle)}-` : '';
  const rows = latestContents.map((content, index) => {
    const open = generateCardClickAction(content, index, section);
    return (
      <LatestContentItem
        key={content.id}
        content={content}
        testID={`${idPrefix}${index}`}
        onItemPress={() => {
          open();
          onItemPress?.();
        }}
        trackerConfig={{
          isTracking: true,
          analyticsParams: { itemId: content.id, section, contentType: typeToTag[content.type] },
        }}
      />
    );
  });
  return (
    <View style={styles.list}>
      {hasList && !!contentTitle && (
        <View style={[styles.title, { borderColor: Border }]}>
          <Text.H4 theme={theme} weight="bold" accessibilityRole="header">
            {contentTitle}
          </Text.H4>
        </View>
      )}
      {hasRetry && status.latest && (
        <RetrySection theme={theme} isSubComponent onRefresh={status.latest.onRefresh} containerStyle={styles.retry} />
      )}
      {hasList && !hasRetry && (
        <TrackedView
          testID="content-list"
          trackerConfig={{ isTracking: true, analyticsParams: { itemId: section, section, contentType } }}
        >
          {rows}
        </TrackedView>
      )}
      {handleSeeAll
        ? canSeeAll && (
            <Button
              theme={theme}
              design="light"
              title={viewAll}
              testID={`see-all-btn-${analytics.recSectionType}`}
              onPress={handleSeeAll}
              style={hasList && styles.button}
            />
          )
        : props.customSeeAllButton}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingBottom: 24 },
  title: { paddingBottom: 8, borderBottomWidth: 1 },
  item: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16, borderBottomWidth: 1 },
  texts: { flex: 1, marginRight: 16 },
  picture: { width: 72, height: 72, borderRadius: 4 },
  retry: { marginTop: 16 },
  button: { marginTop: 24 },
});
