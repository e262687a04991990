import { type HierarchyNode, firmType, lowestType } from '@app/records/company/drh-hierarchy';
import type { ProduitPrevoyance } from '../declaration-sinistre';

/**
 * The way down the company's structure that leads to a product. It holds while the lists show it or its
 * beginning: a product of another firm would insure somebody else.
 */
export function wayToProduct(former: HierarchyNode[], shown: HierarchyNode[]): HierarchyNode[] {
  if (shown.some(isProduct)) return shown;
  const leadsThere = shown.every(({ idStructure }, at) => former[at]?.idStructure === idStructure);
  return leadsThere ? former : [];
}

export function productOf(way: HierarchyNode[]): ProduitPrevoyance | undefined {
  const level = way.find(isProduct);
  return (
    level && {
      idProduit: level.idStructure,
      nomProduit: level.libelleStructure,
      typeFranchise: level.franchise ?? '',
      periodeSalaire: level.salaire ?? '',
    }
  );
}

export function firmOf(way: HierarchyNode[]) {
  const level = way.find(({ type }) => type === firmType);
  return { idFirme: level?.idStructure ?? '', firmeName: level?.libelleStructure ?? '' };
}

const isProduct = ({ type }: HierarchyNode) => type === lowestType;
