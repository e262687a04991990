/** Characters that the PDF's own character set keeps elsewhere than Latin-1 does. */
const winAnsi: Record<string, string> = { '€': '\x80', '’': '\x92', œ: '\x9c', '–': '\x96' };

const linesOnPage = 54;

const literal = (text: string) =>
  `(${text.replace(/[€’œ–]/g, (found) => winAnsi[found]).replace(/[\\()]/g, '\\$&')})`;

const pageText = (title: string, lines: string[]) =>
  [
    'BT 13 TL',
    `/Title 16 Tf 40 790 Td ${literal(title)} Tj`,
    '/Text 8.5 Tf 0 -15 Td',
    ...lines.map((line) => `T* ${literal(line)} Tj`),
    'ET',
  ].join('\n');

/** A real PDF, in Base64 as the back office sends it: a title, then lines of up to 100 characters of equal width. */
export function pdf(title: string, lines: string[]): string {
  const pages: string[][] = [];
  for (let from = 0; from === 0 || from < lines.length; from += linesOnPage) {
    pages.push(lines.slice(from, from + linesOnPage));
  }

  // Objects 1 to 4 are fixed; each page takes two more, itself and its text.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, i) => `${5 + 2 * i} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica-Bold /Encoding /WinAnsiEncoding >>',
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, i) => {
      const text = pageText(title, page);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${6 + 2 * i} 0 R ` +
          '/Resources << /Font << /Title 3 0 R /Text 4 0 R >> >> >>',
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ];
    }),
  ];

  let file = '%PDF-1.4\n';
  const offsets = objects.map((content, i) => {
    const offset = file.length;
    file += `${i + 1} 0 obj\n${content}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const end = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF\n`;
  return Buffer.from(file, 'latin1').toString('base64');
}
