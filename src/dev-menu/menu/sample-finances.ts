/** Invented data with which the developer menu opens the finances page. */
export const rvzBalances = {
  ma: 11_470.71,
  oa: 1581.48,
  sa: 21_967.09,
  ra: 1337.42,
  lastUpdated: new Date(2016, 11, 1),
};
export const noRvzContributions: readonly never[] = [];
export const noaBasic = { amount: 1001.1, yearofassessment: '2020' };
