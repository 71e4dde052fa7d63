/** `modelList` contains full model names, separated by commas. Case doesn't matter. */
export const isModelListed = (model: string | null, modelList: string): boolean =>
  !!model && modelList.split(',').some((listed) => listed.trim().toLowerCase() === model.trim().toLowerCase());

/** The shape of an iPhone such as "iPhone15,2": home button, notch or Dynamic Island. Other devices are "button". */
export function iPhoneShape(model: unknown): 'button' | 'notch' | 'island' {
  const [, major, minor] = (/^iPhone(\d+),(\d+)$/.exec(String(model)) ?? []).map(Number);
  if (!major || !minor || major < 10) return 'button';
  // Generation 10 has models of both kinds. Of the later ones, only the small models have a button.
  if (major === 10) return minor === 3 || minor === 6 ? 'notch' : 'button';
  if (['12,8', '14,6'].includes(`${major},${minor}`)) return 'button';
  return major >= 15 && `${major},${minor}` !== '17,5' ? 'island' : 'notch';
}
