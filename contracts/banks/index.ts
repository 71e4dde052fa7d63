import { type EnumValue, enumOf } from '../core/enumerations';

/** These banks are invented. The real list comes from the service that pays the money out. */
export const Bank = enumOf({
  ESTAVIA_HARBOUR_BANK: '8101',
  LANTERN_SAVINGS_BANK: '8114',
  ORCHARD_AND_MILL_BANK: '8127',
  SEVEN_BRIDGES_BANK: '8133',
  TIDEWATER_BANK: '8146',
  WHITE_LOOM_BANK: '8159',
});
export type Bank = EnumValue<typeof Bank>;

/** Banks that offer savings accounts for children. */
export const BwqBanks: readonly Bank[] = [Bank.ESTAVIA_HARBOUR_BANK, Bank.LANTERN_SAVINGS_BANK, Bank.TIDEWATER_BANK];

export const Banks_BranchCodesToAutoPopulate: readonly Bank[] = [Bank.LANTERN_SAVINGS_BANK, Bank.SEVEN_BRIDGES_BANK];
