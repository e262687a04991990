import { pathOf } from '@app/core/platform/path-of';
import { phoneTitleKey } from '@app/core/platform/phone-title';
import { adviceLinks, refundLinks, requestLinks } from '../employee-menu';
import type { MenuLink } from '../menu';

export type PhoneTab = 'refund' | 'message' | 'services' | 'portability' | 'offers' | 'account';

/** What the phone header shows at an address. */
export interface PhoneHeader {
  /** The screen's own address, without what the screen reads from it. */
  urlWithoutParam: string;
  /** A translation key. */
  title: string;
  /** Where the back arrow leads; without it the home button stands there. */
  back?: string;
  /** The active tab. */
  tab?: PhoneTab;
  /** Links to the section's screens, under the title. */
  strip: MenuLink[];
}

type Screen = Partial<Pick<PhoneHeader, 'back' | 'tab' | 'strip'>>;

const refund: Screen = { tab: 'refund', strip: refundLinks };
const account: Screen = { tab: 'account', back: '/mon-espace/account' };
const offersAndNews = '/mon-espace/offres-et-actualites';

const screens: Record<string, Screen> = {
  'mes-remboursements': refund,
  'analyse-des-depenses': refund,
  'mes-decomptes': refund,
  'mes-decomptes-pdf': refund,
  'mes-demandes': { tab: 'message', strip: requestLinks },
  notifications: { tab: 'message', strip: requestLinks },
  'mes-services': { tab: 'services' },
  portability: { tab: 'portability' },
  'offres-et-actualites': { tab: 'offers' },
  offres: { tab: 'offers', back: offersAndNews },
  'nos-conseils': { tab: 'offers', back: offersAndNews, strip: adviceLinks },
  account: { tab: 'account' },
  'mon-identite': account,
  'edit-identite': { tab: 'account', back: '/mon-espace/mon-identite' },
  'mes-beneficiaires': account,
  'mes-documents': account,
  'mes-parametres': account,
  language: account,
  about: account,
  terms: { back: '/mon-espace/about' },
  'data-protection': { back: '/mon-espace/about' },
  'professionnels-de-sante': { back: '/mon-espace/tableau-de-bord' },
};

const serviceTitles: Record<string, string> = {
  optique: 'employeeArea.expense.actList.Optique',
  dentaire: 'employeeArea.expense.actList.Dentaire',
  hospitalisation: 'employeeArea.expense.actList.Hospitalisation',
  'bien-etre': 'employeeArea.expense.act.legend.BienEtre',
  'medcine-de-ville': 'employeeArea.expense.actList.MedecineDeVille',
  'autres-services': 'employeeArea.expense.actList.Autres',
};

/** `slug` is the screen's parameter, whichever way the address carries it. */
export function phoneHeader(address: string, slug = ''): PhoneHeader {
  // Every screen of the area is named by one segment; what follows are parameters.
  const urlWithoutParam = pathOf(address).split('/', 3).join('/');
  const screen = screens[urlWithoutParam.replace('/mon-espace/', '')];
  const header = {
    urlWithoutParam,
    title: phoneTitleKey(urlWithoutParam, slug),
    strip: [],
    ...screen,
  };
  if (!slug) return header;
  if (header.tab === 'message') return { ...header, strip: [] };
  if (header.tab === 'services') {
    return { ...header, title: serviceTitles[slug] ?? header.title, back: urlWithoutParam };
  }
  return header;
}
