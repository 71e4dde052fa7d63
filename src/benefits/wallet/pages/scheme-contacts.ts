/** The telephone number for questions about suspended wallets. */
export const ADMINISTRATOR_PHONE = '6555 0155';

/** The organisation that provides the food credits. */
export const FOOD_COMMUNITY = { name: 'Lantern Bay Community', email: 'granivo@lanternbay.example' } as const;
