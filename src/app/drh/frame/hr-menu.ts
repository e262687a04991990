import type { MenuEntry, MenuLink } from '@app/frame/menu';

/** What decides on an HR manager's menus. */
export interface HrRights {
  /** The manager may look after health costs, and disability and death. */
  health: boolean;
  disability: boolean;
  /** The company has disability and death alone. */
  disabilityOnly: boolean;
  /** A company of the benefits edition, and the page's address when it is that edition's own. */
  isBenefits: boolean;
  isBenefitsAddress: boolean;
}

const link = (label: string, screen: string): MenuLink => ({
  label,
  route: `/mon-espace-drh/${screen}`,
});

export const homeLink = link('employeeArea.menu.dashboard', 'tableau-de-bord');
export const glossaryLink = link('Lexique', 'lexique');
export const usefulLinksLink = link('Liens utiles', 'liens');
const presentation = link('Présentation', 'presentation');
const documents = link('Documents', 'documents');
const termination = link('rh.contract.termination.menu.title', 'resiliation');
const healthCosts = link('Frais médicaux', 'frais');
const disability = link('Prévoyance', 'prevoyance');
const services = link('Services +', 'services');
const contact = link('Contact', 'contact');
const employeeFaq = link('FAQ Salarié', 'faq/salarie');
const profile = link('Profil', 'profil');
const identifiers = link('Identifiants', 'identifiant');

/** The menu of the desk, after the home and the change of company. */
export function mainMenu(rights: HrRights): MenuEntry[] {
  if (rights.disabilityOnly) return [documents, disability, services];
  const domains = [
    ...(rights.health ? [healthCosts] : []),
    ...(rights.disability ? [disability] : []),
  ];
  return [
    { ...presentation, label: 'Contrat', links: [presentation, documents, termination] },
    ...domains.slice(0, 1).map((first) => ({ ...first, label: 'Salariés', links: domains })),
    services,
  ];
}

export function helpMenu({ isBenefits, isBenefitsAddress }: HrRights): MenuEntry {
  return {
    ...contact,
    links: [
      contact,
      ...(isBenefitsAddress ? [] : [link('FAQ RH', 'faq/rh')]),
      ...(isBenefits ? [] : [employeeFaq]),
      glossaryLink,
      usefulLinksLink,
    ],
  };
}

export const accountMenu: MenuEntry = { ...profile, links: [profile, identifiers] };

/** The menu of narrow screens lists the same for everybody, except for the employees' own questions. */
export const slideInMenu = (isBenefits: boolean): MenuEntry[] => [
  homeLink,
  { ...presentation, label: 'Dispositif', links: [presentation, documents] },
  { ...healthCosts, label: 'Salariés', links: [healthCosts, disability] },
  services,
  { ...accountMenu, label: 'Compte' },
  {
    ...contact,
    label: 'Aide',
    links: [contact, link('FAQ DRH', 'faq/rh'), ...(isBenefits ? [] : [employeeFaq])],
  },
];
