/**
 * Breaks a long name once, after a space where there is one. What follows has to fit on the second line, however long it
 * is.
 */
export function generateNameStringWithWrapping(name: string | null | undefined, lineLength = 31): string {
  if (!name || name.length <= lineLength) return name ?? '';
  const firstLine = new RegExp(`^.{1,${lineLength}}\\s|^.{${lineLength}}`, 's');
  return name.replace(firstLine, '$&\n');
}
