/** Phone numbers in the messages of the code tables. */
export const Hotlines = {
  seniorPackages: '1800 555 0126',
  addressUpdate: '1800 555 0173',
} as const;
