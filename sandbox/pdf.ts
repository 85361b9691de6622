/** A line of text: its size in points, and whether it is bold. */
export interface PdfLine {
  text: string;
  size?: number;
  bold?: boolean;
}

/** The built-in fonts of a PDF have Latin letters only. */
const written = (text: string) => text.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, '\\$&');

/** A PDF of one page, A4, with one text below the other: an invoice, a shipping label. */
export function pdf(lines: PdfLine[]): Buffer {
  let top = 780;
  const texts = lines.map(({ text, size = 12, bold }) => {
    top -= size * 1.8;
    return `BT /${bold ? 'B' : 'R'} ${size} Tf 60 ${top.toFixed(1)} Td (${written(text)}) Tj ET`;
  });
  const page = texts.join('\n');
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} >>`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /R 5 0 R /B 6 0 R >> >> >>',
    `<< /Length ${page.length} >>\nstream\n${page}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`;
  const end = `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}
