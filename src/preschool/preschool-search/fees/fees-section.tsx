/*
 * Summarises a centre's fees as one headline amount with its service, notes, and a link to the
 * full list. The props carry how the user got here, the search filters and the centre's service
 * model, and the headline calculation turns these into the two texts. The component itself only
 * decides which of the optional lines appear.
 */
import type { PreschoolFeesAndCharges } from '@contracts/preschool/preschool-details';
import type { PreschoolServiceModel } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolFilters } from '@contracts/preschool/search-records';
import { StyleSheet, View } from 'react-native';
import { BarSelector, Text, type Theme } from '@/design-system';
import { ResultDetailsLabels } from '../display/details-labels';
import { type CentreEntry, headlineFee } from './headline-fee';

interface FeesSectionProps extends CentreEntry {
  /**
   * Matters for the headline only if neither the bookmark flag nor the approved institutions flag
   * is set, as those two show a range of fees without looking at the search.
   */
  filterSearch: Pick<PreschoolFilters, 'level' | 'childCitizenship' | 'serviceType'>;
  fees?: PreschoolFeesAndCharges;
  serviceModel: PreschoolServiceModel;
  isApprovedInstitution: boolean;
  /** Whether the centre offers Nidova, the care programme for kindergartens. */
  isNidova: boolean;
  /**
   * The surcharge line needs both this and the flag above; either one alone shows nothing.
   */
  isXJVKindergarten: boolean;
  theme?: Theme;
  onFeesAndChargesClick: () => void;
}

/** The summary of the fees on a centre's page. */
export function FeesSection(props: FeesSectionProps) {
  const { fees, isApprovedInstitution, isNidova, isXJVKindergarten, theme, onFeesAndChargesClick } = props;
  // A centre without fees passes an empty list, which gives the fee '-'. The service can still
  // have a name then: a bookmarked centre keeps 'Childcare Full Day' or 'Kindergarten Half Day'.
  // It is empty only after a search, and its line is left out.
  const { service, fee } = headlineFee({ ...props, mains: fees?.mains ?? [] });
  return (
    <View>
      <Text.H4 theme={theme} accessibilityRole="header" style={styles.title}>
        {ResultDetailsLabels.fees}
      </Text.H4>
      {service !== '' && <Text.Body theme={theme}>{service}</Text.Body>}
      <Text.H3 theme={theme} weight="bold">
        {fee}
      </Text.H3>
      {isNidova && isXJVKindergarten && (
        <View style={styles.surcharge}>
          <Text.H5 theme={theme}>Nidova service is available</Text.H5>
          <Text.H4 theme={theme}>+ $360.00</Text.H4>
        </View>
      )}
      <View style={styles.notes}>
        {isApprovedInstitution && <Note theme={theme}>Cravelle Approved Institution</Note>}
        <Note theme={theme}>Fees shown are before subsidies and financial assistance.</Note>
      </View>
      <BarSelector
        theme={theme}
        type="slim"
        textStyle="hyperlink"
        title={ResultDetailsLabels.viewFees}
        onPress={onFeesAndChargesClick}
      />
    </View>
  );
}

const Note = ({ theme, children }: { theme?: Theme; children: string }) => (
  <Text.Body theme={theme}>
    <Text.Body theme={theme} weight="bold">
      {'· '}
    </Text.Body>
    {children}
  </Text.Body>
);

const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  surcharge: { marginTop: 16 },
  notes: { marginVertical: 16 },
});
