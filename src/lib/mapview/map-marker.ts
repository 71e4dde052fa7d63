/** Determines how a marker looks. */
export const LocationType = {
  DEFAULT: 'default',
  MULTIPLE: 'multiple',
  SELECTED: 'selected',
  MULTIPLE_SELECTED: 'multiple-selected',
  QUERY: 'query',
  USER: 'user',
  FOCUSED: 'focused',
  HEALTHCARE_INSTITUTION: 'healthcare-institution',
  CHILDCARE_CENTRE: 'childcare-centre',
  KINDERGARTEN: 'kindergarten',
  EARLY_INTERVENTION_CENTRE: 'early-intervention-centre',
  SPECIAL_EDUCATION_CENTRE: 'special-education-centre',
  ASSISTIVE_TECHNOLOGY_DEVICE_PROVIDER: 'assistive-technology-device-provider',
  PHARMACY: 'pharmacy',
  OPTICAL_SHOP: 'optical-shop',
  INSURANCE: 'insurance',
  HEALTHCARE_INSTITUTION_MULTI: 'healthcare-institution-multi',
  CHILDCARE_CENTRE_MULTI: 'childcare-centre-multi',
  KINDERGARTEN_MULTI: 'kindergarten-multi',
  EARLY_INTERVENTION_CENTRE_MULTI: 'early-intervention-centre-multi',
  SPECIAL_EDUCATION_CENTRE_MULTI: 'special-education-centre-multi',
  ASSISTIVE_TECHNOLOGY_DEVICE_PROVIDER_MULTI: 'assistive-technology-device-provider-multi',
  PHARMACY_MULTI: 'pharmacy-multi',
  OPTICAL_SHOP_MULTI: 'optical-shop-multi',
  INSURANCE_MULTI: 'insurance-multi',
} as const;
export type LocationType = (typeof LocationType)[keyof typeof LocationType];

export interface MapMarker {
  /** Usually the postal code of the place. */
  id: string;
  /** By default a plain marker. */
  type?: LocationType;
  coordinates: { lat: number; lng: number };
}
