/**
 * Breaks a long name into two lines, after a space if possible. The second line isn't broken again, however long it is.
 */
export function generateNameStringWithWrapping(name: string | null | undefined, lineLength = 31): string {
  if (!name || name.length <= lineLength) return name ?? '';
  const firstLine = new RegExp(`^.{1,${lineLength}}\\s|^.{${lineLength}}`, 's');
  return name.replace(firstLine, '$&\n');
}
