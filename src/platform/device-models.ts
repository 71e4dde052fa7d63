/** The list separates models by commas; case doesn't matter, but a model must be named in full. */
export const isModelListed = (model: string | null, modelList: string): boolean =>
  !!model && modelList.split(',').some((listed) => listed.trim().toLowerCase() === model.trim().toLowerCase());

/** What an iPhone has at the top of its screen, from a model such as "iPhone15,2"; other devices count as "button". */
export function iPhoneShape(model: unknown): 'button' | 'notch' | 'island' {
  const [, major, minor] = (/^iPhone(\d+),(\d+)$/.exec(String(model)) ?? []).map(Number);
  if (!major || !minor || major < 10) return 'button';
  // Generation 10 had both kinds; later ones with a button are the small models.
  if (major === 10) return minor === 3 || minor === 6 ? 'notch' : 'button';
  if (['12,8', '14,6'].includes(`${major},${minor}`)) return 'button';
  return major >= 15 && `${major},${minor}` !== '17,5' ? 'island' : 'notch';
}
