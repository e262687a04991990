/**
 * Finds the title key of a screen by its address. The terms page and a single offer are settled
 * first, then the one segment behind `/mon-espace/` is looked up in the table, and whatever has no
 * entry there gets the home title. Several screens share a key on purpose of the lookup, so
 * changing one entry leaves its siblings as they were.
 */
const titles: Record<string, string> = {
  'nos-conseils': 'employeeArea.appMobile.title.advice',
  'mes-informations': 'employeeArea.submenu.identity.mutuelle',
  'mon-identite': 'employeeArea.submenu.identity.identity',
  'edit-identite': 'employeeArea.submenu.identity.identity',
  'mes-parametres': 'employeeArea.submenu.identity.settings',
  'mes-beneficiaires': 'employeeArea.submenu.identity.beneficiary',
  'mes-documents': 'employeeArea.submenu.identity.documents',
  contact: 'employeeArea.appMobile.title.contact',
  'mes-remboursements': 'employeeArea.menu.refund',
  'analyse-des-depenses': 'employeeArea.menu.refund',
  'mes-decomptes': 'employeeArea.menu.refund',
  portability: 'Portabilité',
  notifications: 'employeeArea.menu.message',
  'mes-demandes': 'employeeArea.menu.message',
  'mes-services': 'employeeArea.appMobile.title.service',
  faq: 'employeeArea.appMobile.title.faq',
  offres: 'employeeArea.appMobile.title.offers',
  'offres-et-actualites': 'employeeArea.appMobile.title.offersAndNews',
  'professionnels-de-sante': 'employeeArea.appMobile.title.healthProfessionals',
  account: 'employeeArea.app.tabs.account',
  terms: 'footer.extra.terms',
  about: 'employeeArea.app.account.about',
  'data-protection': 'footer.personal.data',
  language: 'employeeArea.app.account.language',
};

/** Translation key of the phone header's title, for an address without its parameters. */
export function phoneTitleKey(path: string, slug?: string): string {
  if (path === '/terms') return titles['terms'];
  if (path === '/mon-espace/offres' && slug) {
    // Two slugs have titles of their own; any other takes the third. Without a slug the address
    // goes on to the table and gets the title of the list.
    const offer = slug === 'audika' || slug === 'optic' ? slug : 'medelune';
    return `employeeArea.appMobile.title.offer.${offer}`;
  }
  // Exactly one segment matches: `/mon-espace/faq` gives `faq`, while `/mon-espace/faq/3` matches
  // nothing and ends at the home title.
  const screen = /^\/mon-espace\/([^/]+)$/.exec(path)?.[1] ?? '';
  return titles[screen] ?? 'employeeArea.appMobile.title.home';
}
