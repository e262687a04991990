/*
 * Checks which kinds of document a company is offered, and how listed documents are sorted into
 * those categories for a manager of one domain or of both.
 */
import { type HrDocument, documentCatalogue, groupDocuments } from './document-catalogue';

const document = (topDoc: string, domainId: '11' | '12') =>
  ({ topDoc, domainId, nomDocument: topDoc + domainId }) as HrDocument;

describe('HR documents', () => {
  // Each string joins the codes of one category in order, and '' is a category left empty. "ALL"
  // is a permission of its own, not the sum of 11 and 12: K, S and F do not name it and are
  // missing there.
  it.each([
    [false, 'ALL', ['LNI', 'LN', 'CHG', 'AMRDEB']],
    [false, '11', ['LNI', '', 'CHK', 'AMRSF']],
    [false, '12', ['', 'LN', 'G', 'AMDEBS']],
    [false, '', ['', '', '', '']],
    [true, '11', ['LNIUX']],
    [true, '12', ['']],
  ] as const)('are offered by company: benefits %s, domain "%s"', (isBenefits, domain, codes) => {
    const catalogue = documentCatalogue(isBenefits, domain);
    expect(catalogue.map((one) => one.topDocList.map(({ code }) => code).join(''))).toEqual(codes);
  });

  // For "ALL", Santé keeps to domain 11, so L12 stands under Prévoyance alone. Domain goes before
  // kind, hence M11 before A12. Z is in no category and drops out.
  it.each([
    ['ALL', { Santé: ['L11', 'N11'], Prévoyance: ['L12'], Formulaires: ['M11', 'A12'] }],
    ['11', { Santé: ['L11', 'N11', 'L12'], Prévoyance: ['L11', 'N11', 'L12'] }],
  ] as const)('stand in their categories for a manager of "%s"', (userDomain, expected) => {
    const documents = [
      document('A', '12'),
      document('L', '12'),
      document('M', '11'),
      document('N', '11'),
      document('L', '11'),
      document('Z', '11'),
    ];
    const groups = groupDocuments(documentCatalogue(false, 'ALL'), documents, userDomain);
    const names = groups.map((group) => [
      group.name,
      group.documents.map(({ nomDocument }) => nomDocument),
    ]);
    expect(Object.fromEntries(names)).toMatchObject(expected);
  });
});
