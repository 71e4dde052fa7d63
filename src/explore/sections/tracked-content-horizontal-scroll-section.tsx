import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { ScreenNavigation } from '@/base/route-params';
import type { EventDetailSetters } from '@/content/Events/open-event';
import { Text, type Theme, ThemeSelector, ViewWithShadow } from '@/design-system';
import { LoadState } from '@/shared/loads/load-state';
import type { ContentSummary } from './content-card-actions';
import { LatestContentLoader, RecommendedContentLoader } from './content-loaders';
import { CustomizedHorizontalSlider } from './customized-horizontal-slider';
import { HorizontalCardContent } from './horizontal-card';
import { LatestContentList } from './latest-content-list';
import { SectionHeader } from './section-header';
import type { SectionAnalytics, SectionStatus } from './section-status';

export interface TrackedContentHorizontalScrollSectionProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  shadowPositions?: ComponentProps<typeof ViewWithShadow>['shadowPositions'];
  /** The recommended content, shown as cards. */
  items: readonly ContentSummary[];
  theme?: Theme;
  staticBackgroundImage?: ImageSourcePropType;
  headerContainerStyle?: StyleProp<ViewStyle>;
  setEventDetails?: EventDetailSetters;
  /** The latest content, shown in rows below the cards. */
  latestContents?: readonly ContentSummary[];
  contentTitle?: string;
  handleSeeAll?: () => unknown;
  sectionSubtitle?: string;
  analytics: SectionAnalytics;
  backgroundHeight?: number;
  status?: SectionStatus;
  cardBgColor?: string;
}

const aboveAndBelow = { top: true, bottom: true };

/** A section for one kind of content: recommended items as cards, and the latest ones in rows below. */
export function TrackedContentHorizontalScrollSection(props: TrackedContentHorizontalScrollSectionProps) {
  const { title, sectionSubtitle, theme, status, analytics, latestContents = [] } = props;
  const navigation = useNavigation<ScreenNavigation>();
  const { TextStyles, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { recSectionType } = analytics;
  const isRecommendedLoading = status?.recommended?.state === LoadState.LOADING;
  const isLatestLoading = status?.latest?.state === LoadState.LOADING;

  const renderTitle = () => (
    <SectionHeader
      title={title}
      titleStyle={props.titleStyle ?? TextStyles.h3Bold}
      containerStyle={props.headerContainerStyle}
      testIdPrefix={recSectionType}
    />
  );
  const renderSubtitle = () => (
    <Text.H4 theme={theme} weight="bold" style={styles.subtitle}>
      {sectionSubtitle}
    </Text.H4>
  );
  return (
    <ViewWithShadow
      theme={theme}
      shadowPositions={props.shadowPositions ?? aboveAndBelow}
      style={props.style}
      contentContainerStyle={[{ backgroundColor: ViewColors.Page.Primary.Background }, props.contentContainerStyle]}
    >
      {isRecommendedLoading || isLatestLoading ? (
        <>
          <RecommendedContentLoader showErrorMargin={isRecommendedLoading && !isLatestLoading} />
          <LatestContentLoader />
        </>
      ) : (
        <>
          <CustomizedHorizontalSlider
            titleComponent={title ? renderTitle : undefined}
            subtitleComponent={sectionSubtitle ? renderSubtitle : undefined}
            data={HorizontalCardContent({
              items: props.items,
              theme,
              navigation,
              sectionType: recSectionType,
              setEventDetails: props.setEventDetails,
              cardBgColor: props.cardBgColor,
            })}
            itemGapWidth={8}
            imageToScreenRatio={0.85}
            staticBackgroundImage={props.staticBackgroundImage}
            backgroundHeight={props.backgroundHeight}
            status={status}
            analytics={analytics}
            theme={theme}
            testID={`${recSectionType}-horizontal-slider`}
          />
          <LatestContentList
            analytics={analytics}
            contentTitle={props.contentTitle}
            latestContents={latestContents}
            handleSeeAll={props.handleSeeAll}
            status={status}
          />
        </>
      )}
    </ViewWithShadow>
  );
}

const styles = StyleSheet.create({
  subtitle: { paddingHorizontal: 20, paddingBottom: 16 },
});
