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
  /** A company of the expatriate-benefits edition. */
  isBenefits: boolean;
  /** Finished enrolments wait for the HR manager's approval. */
  isSurvalidation?: boolean;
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
