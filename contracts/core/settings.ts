/** The values that belong to the country and not to the code. */
export const CountrySettings = {
  /** UTC+08:00 all year, in every year. */
  timeZone: 'Etc/GMT-8',
  /** Two digits. */
  callingCode: '68',
  /** Stands before the six digits of a postal code. */
  postalPrefix: 'E',
} as const;
