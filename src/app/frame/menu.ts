import { pathOf } from '@app/core/platform/path-of';

export interface MenuLink {
  /** A translation key, or a name that comes translated. */
  label: string;
  route: string;
}

/** An entry of a menu's first level; one with `links` has a sub-menu. */
export interface MenuEntry extends MenuLink {
  links?: MenuLink[];
  /** Class of a pictogram before the label. */
  icon?: string;
}

/** Value of `aria-current`: the very page, or something that the page belongs to. */
export function currentMark(entry: MenuEntry, address: string): 'page' | 'true' | null {
  const path = pathOf(address);
  if (path === entry.route) return 'page';
  const isInside =
    path.startsWith(`${entry.route}/`) || entry.links?.some((item) => currentMark(item, address));
  return isInside ? 'true' : null;
}
