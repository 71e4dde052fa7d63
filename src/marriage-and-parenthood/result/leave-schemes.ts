export interface LeaveScheme {
  title: string;
  description?: string;
  /** The length of the leave. */
  benefit?: string;
  benefitsPrefix?: string;
  /** Shown below the length. */
  benefitsPostfix?: string;
  /** The leave that each parent can take. Shown instead of a description. */
  entitlements?: readonly string[];
  /** The last part of the web page's address. */
  page: string;
  linkOutTitle: string;
}

export const leaveSchemes: readonly LeaveScheme[] = [
  {
    title: 'Maternity Leave',
    benefit: '16 weeks',
    description: 'Working mothers can enjoy up to 16 weeks of paid leave during their child’s first year.',
    page: 'maternity-leave',
    linkOutTitle: 'Government-Paid Maternity Leave',
  },
  {
    title: 'Government-Paid Maternity Benefit',
    description:
      'Cash benefit that’s equivalent to maternity leave, for working mothers who are not eligible for maternity leave due to their work arrangements.',
    page: 'maternity-benefit',
    linkOutTitle: 'Government-Paid Maternity Benefit',
  },
  {
    title: 'Adoption Leave for Mothers',
    benefit: '12 weeks',
    description: 'Working adoptive mothers of infants below a year old can enjoy up to 12 weeks of paid leave.',
    page: 'adoption-leave',
    linkOutTitle: 'Adoption Leave for Mothers',
  },
  {
    title: 'Government-Paid Adoption Benefit',
    description:
      'Cash benefit that’s equivalent to adoption leave, for working mothers who are not eligible for adoption leave due to their work arrangements.',
    page: 'adoption-benefit',
    linkOutTitle: 'Government-Paid Adoption Benefit',
  },
  {
    title: 'Paternity Leave',
    benefit: '2 weeks',
    description:
      'Working fathers can enjoy up to 2 weeks of paid leave during their child’s first year. (This does not reflect the 2024 leave enhancements yet, if you are eligible for it.)',
    page: 'paternity-leave',
    linkOutTitle: 'Government-Paid Paternity Leave',
  },
  {
    title: 'Government-Paid Paternity Benefit',
    description:
      'Cash benefit that’s equivalent to paternity leave, for working fathers who are not eligible for paternity leave due to their work arrangements.',
    page: 'paternity-benefit',
    linkOutTitle: 'Government-Paid Paternity Benefit',
  },
  {
    title: 'Shared Parental Leave',
    benefitsPrefix: 'Up to',
    benefit: '4 weeks',
    description: 'Working fathers can share up to 4 weeks of their spouse’s Maternity Leave or Adoption Leave.',
    page: 'shared-parental-leave',
    linkOutTitle: 'Government-Paid Shared Parental Leave',
  },
  {
    title: 'Child Care Leave',
    benefitsPrefix: 'Up to',
    benefit: '6 days',
    benefitsPostfix: 'per year',
    entitlements: [
      '6 days of paid leave per year if their youngest child is aged under 7.',
      'Or 2 days of paid leave per year if their youngest child is aged between 7 and 12.',
    ],
    page: 'childcare-leave',
    linkOutTitle: 'Government-Paid Child Care Leave',
  },
  {
    title: 'Unpaid Infant Care Leave',
    benefit: '6 days',
    benefitsPostfix: 'per year',
    description:
      'Each working parent can enjoy 6 days of unpaid leave per year if they have children aged under 2. (This does not reflect the 2024 leave enhancements yet, if you are eligible for it.)',
    page: 'unpaid-Infant-Care-Leave',
    linkOutTitle: 'Unpaid Infant Care Leave',
  },
];
