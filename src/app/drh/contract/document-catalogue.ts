import type { DrhDomainCode } from '@app/records/company/drh-hierarchy';

/** A document as the back office lists it for a level of the company. */
export interface HrDocument {
  nomDocument: string;
  /** Shown under the name. */
  chemin: string;
  nomRepertoire: string;
  nomPdf: string;
  /** Code of its kind in the catalogue. */
  topDoc: string;
  isInsuranceNotice: boolean;
  /** The domain that it was listed for. */
  domainId: DrhDomainCode;
}

interface DocumentKind {
  /** Translation key. */
  name: string;
  code: string;
  /** Domains of the companies that it is offered to. */
  permissionList: DrhDomainCode[];
}

export interface DocumentCategory {
  /** Translation key. */
  name: string;
  className: string;
  topDocList: DocumentKind[];
  /** Managers of both domains find documents of this one alone here. */
  domain?: DrhDomainCode;
}

const kind = (code: string, name: string, ...permissionList: DrhDomainCode[]): DocumentKind => ({
  name,
  code,
  permissionList,
});

const booklet = 'Livret de garanties et services';
const notice = 'Notice assureur';
const assistance = "Contrat d'assistance";

const categories: DocumentCategory[] = [
  {
    name: 'Santé',
    className: 'green-list',
    domain: '11',
    topDocList: [
      kind('L', booklet, '11', 'ALL'),
      kind('N', notice, '11', 'ALL'),
      kind('I', assistance, '11', 'ALL'),
    ],
  },
  {
    name: 'Prévoyance',
    className: 'pink-list',
    domain: '12',
    topDocList: [kind('L', booklet, '12', 'ALL'), kind('N', notice, '12', 'ALL')],
  },
  {
    name: 'Guides',
    className: 'red-list',
    topDocList: [
      kind('C', 'Guide cotisations', '11', 'ALL'),
      kind('H', 'Guide informations contat', '11', 'ALL'),
      kind('G', 'Guide prévoyance', '12', 'ALL'),
      kind('K', 'Modalités de remboursement', '11'),
    ],
  },
  {
    name: 'Formulaires',
    className: 'orange-list',
    topDocList: [
      kind('A', 'Formulaire Adhésion', '11', '12', 'ALL'),
      kind('M', 'Attestation médicale', '11', '12', 'ALL'),
      kind('R', 'Formulaire Radiation', '11', 'ALL'),
      kind('D', 'Déclaration de décès', '12', 'ALL'),
      kind('E', 'Déclaration incapacité au travail', '12', 'ALL'),
      kind('B', 'Désignation bénéficiaire', '12', 'ALL'),
      kind('S', 'Formalités en cas de sinistre', '12', '11'),
      kind('F', 'Entente préalable', '11'),
    ],
  },
];

const benefitsCategories: DocumentCategory[] = [
  {
    name: 'International',
    className: 'blue-list',
    topDocList: [
      kind('L', booklet, '11'),
      kind('N', notice, '11'),
      kind('I', assistance, '11'),
      kind('U', "Carte d'assistance", '11'),
      kind('X', 'Assistance Psya', '11'),
    ],
  },
];

/** What a company of that domain is offered; a category may be empty. */
export function documentCatalogue(
  isBenefits: boolean,
  domain: DrhDomainCode | '',
): DocumentCategory[] {
  return (isBenefits ? benefitsCategories : categories).map((category) => ({
    ...category,
    topDocList: category.topDocList.filter(({ permissionList }) =>
      permissionList.some((code) => code === domain),
    ),
  }));
}

/** Within a category by domain, then by kind. Categories without a document are left out. */
export function groupDocuments(
  catalogue: DocumentCategory[],
  documents: HrDocument[],
  userDomain: DrhDomainCode | undefined,
) {
  return catalogue
    .map(({ name, className, topDocList, domain }) => {
      const domains = userDomain === 'ALL' && domain ? [domain] : (['11', '12'] as const);
      return {
        name,
        className,
        documents: domains.flatMap((domainId) =>
          topDocList.flatMap(({ code }) =>
            documents.filter((one) => one.domainId === domainId && one.topDoc === code),
          ),
        ),
      };
    })
    .filter((group) => group.documents.length);
}
