export async function openStorePage(): Promise<void> {
  throw new Error('A browser has no app store');
}
