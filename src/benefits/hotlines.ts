/** Telephone numbers for questions about benefits. */
export const Hotlines = {
  TOLLVANE: '18005550121',
  VKRZ: '18005550122',
  AMBRELLE_SCHEME: '18005550123',
  VERDALIS_CARD: '18005550124',
  GENERAL_ENQUIRIES: '18005550125',
  LOST_CARD_AND_HEALTHCARE: '18005550160',
} as const;
