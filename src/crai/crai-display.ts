import { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import type { ImageSourcePropType } from 'react-native';
import labelAssistiveTechnology from '@/assets/crai/category-widget-icons/label-assistive-technology.png';
import labelChildcare from '@/assets/crai/category-widget-icons/label-childcare.png';
import labelEarlyInterventionCentre from '@/assets/crai/category-widget-icons/label-early-intervention-centre.png';
import labelHealthcare from '@/assets/crai/category-widget-icons/label-healthcare.png';
import labelInsurance from '@/assets/crai/category-widget-icons/label-insurance.png';
import labelKindergarten from '@/assets/crai/category-widget-icons/label-kindergarten.png';
import labelOptical from '@/assets/crai/category-widget-icons/label-optical.png';
import labelPharmacy from '@/assets/crai/category-widget-icons/label-pharmacy.png';
import labelSpecialEducationSchool from '@/assets/crai/category-widget-icons/label-special-education-school.png';
import AssistiveTechnology from '@/assets/crai/selector/assistive-technology.png';
import Childcare from '@/assets/crai/selector/childcare.png';
import EarlyInterventionCentre from '@/assets/crai/selector/early-intervention-centre.png';
import HealthcareInstitution from '@/assets/crai/selector/healthcare-institution.png';
import InsuranceCompany from '@/assets/crai/selector/insurance-company.png';
import Kindergarten from '@/assets/crai/selector/kindergarten.png';
import OpticalShop from '@/assets/crai/selector/optical-shop.png';
import Pharmacy from '@/assets/crai/selector/pharmacy.png';
import SpecialEducationSchool from '@/assets/crai/selector/special-education-school.png';

export { hasContactNumber } from '@/shared/widgets/phone-number';

// All texts of the institution search are in English only.

/** The number of results, or of suggested names, per page. */
export const PAGE_SIZE = 20;

const { AT, CC, EI, HC, IN, KN, KP, OS, PH, SE } = CraiServiceTypeCode;

/** The title and icon of each category in the results. */
export const CategoryTypeDisplay: Readonly<
  Record<CraiServiceTypeCode, { readonly title: string; readonly icon: ImageSourcePropType }>
> = {
  [AT]: { title: 'Assistive Technology Device Provider', icon: labelAssistiveTechnology },
  [CC]: { title: 'Childcare Centre', icon: labelChildcare },
  [EI]: { title: 'Early Intervention Programme', icon: labelEarlyInterventionCentre },
  [HC]: { title: 'Healthcare Institution', icon: labelHealthcare },
  [IN]: { title: 'Insurance Company', icon: labelInsurance },
  [KN]: { title: 'Kindergarten', icon: labelKindergarten },
  [KP]: { title: 'Kindergarten', icon: labelKindergarten },
  [OS]: { title: 'Optical Shop', icon: labelOptical },
  [PH]: { title: 'Pharmacy', icon: labelPharmacy },
  [SE]: { title: 'Special Education School', icon: labelSpecialEducationSchool },
};

interface CategoryOption {
  readonly key: CraiServiceTypeCode;
  readonly displayProps: { readonly label: string; readonly icon: ImageSourcePropType };
}

/** The categories that users can choose from, in display order. */
export const CategorySelectorDisplay: readonly CategoryOption[] = [
  { key: HC, displayProps: { label: 'Healthcare Institution', icon: HealthcareInstitution } },
  { key: CC, displayProps: { label: 'Childcare Centre', icon: Childcare } },
  { key: KP, displayProps: { label: 'WZQ Kindergarten', icon: Kindergarten } },
  { key: KN, displayProps: { label: 'Kindergarten', icon: Kindergarten } },
  { key: EI, displayProps: { label: 'Early Intervention\nProgramme', icon: EarlyInterventionCentre } },
  { key: SE, displayProps: { label: 'Special Education School', icon: SpecialEducationSchool } },
  { key: AT, displayProps: { label: 'Assistive Technology\nDevice Provider', icon: AssistiveTechnology } },
  { key: PH, displayProps: { label: 'Pharmacy', icon: Pharmacy } },
  { key: OS, displayProps: { label: 'Optical Shop', icon: OpticalShop } },
  { key: IN, displayProps: { label: 'Insurance Company', icon: InsuranceCompany } },
];

/** Removes the postal code 000000, which stands for a missing one. */
export const formatAddress = (address: string): string => address.replace(', 000000', '').toUpperCase();
