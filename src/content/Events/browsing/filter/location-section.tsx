import { EventAreaZone } from '@contracts/content/content-enumerations';
import { StyleSheet } from 'react-native';
import { FilterSection } from '@/content/filter-section';
import { RadioButtonGroup, Slider, Text, type Theme, ThemeSelector } from '@/design-system';
import { useTexts, useTranslation } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { type EventLocationFilter, EventTemporalZone } from '../../events-slice';
import { labelMapping } from './filter-options';

type Region = EventLocationFilter['region'];

const { NEAR_ME, ALL_REGIONS } = EventTemporalZone;
const { CENTRAL, NORTH, NORTH_EAST, EAST, WEST } = EventAreaZone;
const regions: readonly Region[] = [NEAR_ME, ALL_REGIONS, CENTRAL, NORTH, NORTH_EAST, EAST, WEST];

interface LocationSectionProps {
  theme?: Theme;
  currentState: Region;
  onPress: (region: Region) => void;
  /** In kilometres. */
  distance?: number;
  onDrag: (distance: number) => void;
}

/** A slider for the distance from the user. It is enabled while "Near Me" is selected. */
function Distance({ theme, currentState, distance = 0, onDrag }: Omit<LocationSectionProps, 'onPress'>) {
  const isNearMe = currentState === NEAR_ME;
  const { Secondary, Disabled } = ThemeSelector.getThemeStyle(theme).TextColors;
  const label = useTranslation(EventsKeys.labelWithinLocation, { distance });
  return (
    <>
      <Text.Markup.H5
        theme={theme}
        headingWeight="regular"
        style={[styles.distance, { color: isNearMe ? Secondary : Disabled }]}
      >
        {label}
      </Text.Markup.H5>
      <Slider
        theme={theme}
        testID="distance"
        accessibilityLabel={label.replace(/<\/?b>/g, '')}
        values={[distance]}
        min={0.5}
        max={8}
        step={0.5}
        measurementType="kilometres"
        disabled={!isNearMe}
        onValuesChangeFinish={([value]) => value !== undefined && onDrag(value)}
        style={styles.slider}
      />
      <Text.H4 theme={theme} weight="bold" accessibilityRole="header" style={styles.region}>
        {useTranslation(EventsKeys.labelRegion)}
      </Text.H4>
    </>
  );
}

export function LocationSection({ onPress, ...distance }: LocationSectionProps) {
  const { theme, currentState } = distance;
  const text = useTexts();
  return (
    <FilterSection theme={theme} heading={EventsKeys.labelLocation}>
      <RadioButtonGroup
        theme={theme}
        testID="location"
        options={regions.map((key) => ({
          key,
          label: text(labelMapping[key]),
          subComponent: key === NEAR_ME ? <Distance {...distance} /> : null,
        }))}
        selectedKey={currentState}
        onSelect={(key) => {
          const region = regions.find((it) => it === key);
          if (region) onPress(region);
        }}
      />
    </FilterSection>
  );
}

const styles = StyleSheet.create({
  distance: { marginTop: 8, marginBottom: 16 },
  slider: { height: 24 },
  region: { marginTop: 32 },
});
