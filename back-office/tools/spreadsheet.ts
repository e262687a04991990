import type { FastifyReply } from 'fastify';

const escaped = (text: string) =>
  text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);

/** Days are days of the calendar; every other text stays as it is, leading zeros included. */
function cell(text: string): string {
  const [type, style, value] = /^\d{4}-\d{2}-\d{2}$/.test(text)
    ? ['DateTime', ' ss:StyleID="day"', `${text}T00:00:00.000`]
    : ['String', '', escaped(text)];
  return `<Cell${style}><Data ss:Type="${type}">${value}</Data></Cell>`;
}

/** Answers with a table that spreadsheet programs open; days are given as "YYYY-MM-DD". */
export function sendSpreadsheet(reply: FastifyReply, title: string, rows: string[][]) {
  const lines = rows.map((row) => `<Row>${row.map(cell).join('')}</Row>`);
  return reply.type('application/vnd.ms-excel').send(
    Buffer.from(`<?xml version="1.0" encoding="UTF-8"?>
<?mso-application progid="Excel.Sheet"?>
<Workbook xmlns="urn:schemas-microsoft-com:office:spreadsheet"
  xmlns:ss="urn:schemas-microsoft-com:office:spreadsheet">
<Styles><Style ss:ID="day"><NumberFormat ss:Format="dd/mm/yyyy"/></Style></Styles>
<Worksheet ss:Name="${escaped(title)}"><Table>
${lines.join('\n')}
</Table></Worksheet></Workbook>`),
  );
}
