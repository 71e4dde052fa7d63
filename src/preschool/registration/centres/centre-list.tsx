import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertBox, Checkbox, Text, type Theme, ThemeSelector } from '@/design-system';
import { Place } from '../../preschool-search/bookmarks/place';
import { formatAddress } from '../../preschool-search/display/search-display';
import { messageForEligibility } from './centre-choice';

interface CentreListProps {
  centreList: readonly CentreEligibilityApiDomain[];
  selectedCentreCodes: readonly string[];
  onTick: (centreCode: string, isTicked: boolean) => void;
  theme: Theme;
}

export const CentreList = ({ centreList, selectedCentreCodes, onTick, theme }: CentreListProps) =>
  centreList.map((centre) => (
    <Fragment key={centre.centreCode}>
      <CentreSelectionItem
        theme={theme}
        centre={centre}
        selected={selectedCentreCodes.includes(centre.centreCode)}
        onTick={onTick}
      />
      <Separator theme={theme} />
    </Fragment>
  ));

interface CentreSelectionItemProps extends Pick<CentreListProps, 'onTick' | 'theme'> {
  centre: CentreEligibilityApiDomain;
  selected: boolean;
}

/** A centre with a checkbox, or with the reason why it can't be selected. */
function CentreSelectionItem({ centre, selected, onTick, theme }: CentreSelectionItemProps) {
  const { centreCode, centreName, centreAddress, eligibility } = centre;
  const message = messageForEligibility(eligibility);
  const disabled = message !== undefined;
  const place = centreName ? (
    <Place
      theme={theme}
      name={centreName}
      address={formatAddress(centreAddress)}
      disabled={disabled}
      style={styles.place}
    />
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
        identifier={centreCode}
        accessibilityLabel={centreName}
        selected={selected}
        onSelect={onTick}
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
