import { type Signal, computed } from '@angular/core';
import { currentAddress, currentPage } from '@app/core/platform/current-address';
import type { MenuLink } from './menu';

export type PhoneTab = 'refund' | 'message' | 'services' | 'portability' | 'offers' | 'account';

/** What headers and menus show of a page. It stands in the `data` of the page's route, and nowhere else. */
export interface PageData {
  /** The title in the phone app's header, a translation key; without it "Accueil". */
  phoneTitle?: string;
  /** Where the arrow of that header leads; without it the home button stands there. */
  phoneBack?: string;
  /** Links under that title, to the other pages of the section. */
  phoneLinks?: MenuLink[];
  /** The tab that is lit below. */
  phoneTab?: PhoneTab;
  /** The address whose menu entry is lit, for a page without an entry of its own. */
  litEntry?: string;
}

/** The address by which menus are lit: the page's own, unless its route names the entry that it belongs to. */
export function litAddress(): Signal<string> {
  const address = currentAddress();
  const page = currentPage();
  return computed(() => (page().data as PageData).litEntry ?? address());
}
