// Dates are relative to today, so that the invented data never gets old.

const day = 24 * 60 * 60 * 1000;
const inCountry = (time: number) => new Date(time + 8 * 60 * 60 * 1000).toISOString().slice(0, 10);

/** "YYYY-MM-DD" in the country's time zone. */
export const daysFromToday = (days: number) => inCountry(Date.now() + days * day);

export function yearsAgo(years: number, lessDays = 0) {
  const date = new Date(Date.now() - lessDays * day);
  date.setUTCFullYear(date.getUTCFullYear() - years);
  return inCountry(date.getTime());
}
