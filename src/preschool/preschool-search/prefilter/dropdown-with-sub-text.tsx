import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { type CustomRowProps, type CustomSelectorProps, pressBySpace, Text, ThemeSelector } from '@/design-system';
import { COMBOBOX } from '@/platform/ui/roles';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import type { LevelDisplay } from '../display/search-display';

interface SelectorProps extends Partial<CustomSelectorProps> {
  selected?: LevelDisplay;
  placeholder: string;
}

/** The closed dropdown. It shows the selected level, with the age of the children below. */
export function DropdownBlockSelectorWithSubText({ selected, placeholder, onPress, focused, testID }: SelectorProps) {
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle();
  const { Border, Placeholder, Icon } = ComponentColors.Selector.Primary;
  return (
    <TouchableOpacity
      accessibilityRole={COMBOBOX}
      accessibilityLabel={placeholder}
      // Screen readers read the label in place of the texts inside, so they need the selected level as a value.
      aria-valuetext={selected && `${selected.title}, ${selected.years}`}
      aria-expanded={focused}
      testID={`${testID}Selector`}
      {...pressBySpace(onPress)}
      onPress={onPress}
      style={[styles.selector, { borderColor: Border }]}
    >
      <View style={styles.texts}>
        <Text.H4 testID="selectorTitle" style={!selected && { color: Placeholder }}>
          {selected?.title ?? placeholder}
        </Text.H4>
        {selected && <Text.H5 testID="selectorSubText">{selected.years}</Text.H5>}
      </View>
      <FontAwesome name="angle-down" style={[IconStyles.AppIcons.Base, { color: Icon }]} />
    </TouchableOpacity>
  );
}

/** An option of the dropdown: a level, with the age of the children below. */
export const DropdownListItemWithSubText = ({ value, onPress }: Partial<CustomRowProps<LevelDisplay>>) => (
  <>
    <TouchableOpacity
      accessibilityRole="button"
      testID={`prefilterLevelDropdownItem-${value?.title}`}
      onPress={onPress}
      style={styles.option}
    >
      <Text.H4>{value?.title}</Text.H4>
      <Text.H5>{value?.years}</Text.H5>
    </TouchableOpacity>
    <HairlineDivider />
  </>
);

const styles = StyleSheet.create({
  selector: {
    minHeight: 70,
    borderWidth: 1,
    borderRadius: 4,
    paddingHorizontal: 20,
    flexDirection: 'row',
    alignItems: 'center',
  },
  texts: { flex: 1, marginRight: 12 },
  option: { paddingVertical: 12, paddingHorizontal: 20 },
});
