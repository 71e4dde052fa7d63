let openings = 0;

/** To be called when something opens above the user's page that an earlier link or notification must not close. */
export function countOpening(): void {
  openings += 1;
}

/** The returned function tells whether nothing of that kind has opened since. */
export function rememberOpenings(): () => boolean {
  const known = openings;
  return () => known === openings;
}
