import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import logoAnchorOperator from '@/assets/preschool/logo-anchor-operator.png';
import logoPartnerOperator from '@/assets/preschool/logo-partner-operator.png';
import logoQuirell from '@/assets/preschool/logo-quirell.png';
import type { ScreenNavigation } from '@/base/route-params';
import { Scrollview, Text, type Theme, ThemeSelector } from '@/design-system';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { ResultDetailsLabels } from '../display/details-labels';
import { DetailsSection } from './details-section';

type Certification = NonNullable<PreschoolDetailsDomain['certification']>;

interface Scheme {
  isHeld: (certification: Certification) => boolean | undefined;
  logo: ImageSourcePropType;
  /** The logo needs more width than the others. */
  isWide?: boolean;
  label: string;
  badgeTestID: string;
  name: string;
  /** The rest of a sentence that begins with "The" and the name. */
  description: string;
  descriptionTestID: string;
}

const operatorSchemes: readonly Scheme[] = [
  {
    isHeld: ({ isAnchorOperator }) => isAnchorOperator,
    logo: logoAnchorOperator,
    label: 'Anchor Operator',
    badgeTestID: 'anchor-operator-section',
    name: 'Anchor Operator (AOP)',
    description:
      'scheme supports selected large scale operators to increase access to good quality and affordable preschool, and develop their early childhood professionals.\n\n' +
      'There will be a monthly fee cap of $720, $1,275 and $160 (excluding GST) for full-day child care, full-day infant care and kindergarten respectively.',
    descriptionTestID: 'anchorOperator',
  },
  {
    isHeld: ({ isPartnerOperator }) => isPartnerOperator,
    logo: logoPartnerOperator,
    label: 'Partner Operator',
    badgeTestID: 'partner-operator-section',
    name: 'Partner Operator (POP)',
    description:
      'scheme supports mid-sized and smaller child care operators to keep fees affordable, raise quality of their programmes, and develop their early childhood professionals.\n\n' +
      'There will be a monthly fee cap of $800 and $1,400 (excluding GST) for full-day child care and infant care respectively.',
    descriptionTestID: 'partnerOperator',
  },
];

const accreditation: Scheme = {
  isHeld: ({ isQuirellCertified }) => isQuirellCertified,
  logo: logoQuirell,
  isWide: true,
  label: 'QUIRELL-Certified',
  badgeTestID: 'quirell-certified-section',
  name: 'Estavia Preschool Accreditation Framework (QUIRELL)',
  description:
    'is a voluntary quality assurance framework introduced to raise the quality of preschools in Estavia.\n\n' +
    'Preschools with continued efforts in providing quality preschool education can undergo a rigorous assessment conducted by JVOX to attain a QUIRELL certification. With a QUIRELL certification, parents can have greater assurance of the quality of the preschool that they enrol their child in.',
  descriptionTestID: 'quirellCertification',
};

interface CertificationProps {
  theme?: Theme;
  certification: PreschoolDetailsDomain['certification'];
}

/** The logos of the schemes that the centre takes part in. Renders nothing if there are none. */
export function CertificationSection(props: CertificationProps & { onOpenSchemeCertModal: () => void }) {
  const { theme, certification, onOpenSchemeCertModal } = props;
  const schemes = [...operatorSchemes, accreditation].filter(({ isHeld }) => isHeld(certification ?? {}));
  if (schemes.length === 0) return null;
  return (
    <DetailsSection
      theme={theme}
      testID="certificates-section"
      title={ResultDetailsLabels.scheme}
      link={
        <Text.Hyperlink theme={theme} onPress={onOpenSchemeCertModal}>
          {ResultDetailsLabels.schemeLearnMore}
        </Text.Hyperlink>
      }
    >
      <View style={styles.badges}>
        {schemes.map(({ label, logo, isWide, badgeTestID }) => (
          <View key={label} testID={badgeTestID} style={styles.badge}>
            <Image source={logo} accessible={false} style={isWide ? styles.wideLogo : styles.logo} />
            <Text.Body theme={theme} weight="semi-bold" style={styles.label}>
              {label}
            </Text.Body>
          </View>
        ))}
      </View>
    </DetailsSection>
  );
}

export const openSchemeCertModal = (navigation: ScreenNavigation, { theme, certification }: CertificationProps) =>
  navigation.navigate(
    'basicModal',
    titledModal(ResultDetailsLabels.scheme, 'psSchemeCertModal', <SchemeCertModal theme={theme} {...certification} />),
  );

/** Explains the schemes that the centre takes part in. */
export function SchemeCertModal({ theme, ...held }: Certification & { theme?: Theme }) {
  const operators = operatorSchemes.filter(({ isHeld }) => isHeld(held));
  const isAccredited = accreditation.isHeld(held);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Section.Primary;
  return (
    <Scrollview theme={theme} contentContainerStyle={styles.explanation}>
      {operators.map((scheme) => (
        <Description key={scheme.name} theme={theme} scheme={scheme} />
      ))}
      {operators.length > 0 && isAccredited && <View style={[styles.separator, { backgroundColor: Border }]} />}
      {isAccredited && <Description theme={theme} scheme={accreditation} />}
    </Scrollview>
  );
}

const Description = ({ theme, scheme }: { theme?: Theme; scheme: Scheme }) => (
  <View testID={scheme.descriptionTestID} style={styles.description}>
    <Image
      source={scheme.logo}
      accessible={false}
      resizeMode="contain"
      style={scheme.isWide ? styles.wideLogoOfDescription : styles.logoOfDescription}
    />
    <Text.Body theme={theme}>
      {'The '}
      <Text.Body theme={theme} weight="semi-bold">
        {`${scheme.name} `}
      </Text.Body>
      {scheme.description}
    </Text.Body>
  </View>
);

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', justifyContent: 'space-around' },
  badge: { flexShrink: 1, alignItems: 'center' },
  label: { marginTop: 8, textAlign: 'center' },
  logo: { width: 64, height: 64 },
  wideLogo: { width: 87, height: 64 },
  explanation: { paddingTop: 0 },
  description: { paddingVertical: 24 },
  logoOfDescription: { width: 64, height: 64, marginBottom: 16 },
  wideLogoOfDescription: { width: 87, height: 56, marginTop: 8, marginHorizontal: 8, marginBottom: 24 },
  separator: { height: 1 },
});
