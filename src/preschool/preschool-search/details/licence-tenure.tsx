import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text, type Theme } from '@/design-system';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { ResultDetailsLabels } from '../display/details-labels';
import { DetailsSection } from './details-section';
import { licenceTenureText } from './details-texts';

interface LicenceTenureSectionProps {
  theme?: Theme;
  licenceTenure: PreschoolDetailsDomain['licenceTenure'];
  toggleLicenceModal: () => void;
}

export function LicenceTenureSection({ theme, licenceTenure, toggleLicenceModal }: LicenceTenureSectionProps) {
  const text = licenceTenureText(licenceTenure);
  if (!text) return null;
  return (
    <DetailsSection
      theme={theme}
      title={ResultDetailsLabels.licence}
      testID="license-tenure-section"
      explain={toggleLicenceModal}
    >
      <Text.Body theme={theme} testID="license-tenure-message">
        {text}
      </Text.Body>
    </DetailsSection>
  );
}

interface LicenceTenureModalProps {
  isVisible?: boolean;
  toggleModal?: () => void;
  testID?: string;
}

export function LicenceTenureModal(props: LicenceTenureModalProps) {
  const { isVisible = true, toggleModal = () => {}, testID = '' } = props;
  const theme = useAppSelector(getTheme);
  return (
    <LoadingAwareCustomAlertModal
      theme={theme}
      testID={testID}
      animation="none"
      isVisible={isVisible}
      closeOptions={{ allowBackgroundClose: true, handleClose: toggleModal }}
      backHandler={toggleModal}
    >
      <View testID="customModal">
        <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
          Licence Tenure
        </Text.H4>
        <Text.Body theme={theme} style={styles.explanation}>
          {'Licence tenures range from 6 months to 24 months. For instance a 24-month licence indicates that a centre has commendably met the key licensing requirements, while a 6-month licence indicates that the centre has several areas for further improvement.\n\n' +
            'Under the KOLT Act, a new 36-month licence tenure will be introduced for centres that are of consistently good quality.'}
        </Text.Body>
        <Button theme={theme} title="OK" onPress={toggleModal} />
      </View>
    </LoadingAwareCustomAlertModal>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 8 },
  explanation: { marginBottom: 40 },
});
