import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { PreschoolServiceModel, type PreschoolType } from '@contracts/preschool/preschool-enumerations';
import { Image, StyleSheet, View } from 'react-native';
import { AlertBox, Text, Theme, ThemeSelector } from '@/design-system';
import LocationImage from '@/shared/location/location-image';
import { BookmarkButton } from '../bookmarks/bookmark-button';
import { Place } from '../bookmarks/place';
import { ResultDetailsLabels } from '../display/details-labels';
import { formatAddress, PreschoolTypeDisplay } from '../display/search-display';

type Centre = Pick<
  PreschoolDetailsDomain,
  'centreCode' | 'centreName' | 'centreAddress' | 'serviceModel' | 'isNidova' | 'isXJVKindergarten'
>;

interface SummarySectionProps extends Centre {
  theme?: Theme;
  /** Undefined for a new type of centre that this version of the app doesn't know. */
  preschoolType?: PreschoolType;
  /** For example "850m away". */
  distanceInKm: string | null;
  mapImageUrl: string;
  /** Missing if the centre's location is unknown. */
  openInDefaultMapAppHandler?: (() => void) | null;
  /** For the first row. */
  testID?: string;
}

/** The top of a centre's page: its type, name, address and map. */
export function SummarySection(props: SummarySectionProps) {
  const { theme = Theme.THEME_1, preschoolType, distanceInKm, mapImageUrl, testID = 'category' } = props;
  const { openInDefaultMapAppHandler: openMap } = props;
  const { centreCode, centreName, centreAddress, serviceModel, isNidova, isXJVKindergarten } = props;
  const { ViewColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  const border = { borderColor: ViewColors.Section.Primary.Border };
  const isBelowNotice = serviceModel === PreschoolServiceModel.KN;
  return (
    <View testID="summary-section" style={[styles.section, border, isBelowNotice && styles.belowNotice]}>
      <View testID={testID} style={styles.category}>
        <View style={styles.type}>
          {preschoolType && (
            <>
              <Image source={PreschoolTypeDisplay[preschoolType].icon} accessible={false} style={styles.icon} />
              <Text.Body theme={theme} weight="semi-bold" testID="pre-school-type">
                {preschoolType}
              </Text.Body>
            </>
          )}
          {!!distanceInKm && (
            <Text.Body theme={theme} weight="semi-bold" testID="distance-in-km" style={{ color: TextColors.Secondary }}>
              {preschoolType ? `\u00A0·\u00A0${distanceInKm}` : distanceInKm}
            </Text.Body>
          )}
        </View>
        <BookmarkButton centreCode={centreCode} />
      </View>
      <Place theme={theme} testID="center" name={centreName} address={formatAddress(centreAddress)} />
      {isNidova && isXJVKindergarten && (
        <AlertBox theme={theme} type="warning">
          <Text.Body theme={theme}>
            This XJV Kindergarten offers a 4-hour kindergarten programme with optional Kindergarten Care (Nidova)
            services available if you require a full-day programme for your child.
          </Text.Body>
        </AlertBox>
      )}
      {openMap ? (
        <View>
          <LocationImage source={mapImageUrl} onPress={openMap} />
          <Text.Hyperlink theme={theme} onPress={openMap} style={styles.mapLink}>
            {ResultDetailsLabels.viewLocation}
          </Text.Hyperlink>
        </View>
      ) : (
        <View style={styles.noMap} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { rowGap: 8, paddingBottom: 16, borderBottomWidth: 1 },
  belowNotice: { marginTop: 16 },
  category: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  type: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginRight: 16 },
  icon: { width: 16, height: 16, marginRight: 8 },
  mapLink: { alignSelf: 'flex-end' },
  noMap: { height: 16 },
});
