import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { StatusPill, StatusType, Text, type Theme, ThemeSelector } from '@/design-system';
import { touchArea } from '@/platform/ui/touch-area';
import type { UserChild } from '@/profile/person-data/recordia-person';
import { ChildInfo } from './child-info';

interface SwitchChildModalProps {
  childrenList: readonly UserChild[];
  selectedChildBirthCert: string;
  onSwitch: (child: UserChild) => void;
  closeModal: () => void;
  theme?: Theme;
}

/** Lets the user select one of their children. */
export function SwitchChildModal(props: SwitchChildModalProps) {
  const { childrenList, selectedChildBirthCert, onSwitch, closeModal, theme } = props;
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  return (
    <>
      <TouchableOpacity
        accessible
        accessibilityRole="button"
        accessibilityLabel="Close"
        testID="modal-close-btn"
        {...touchArea(8)}
        onPress={closeModal}
        style={styles.close}
      >
        <MaterialIcons name="close" style={[IconStyles.ModalIcons, { color: ComponentColors.ModalBox.Icon }]} />
      </TouchableOpacity>
      <Text.H3 {...testPropsWithTestIdByOS('modal-title')} accessibilityRole="header" theme={theme}>
        Continue with
      </Text.H3>
      <ScrollView style={styles.list} contentContainerStyle={styles.boxes} bounces={false}>
        {childrenList.map((child, index) => (
          <ChildSelectionBox
            key={child.birthCertNo}
            child={child}
            index={index}
            isSelected={child.birthCertNo === selectedChildBirthCert}
            onSwitch={onSwitch}
            theme={theme}
          />
        ))}
      </ScrollView>
    </>
  );
}

interface ChildSelectionBoxProps {
  child: UserChild;
  isSelected: boolean;
  onSwitch: (child: UserChild) => void;
  index: number;
  theme?: Theme;
}

export function ChildSelectionBox({ child, isSelected, onSwitch, index, theme }: ChildSelectionBoxProps) {
  const { ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Background: backgroundColor, Border: borderColor } = ViewColors.Section.Tertiary;
  if (isSelected) {
    return (
      <View
        {...testPropsWithTestIdByOS(`modal-child-${index}-selected`)}
        style={[styles.box, { backgroundColor, borderColor: backgroundColor }]}
      >
        <SelectedIndicator theme={theme} />
        <ChildInfo child={child} index={index} theme={theme} />
      </View>
    );
  }
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...testPropsWithTestIdByOS(index ? `modal-child-${index}` : 'modal-child')}
      onPress={() => onSwitch(child)}
      style={[styles.box, { borderColor }]}
    >
      <ChildInfo child={child} index={index} theme={theme} />
    </TouchableOpacity>
  );
}

export const SelectedIndicator = ({ text = 'Selected', theme }: { text?: string; theme?: Theme }) => {
  const { Text: color } = ThemeSelector.getThemeStyle(theme).ComponentColors.AlertBox.Success;
  return (
    <StatusPill statusType={StatusType.SUCCESS} theme={theme} testID="selectedIndicator" style={styles.pill}>
      <MaterialIcons name="check" size={16} color={color} />
      <Text.H5 theme={theme} style={{ color }}>
        {text}
      </Text.H5>
    </StatusPill>
  );
};

const styles = StyleSheet.create({
  close: { position: 'absolute', top: 0, right: 0, zIndex: 1, padding: 10 },
  // Only the list scrolls, so that the title and the close button stay visible.
  list: { flexGrow: 0, flexShrink: 1, marginTop: 20 },
  boxes: { gap: 12 },
  box: { borderWidth: 1, borderRadius: 8, padding: 16 },
  pill: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, marginBottom: 8 },
});
