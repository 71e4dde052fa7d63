export async function setString(text: string): Promise<void> {
  // Pages without TLS have no `navigator.clipboard`. The older way copies from a selected field.
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  const field = document.createElement('textarea');
  field.value = text;
  field.style.position = 'fixed';
  field.style.opacity = '0';
  document.body.append(field);
  field.select();
  document.execCommand('copy');
  field.remove();
}
