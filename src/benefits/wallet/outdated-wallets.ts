/**
 * The ids of the wallets that haven't been loaded since their last payment. A payment whose answer was lost doesn't
 * count, since it may not have been made.
 */
export const outdatedWallets = new Set<string>();
