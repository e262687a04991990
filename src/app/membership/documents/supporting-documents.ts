export interface SupportingDocumentEntry {
  code: string;
  /** Translation key; empty for a document that has no name here. */
  name: string;
  /** What the name is filled in with. */
  parameters: { nbStudyCertificates: number | '' };
  /** How many of them are needed. */
  count: number;
}

export interface SupportingDocumentRequirement {
  documentList: SupportingDocumentEntry[];
  /** Up to this age a child is covered. */
  ageMaxLegal: number | string;
  /** One of the children is older. */
  errorAgeMaxLegal: boolean;
}

/** Stands among the documents when a child is too old. */
const tooOld = 'AMD';

/** The back office lists codes, each as often as its document is needed, and the age as one number. */
export function readRequirement(
  answer: (string | number)[],
  names: Record<string, string>,
  nbStudyCertificates: number | '' = '',
): SupportingDocumentRequirement {
  const isAge = (item: string | number) => !Number.isNaN(parseInt(String(item), 10));
  const codes = answer.filter((item) => !isAge(item) && item !== tooOld).map(String);
  return {
    documentList: [...new Set(codes)].map((code) => ({
      code,
      name: names[code] ?? '',
      parameters: { nbStudyCertificates },
      count: codes.filter((other) => other === code).length,
    })),
    ageMaxLegal: answer.findLast(isAge) ?? 18,
    errorAgeMaxLegal: answer.includes(tooOld),
  };
}
