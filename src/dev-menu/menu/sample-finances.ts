/** Made-up finances that the developer menu opens the finances page with. */
export const rvzBalances = { ma: 30_250.4, oa: 64_120.75, sa: 41_300, ra: 0, lastUpdated: new Date(2024, 0, 15) };
export const noRvzContributions: readonly never[] = [];
export const noaBasic = { amount: 58_000, yearofassessment: '2024' };
