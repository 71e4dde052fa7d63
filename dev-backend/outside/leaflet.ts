const aboutBabies = [
  'Register the birth within 42 days.',
  'Ask your clinic for the first check-up.',
  'The family grant is paid in the month after.',
];

/**
 * Creates a PDF with one page of plain text. The text must not contain brackets. The table at the end of the document
 * lists the position of each object in bytes.
 */
export function leaflet(title = 'A new baby in Estavia', paragraphs: readonly string[] = aboutBabies): string {
  const lines = [
    [24, title],
    ...paragraphs.map((paragraph) => [13, paragraph]),
    [11, 'Ministry of Families, Republic of Estavia'],
  ];
  const text = lines
    .map(([size, line], index) => `BT /F1 ${size} Tf 48 ${720 - index * 40} Td (${line}) Tj ET`)
    .join('\n');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let document = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const start = document.length;
  const count = objects.length + 1;
  const trailer = `trailer << /Size ${count} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`;
  return `${document}xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}${trailer}`;
}
