/*
 * Defines the member area's links once and builds two menus from them, one for wide and one for
 * narrow screens. The narrow menu takes its sections from the wide one and changes what differs.
 * Service links come from the categories given by the caller, and the portability flag decides
 * whether the last section is portability or offers.
 */
import type { ServiceCategory } from '@app/records/store/service-category';
import type { MenuEntry, MenuLink } from './menu';

const link = (label: string, screen: string): MenuLink => ({
  label,
  route: `/mon-espace/${screen}`,
});

export const homeLink = link('employeeArea.menu.dashboard', 'tableau-de-bord');
export const helpLink = link('employeeArea.cantoche.btn', 'faq');
export const offersLink = link('employeeArea.menu.offer', 'offres');
export const portabilityLink = link('Portabilité', 'portability');

export const refundLinks = [
  link('employeeArea.submenu.refund', 'mes-remboursements'),
  link('employeeArea.submenu.expense', 'analyse-des-depenses'),
  link('employeeArea.submenu.decompte', 'mes-decomptes'),
];

export const requestLinks = [
  link('employeeArea.message.submenu.request', 'mes-demandes'),
  link('employeeArea.message.submenu.notifications', 'notifications'),
];

export const adviceLinks = [
  link('employeeArea.advice.category.adviceNews', 'nos-conseils/ActuSante'),
  link('employeeArea.advice.category.quorvaneInfos', 'nos-conseils/InfoQuorvane'),
];

export const beneficiariesLink = link(
  'employeeArea.submenu.identity.beneficiary',
  'mes-beneficiaires',
);

export const accountLinks = [
  link('employeeArea.submenu.identity.mutuelle', 'mes-informations'),
  link('employeeArea.submenu.identity.identity', 'mon-identite'),
  beneficiariesLink,
  link('employeeArea.submenu.identity.documents', 'mes-documents'),
  link('employeeArea.submenu.identity.settings', 'mes-parametres'),
];

const services = link('employeeArea.menu.services', 'mes-services');

/**
 * The slug 'optique' leads to "/mon-espace/mes-services/optique". No categories give an empty
 * list.
 */
const serviceLinks = (categories: ServiceCategory[]) =>
  categories.map(({ name, slug }) => link(name, `mes-services/${slug}`));

/** The menu of the desk, between the home and the account. */
export function mainMenu(categories: ServiceCategory[], isPortability: boolean): MenuEntry[] {
  // A section opens its first screen: the spread brings that link's route, and the label after it
  // replaces the link's own. Put before the spread, the label would be overwritten.
  return [
    { ...refundLinks[0], label: 'employeeArea.menu.refund', links: refundLinks },
    { ...requestLinks[0], label: 'employeeArea.menu.message', links: requestLinks },
    { ...services, links: serviceLinks(categories) },
    { ...adviceLinks[0], label: 'employeeArea.menu.advice', links: adviceLinks },
    isPortability ? portabilityLink : offersLink,
  ];
}

/** The menu of narrow screens, whose sections only unfold: each lists its own first page too. */
export function slideInMenu(categories: ServiceCategory[], isPortability: boolean): MenuEntry[] {
  // Sections are taken by position, so reordering `mainMenu` would mix them up here. The services
  // are skipped because they are rebuilt below with an extra first link.
  const [refund, requests, , advice, offers] = mainMenu(categories, isPortability);
  // Same route as the section itself, which can't be opened from its heading here. The request
  // links are copied before `reverse`, which would otherwise reorder the shared array for its
  // other users.
  const allServices = { ...services, label: 'employeeArea.menu.services.all' };
  return [
    homeLink,
    refund,
    { ...requests, links: [...requestLinks].reverse() },
    { ...services, links: [allServices, ...serviceLinks(categories)] },
    advice,
    offers,
    { ...helpLink, icon: 'im-aide' },
  ];
}
