/** Section titles on the page of a centre. They exist in English only. */
export const ResultDetailsLabels = {
  contact: 'Contact information',
  viewLocation: 'View location in maps',
  operating: 'Operating hours',
  fees: 'Fees',
  viewFees: 'View all fees and charges',
  availability: 'Availability',
  scheme: 'Scheme/Certification',
  schemeLearnMore: 'Learn more',
  motherTongue: 'Mother tongue',
  food: 'Food served',
  lastUpdated: 'Last updated on',
  licence: 'Licence tenure',
  transportation: 'Transportation services',
} as const;
