/**
 * The ids of the wallets that haven't been loaded since their last payment. A payment whose answer was lost doesn't
 * count: after a change of the balance, its repetition would be a new payment.
 */
export const outdatedWallets = new Set<string>();
