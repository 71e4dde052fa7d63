import { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import { FlatList, StyleSheet, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { titledModal } from '@/navigation/helpers/titled-modal';
import { CategoryLabel } from './category-label';
import { CategoryLegend } from './category-legend';

const { HC, CC, KN, EI, SE, AT, PH, OS, IN } = CraiServiceTypeCode;

/** Both kinds of kindergartens share a description. */
const DESCRIPTIONS: readonly { readonly serviceType: CraiServiceTypeCode; readonly description: string }[] = [
  {
    serviceType: HC,
    description: 'Hospitals, clinics and other healthcare institutions, licensed by the Ministry of Health (XQW).',
  },
  {
    serviceType: CC,
    description:
      'Childcare centres with full-day and half-day programmes for children aged 2 months to below 7 years old, licensed by Brindell Agency (JVOX).',
  },
  {
    serviceType: KN,
    description:
      'Kindergartens with half-day programmes for children aged 18 months to below 7 years old, licensed by JVOX or registered with Quorvell Committee (WZQ).',
  },
  {
    serviceType: EI,
    description:
      'Therapy and educational support services for children with developmental needs, registered with Thaldor Ministry (QVZ) or JVOX.',
  },
  {
    serviceType: SE,
    description:
      'Special education (SPED) schools for children with Special Educational Needs (SEN), registered with XJV or WZQ.',
  },
  {
    serviceType: AT,
    description:
      'Assistive technology device providers for children with disabilities, registered with Wendrick Council (KZWV), Farrowind Authority (JXZQ), or licensed by XQW.',
  },
  { serviceType: PH, description: 'Pharmacies registered with Solvanne Authority (QVK).' },
  { serviceType: OS, description: 'Optical shops registered with JXZQ.' },
  { serviceType: IN, description: 'Insurance companies that offer Aegivor Life or Quellary-approved plans.' },
];

export function CraiCategoriesDescriptionModal({ theme }: { theme?: Theme }) {
  const { ComponentColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Background: trackColor } = ComponentColors.Slider.Track.Primary;
  return (
    <FlatList
      data={DESCRIPTIONS}
      keyExtractor={({ serviceType }) => serviceType}
      style={{ backgroundColor: ViewColors.Page.Primary.Background }}
      contentContainerStyle={styles.list}
      ListHeaderComponent={<CategoryLegend theme={theme} style={[styles.legend, { backgroundColor: trackColor }]} />}
      renderItem={({ item: { serviceType, description } }) => (
        <View accessible style={[styles.row, { borderBottomColor: trackColor }]}>
          <CategoryLabel serviceType={serviceType} theme={theme} testID={`category-${serviceType}`} />
          <Text.Body theme={theme} style={styles.description}>
            {description}
          </Text.Body>
        </View>
      )}
    />
  );
}

/** Opens the descriptions in `basicModal`, always in the standard theme. */
export const categoryDescriptions = titledModal(
  'Category Descriptions',
  'craiCategoriesDescriptionModal',
  <CraiCategoriesDescriptionModal />,
);

const styles = StyleSheet.create({
  list: { paddingBottom: 40 },
  legend: { paddingHorizontal: 20, paddingTop: 11, paddingBottom: 8 },
  row: { paddingHorizontal: 20, paddingVertical: 24, borderBottomWidth: 1 },
  description: { marginTop: 8 },
});
