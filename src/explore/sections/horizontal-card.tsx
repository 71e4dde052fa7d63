import type { ReactElement } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import placeholder from '@/assets/explore/placeholder.png';
import { typeToTag } from '@/base/analytics/content-tags';
import type { EventDetailSetters } from '@/content/Events/open-event';
import { Card, Icons, Text, type Theme, ThemeSelector } from '@/design-system';
import { RemoteImage } from '@/platform/ui/remote-image';
import { type ContentSummary, generateCardClickAction, generateLabels } from './content-card-actions';

interface HorizontalCardBaseProps {
  theme?: Theme;
  testID?: string;
  imageURL?: string;
  dateLabel?: string;
  title: string;
  locationLabel?: string;
  onPress?: () => void;
  showDate?: boolean;
  showLocation?: boolean;
  overrideImageStyle?: StyleProp<ImageStyle>;
}

/** The card of one item in a content section. */
export function HorizontalCardBase(props: HorizontalCardBaseProps) {
  const { theme, testID = 'horizontal-card-base', imageURL, title, onPress } = props;
  const dateLabel = props.showDate ? props.dateLabel : undefined;
  const locationLabel = props.showLocation ? props.locationLabel : undefined;
  const { TextColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const greyText = { color: TextColors.Secondary };
  return (
    <Card.Base
      theme={theme}
      clickable
      turnOffShadow
      accessibilityRole="button"
      accessibilityLabel={[dateLabel, title, locationLabel].filter(Boolean).join(', ')}
      testID={testID}
      onPress={onPress}
      style={[styles.card, { borderColor: ComponentColors.Card.Primary.Border }]}
    >
      <View style={styles.pictureBox}>
        <RemoteImage
          source={{ uri: imageURL }}
          placeholder={placeholder}
          testID={`${testID}-img`}
          style={[styles.picture, props.overrideImageStyle]}
        />
      </View>
      {props.showDate && (
        <Text.H5 theme={theme} weight="regular" testID={`${testID}-date`} style={[styles.date, greyText]}>
          {dateLabel}
        </Text.H5>
      )}
      <View testID={`${testID}-title`}>
        <Card.SmallTitle theme={theme} numberOfLines={2}>
          {title}
        </Card.SmallTitle>
      </View>
      {props.showLocation && (
        <View style={styles.location}>
          <Image source={Icons.Card.Disabled.LocationIcon} testID={`${testID}-loc-img`} style={styles.pin} />
          <Text.H5
            theme={theme}
            weight="regular"
            numberOfLines={1}
            testID={`${testID}-loc-label`}
            style={[styles.place, greyText]}
          >
            {locationLabel}
          </Text.H5>
        </View>
      )}
    </Card.Base>
  );
}

const TrackedCard = withComponentTracker()(HorizontalCardBase);

interface HorizontalCardContentProps {
  items: readonly ContentSummary[];
  theme?: Theme;
  /** Passed to `generateCardClickAction`, like `setEventDetails`. */
  navigation?: Parameters<typeof generateCardClickAction>[4];
  sectionType: string;
  setEventDetails?: EventDetailSetters;
  /** Visible behind pictures that don't fill their space. */
  cardBgColor?: string;
}

/** Creates the cards for a slider, one per summary. */
export function HorizontalCardContent(props: HorizontalCardContentProps): ReactElement[] {
  const { items, theme, navigation, sectionType, setEventDetails, cardBgColor } = props;
  return items.map((summary, index) => {
    const { dateLabel, locationLabel } = generateLabels(summary);
    return (
      <TrackedCard
        key={`${sectionType}-${index}`}
        testID={`${sectionType}-card-${index}`}
        theme={theme}
        imageURL={summary.imageURL}
        title={summary.title}
        dateLabel={dateLabel}
        showDate={Boolean(dateLabel)}
        locationLabel={locationLabel}
        showLocation={Boolean(locationLabel)}
        overrideImageStyle={cardBgColor ? { backgroundColor: cardBgColor } : undefined}
        onPress={generateCardClickAction(summary, index, sectionType, setEventDetails, navigation)}
        trackerConfig={{
          isTracking: true,
          analyticsParams: { itemId: summary.id, section: sectionType, contentType: typeToTag[summary.type] },
        }}
      />
    );
  });
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 4, paddingHorizontal: 16, paddingBottom: 16, overflow: 'hidden' },
  // On phones, a bottom margin of the picture itself would make the picture smaller.
  pictureBox: { marginHorizontal: -16, marginBottom: 16 },
  picture: { aspectRatio: 2 },
  date: { marginBottom: 4 },
  location: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  pin: { width: 16, height: 16, marginRight: 8, resizeMode: 'contain' },
  place: { flex: 1 },
});
