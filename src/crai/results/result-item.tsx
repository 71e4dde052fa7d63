/*
 * Draws one institution with its category, distance, name and address, followed by the contacts
 * and the button that its record allows. It keeps no state and reads no store: the parent passes
 * in the record, the theme and the handler for the details. The list of results and the list below
 * the map both use it.
 */
import { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import type { CraiApiDomain } from '@contracts/crai/crai-records';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text, type Theme, ThemeSelector } from '@/design-system';
import { CategoryLabel } from '../category-label';
import { formatAddress, hasContactNumber } from '../crai-display';
import { ContactItem, ContactType } from './contact-item';
import { distanceText } from './result-texts';

/** Opens the details of a preschool, on a page of the preschool search. */
export type SelectPreschool = (
  institutionCode: string,
  distance: string | undefined,
  isEnteredFromCRAI: boolean,
  isKinderGarten: boolean,
) => void;

interface ResultItemProps {
  approvedInstitution: CraiApiDomain;
  theme?: Theme;
  /**
   * Should stay the same function between renders, otherwise `memo` can't skip any.
   * `usePreschoolDetails` ensures this with `useCallback`.
   */
  selectPreschool: SelectPreschool;
}

/** An institution in the results. Only its contacts and its button are clickable. */
export const ResultItem = memo(function ResultItem({ approvedInstitution, theme, selectPreschool }: ResultItemProps) {
  const { institutionCode, institutionName, institutionAddress } = approvedInstitution;
  const { phoneNumber, email, serviceTypeCode, isPreschool } = approvedInstitution;
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  // Used twice: as the second label of the category and as an argument of `selectPreschool`, so
  // the details receive the same text as the item shows.
  const distance = distanceText(approvedInstitution);
  // Each optional part depends on its own field. `!!email` matters because `'' && …` yields the
  // string itself, and React Native wants strings inside a `Text`. The button passes `true` for
  // `isEnteredFromCRAI`, and reports a kindergarten only for the category `KN`.
  return (
    <View testID={`crai-${institutionCode}`} style={[styles.item, { borderColor: ViewColors.Page.Primary.Border }]}>
      <CategoryLabel theme={theme} type="small" serviceType={serviceTypeCode} secondaryLabel={distance} />
      <Text.H4 theme={theme}>{institutionName?.toUpperCase()}</Text.H4>
      <Text.Body theme={theme} style={{ color: TextColors.Secondary }}>
        {formatAddress(institutionAddress ?? '')}
      </Text.Body>
      {hasContactNumber(phoneNumber) && (
        <ContactItem theme={theme} type={ContactType.CALL} information={[phoneNumber]} />
      )}
      {!!email && <ContactItem theme={theme} type={ContactType.EMAIL} information={[email]} subjectText="" />}
      {isPreschool && (
        <Button
          theme={theme}
          size="small"
          design="light"
          title="View more details"
          onPress={() => selectPreschool(institutionCode, distance, true, serviceTypeCode === CraiServiceTypeCode.KN)}
          style={styles.details}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  item: { gap: 8, paddingVertical: 16, borderBottomWidth: StyleSheet.hairlineWidth },
  details: { alignSelf: 'center', width: 200, marginTop: 8 },
});
