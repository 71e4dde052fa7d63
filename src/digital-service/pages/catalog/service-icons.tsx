import type { EServiceGroupData } from '@contracts/content/eservice-groups';
import { type StyleProp, StyleSheet, TouchableOpacity, useWindowDimensions, View, type ViewStyle } from 'react-native';
import placeholder from '@/assets/digital-service/service-placeholder.png';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { browserStyle } from '@/platform/ui/browser-extras';
import { RemoteImage } from '@/platform/ui/remote-image';
import { Skeleton, type SkeletonBlock } from '@/platform/ui/skeleton';
import { DigitalServiceNavigator } from '../../service-listing';

interface DigitalServiceButtonProps {
  imageUrl?: string;
  title?: string;
  theme?: Theme;
  testID?: string;
  onPress: () => void;
}

/** A round icon with its name. A grey shape replaces a missing icon or name. */
export function DigitalServiceButton({ imageUrl, title, theme, testID, onPress }: DigitalServiceButtonProps) {
  const { N5 } = ThemeSelector.getThemeAttributes(theme).colors.Neutrals;
  const pictureID = `digital-service-button-image-${testID}`;
  return (
    <TouchableOpacity accessibilityRole="button" testID={testID} onPress={onPress} style={styles.button}>
      {imageUrl ? (
        <RemoteImage
          source={{ uri: imageUrl }}
          placeholder={placeholder}
          resizeMode="contain"
          testID={pictureID}
          style={styles.icon}
        />
      ) : (
        <View testID={pictureID} style={[styles.icon, styles.noIcon, { backgroundColor: N5 }]} />
      )}
      {title ? (
        <Text.H5 theme={theme} style={styles.name}>
          {title}
        </Text.H5>
      ) : (
        <View style={[styles.noName, { backgroundColor: N5 }]} />
      )}
    </TouchableOpacity>
  );
}

/** The skeleton's positions are for this width, and are scaled to the screen. */
const DRAWING_WIDTH = 300;
const ROW_HEIGHT = 100;
const COLUMNS = [0, 110, 220];

function skeletonBlocks(numberOfRows: number, scale: number): SkeletonBlock[] {
  const block = (x: number, y: number, width: number, height: number, radius: number): SkeletonBlock => ({
    x: x * scale,
    y: y * scale,
    width: width * scale,
    height: height * scale,
    radius: radius * scale,
  });
  return Array.from({ length: numberOfRows }, (_, row) => row * ROW_HEIGHT).flatMap((top) =>
    COLUMNS.flatMap((left) => [block(left + 15, top + 5, 50, 50, 25), block(left, top + 60, 80, 20, 3)]),
  );
}

interface DigitalServiceIconLoaderProps {
  numberOfRows?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function DigitalServiceIconLoader({ numberOfRows = 3, style, testID }: DigitalServiceIconLoaderProps) {
  const width = useWindowDimensions().width - 2 * ViewStyles.Page.paddingHorizontal;
  const scale = width / DRAWING_WIDTH;
  return (
    <Skeleton
      width={width}
      height={numberOfRows * ROW_HEIGHT * scale}
      blocks={skeletonBlocks(numberOfRows, scale)}
      accessibilityLabel="Loading"
      testID={testID}
      style={style}
    />
  );
}

interface DigitalServiceIconBtnListProps {
  hasLoaded: boolean;
  eserviceGroups: readonly EServiceGroupData[];
  /** Applied to each cell. */
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
}

/** The groups of services. A tap loads a group and opens it. */
export function DigitalServiceIconBtnList(props: DigitalServiceIconBtnListProps) {
  const { hasLoaded, eserviceGroups, style, theme } = props;
  if (!hasLoaded) return <DigitalServiceIconLoader testID="loadingServiceCatalog" style={styles.skeleton} />;
  return eserviceGroups.map(({ id, name, iconImageUrl }, index) => (
    <View key={index} style={style}>
      <DigitalServiceButton
        testID="loadedServiceCatalog"
        imageUrl={iconImageUrl}
        title={name}
        theme={theme}
        onPress={() => {
          if (id && name) void DigitalServiceNavigator.digitalServiceListingPage(id, name);
        }}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  button: { alignItems: 'center' },
  icon: { width: 60, height: 60, marginBottom: 10 },
  noIcon: { borderRadius: 30 },
  name: {
    minWidth: 60,
    minHeight: 48,
    lineHeight: 16,
    textAlign: 'center',
    ...browserStyle({ textWrap: 'balance', wordWrap: 'anywhere' }),
  },
  noName: { width: 90, height: 24 },
  skeleton: { marginHorizontal: 'auto' },
});
