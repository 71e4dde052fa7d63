import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { withChoice } from '@/base/choices';
import { AlertBox, Checkbox, Text, type Theme, ThemeSelector } from '@/design-system';
import { Place } from '../../preschool-search/bookmarks/place';
import { formatAddress } from '../../preschool-search/display/search-display';
import { messageForEligibility } from './centre-choice';

interface CentreListProps {
  centreList: readonly CentreEligibilityApiDomain[];
  selectedCentreCodes: readonly string[];
  /** Called with all ticked centres, and the one that the user has just ticked or unticked. */
  handleCentreSelectionOnChange: (newCodes: string[], changedCode: string) => void;
  theme: Theme;
}

export const CentreList = (props: CentreListProps) => {
  const { centreList, selectedCentreCodes, handleCentreSelectionOnChange, theme } = props;
  return centreList.map(({ centreCode, centreName, centreAddress, eligibility }) => {
    const message = messageForEligibility(eligibility);
    return (
      <Fragment key={centreCode}>
        <CentreSelectionItem
          theme={theme}
          name={centreName}
          address={formatAddress(centreAddress)}
          message={message}
          disabled={message !== undefined}
          selected={selectedCentreCodes.includes(centreCode)}
          onPress={(isTicked) =>
            handleCentreSelectionOnChange(withChoice(selectedCentreCodes, centreCode, isTicked), centreCode)
          }
        />
        <Separator theme={theme} />
      </Fragment>
    );
  });
};

interface CentreSelectionItemProps {
  name: string | undefined;
  address: string;
  /** The reason why the centre can't be selected. */
  message?: string;
  disabled: boolean;
  selected: boolean;
  onPress: (isTicked: boolean) => void;
  theme: Theme;
}

/** A centre with a checkbox, or with the reason why it can't be selected. */
export function CentreSelectionItem(props: CentreSelectionItemProps) {
  const { name, address, message, disabled, selected, onPress, theme } = props;
  const place = name ? (
    <Place theme={theme} name={name} address={address} disabled={disabled} style={styles.place} />
  ) : null;
  if (disabled) {
    return (
      <View style={styles.item}>
        {place}
        <AlertBox theme={theme} type="warning" style={styles.message}>
          <Text.Body theme={theme}>{message}</Text.Body>
        </AlertBox>
      </View>
    );
  }
  return (
    <View style={[styles.item, styles.row]}>
      {place}
      <Checkbox
        theme={theme}
        identifier={name}
        accessibilityLabel={name}
        selected={selected}
        onSelect={(_, isTicked) => onPress(isTicked)}
      />
    </View>
  );
}

export const Separator = ({ theme }: { theme: Theme }) => (
  <View
    style={[styles.line, { backgroundColor: ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary.Border }]}
  />
);

const styles = StyleSheet.create({
  item: { paddingVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  place: { flexGrow: 1, flexShrink: 1, marginRight: 16 },
  message: { marginTop: 12 },
  line: { height: 1 },
});
