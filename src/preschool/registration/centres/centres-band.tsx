import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { DashedLine } from '@/platform/ui/dashed-line';
import { formatAddress } from '../../preschool-search/display/search-display';
import { sortCentresByName } from '../registration-rules';

interface CentresBandProps {
  centres: readonly CentreEligibilityApiDomain[];
  theme: Theme;
}

/** A read-only list of centres, sorted by name. It is as wide as the page. */
export function CentresBand({ centres, theme }: CentresBandProps) {
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Border, Shadow } = ViewColors.Page.Primary;
  return (
    <View style={[styles.band, { borderColor: Border }]}>
      {sortCentresByName(centres).map(({ centreCode, centreName, centreAddress }, index) => (
        <Fragment key={centreCode}>
          {index > 0 && <DashedLine dash={4} gap={6} color={Shadow} style={styles.line} />}
          <View testID="selectedCentre">
            <Text.H4 theme={theme} style={styles.capitals}>
              {centreName}
            </Text.H4>
            <Text.H5
              theme={theme}
              weight="regular"
              style={[styles.capitals, styles.address, { color: TextColors.Secondary }]}
            >
              {formatAddress(centreAddress)}
            </Text.H5>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { ...ViewStyles.FullWidth, paddingVertical: 16, borderTopWidth: 1, borderBottomWidth: 1 },
  line: { marginVertical: 16 },
  capitals: { textTransform: 'uppercase' },
  address: { marginTop: 4 },
});
