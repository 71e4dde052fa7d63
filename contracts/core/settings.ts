/** Values that depend on the country. */
export const CountrySettings = {
  /** UTC+08:00 all year round: the sign in "Etc" names is inverted. */
  timeZone: 'Etc/GMT-8',
  /** Must have two digits, because the rules for phone numbers rely on it. */
  callingCode: '68',
  /** Shown before the six digits of a postal code. */
  postalPrefix: 'E',
} as const;
