/** Cover domains: "11" health costs, "12" disability and death, "ALL" both. */
export type DrhDomainCode = '11' | '12' | 'ALL';

/** A client company that an HR manager looks after. */
export interface DrhHierarchy {
  /** Digits with leading zeros. */
  id: string;
  nom: string;
  motcleHierarchie: string;
  /** The top node of the company's structure. */
  idSweb: string;
  nomSweb: string;
  type: string;
  /** The folder of its documents. */
  repertoireHierarchie: string;
  /** A company of the expatriate-benefits edition. */
  isBenefits: boolean;
  /** Finished enrolments wait for the HR manager's approval. */
  isSurvalidation?: boolean;
}

/** A node of a company's structure, as the back office lists them level by level. */
export interface HierarchyNode {
  idStructure: string;
  /** The identifier where `idStructure` is empty. */
  value?: string;
  libelleStructure: string;
  /** "87" a firm, "88" the lowest level, which never has children. */
  type: string;
  /** Not empty on the level that an employee must at least belong to. */
  nivAdhMin?: string | null;
  /** Salary period and deductible of a lowest level of the disability cover; claims ask for them. */
  salaire?: string;
  franchise?: string;
}

/** A level on the way down to the one that the pages are about, which is the last of its list. */
export interface HierarchyPathEntry {
  name: string;
  value: string;
  type: string;
  /** Only on the company's top node, as the choice of the company stored it. */
  dispense?: boolean;
  /** Only on levels that were picked. */
  nivAdhMin?: string;
}

export const firmType = '87';
export const lowestType = '88';

/** Where a call can be narrowed to a firm: its identifier, "" for a level of any other kind. */
export function firmIdOf(entry: HierarchyPathEntry | undefined): string {
  return entry && parseInt(entry.type, 10) === Number(firmType) ? entry.value : '';
}

/** How a company has set up its space. */
export interface HierarchySettings {
  success: true;
  isSurvalidation: boolean;
  permissions?: DrhDomainCode;
  /** Employees may ask for the exemption online. */
  isDispense: boolean;
}

export function domainCode(health: unknown, disability: unknown): DrhDomainCode | undefined {
  if (health && disability) return 'ALL';
  if (health) return '11';
  return disability ? '12' : undefined;
}
