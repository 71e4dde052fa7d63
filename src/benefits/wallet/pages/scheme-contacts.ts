/** Whom to ask about wallets that are suspended. */
export const ADMINISTRATOR_PHONE = '6555 0155';

/** Who gives the food credits. */
export const FOOD_COMMUNITY = { name: 'Lantern Bay Community', email: 'granivo@lanternbay.example' } as const;
