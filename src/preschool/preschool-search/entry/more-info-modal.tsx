/*
 * Shows a legend in a modal, built from the display tables: first the vacancy colours, then the
 * levels with short name, full name and age. Both lists walk through the values of an enum and
 * look each one up in a partial table. The enum therefore sets the order, and the table decides
 * which values get a row.
 */
import { PreschoolLevel, PreschoolVacancyAvailability } from '@contracts/preschool/preschool-enumerations';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { ScreenNavigation } from '@/base/route-params';
import { Pill, Scrollview, Text, type Theme, ThemeSelector } from '@/design-system';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { PreschoolLevelDisplayMapping, PreschoolLevelLegend } from '../display/search-display';
import { VacancyAvailabilityDisplayMapping, type VacancyDisplay } from '../display/vacancy-display';

/**
 * The element needs no props, since the modal reads the theme from the store.
 */
export const openMoreInfoModal = (navigation: ScreenNavigation) =>
  navigation.navigate('basicModal', titledModal('Availability Legend', 'psMoreInfoModal', <MoreInfoModal />));

/** Explains the colours of the vacancies and the short names of the levels. */
export function MoreInfoModal() {
  const theme = useAppSelector(getTheme);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <Scrollview theme={theme} testID="more-info-modal">
      <Text.H4 theme={theme} accessibilityRole="header">
        Vacancies available legend
      </Text.H4>
      {PreschoolVacancyAvailability.fn.values().map((availability) => {
        const vacancy = VacancyAvailabilityDisplayMapping[availability];
        // Without an entry this is undefined, which React renders as nothing. The entry's fields
        // become the props of the row, so both share the type `VacancyDisplay`.
        return vacancy && <VacancyRow key={availability} theme={theme} {...vacancy} />;
      })}
      <View style={[styles.divider, { backgroundColor: Border }]} />
      <Text.H4 theme={theme} accessibilityRole="header">
        Preschool levels
      </Text.H4>
      {PreschoolLevel.fn.values().map((level) => {
        // This table decides whether the level gets a row, while the pill's text comes from the
        // other one, with the raw level as fallback. INFANT gives "IC", "Infant Care" and "2 - 18
        // mths". K1 and K2 have the same label here, so only the pill and the age tell them apart.
        const legend = PreschoolLevelLegend[level];
        return (
          legend && (
            <View key={level} style={styles.row}>
              <View style={styles.pill}>
                <Pill
                  theme={theme}
                  showIndicator={false}
                  label={PreschoolLevelDisplayMapping[level]?.vacancyDisplay ?? level}
                />
              </View>
              <Text.Body theme={theme} style={styles.text}>
                {legend.label}
              </Text.Body>
              <Text.Body theme={theme} weight="semi-bold" style={styles.ageRange}>
                {legend.ageRange}
              </Text.Body>
            </View>
          )
        );
      })}
    </Scrollview>
  );
}

/**
 * The note is optional, and a row without one shows just the label beside its dot.
 */
const VacancyRow = ({ label, indicatorColor, legendNote, theme }: VacancyDisplay & { theme: Theme }) => (
  <View style={[styles.row, styles.vacancy]}>
    <View style={[styles.dot, { backgroundColor: indicatorColor }]} />
    <View style={styles.text}>
      <Text.Body theme={theme} weight="semi-bold">
        {label}
      </Text.Body>
      {legendNote && <Text.Body theme={theme}>{legendNote}</Text.Body>}
    </View>
  </View>
);

/**
 * The radius is half of this, 7 points, so the dot stays a circle if the size changes.
 */
const DOT_SIZE = 14;

/**
 * `vacancy` follows `row` in the style list and overrides its centring, which keeps the dot beside
 * the label instead of halfway down a long note. The fixed width of `pill` lines up the level
 * names, however short the text in the pill is.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 16 },
  vacancy: { alignItems: 'flex-start' },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2, marginTop: 4, marginRight: 12 },
  text: { flex: 1 },
  divider: { height: 1, marginVertical: 24 },
  pill: { width: 64, alignItems: 'flex-start' },
  ageRange: { marginLeft: 12, textAlign: 'right' },
});
