/**
 * Puts together the dashboard's shortcuts from three fixed lists. The cover picks the first part,
 * either resources or health, and the claims follow outside the benefits edition. An ordinary
 * company thus gets 3 + 2 = 5 tiles, and a benefits company with disability cover alone gets 2.
 */
export interface Shortcut {
  /** A translation key. */
  label: string;
  route: string;
  icon: string;
  /** Leaves the dashboard open. */
  isNewTab?: boolean;
}

/**
 * The screen is a path below the HR space: 'frais/radiation' becomes
 * '/mon-espace-drh/frais/radiation'.
 */
const shortcut = (label: string, screen: string, icon: string): Shortcut => ({
  label,
  route: `/mon-espace-drh/${screen}`,
  icon,
});

const health = [
  {
    ...shortcut('Adhésion frais de santé >', 'pre-adhesion', 'im-salarie_plus'),
    isNewTab: true,
  },
  shortcut("Radiation d'un salarié >", 'frais/radiation', 'im-salarie_supr'),
  shortcut('Liste des salariés >', 'frais', 'im-salarie_list'),
];
const resources = [
  shortcut('Services +', 'services', 'im-services'),
  shortcut('Documents', 'documents', 'im-document'),
];
const claims = [
  shortcut('Liste des sinistres prévoyance >', 'prevoyance', 'im-document'),
  shortcut('Déclarer un sinistre >', 'declaration-de-sinistre', 'im-pj_doc'),
];

/** They follow the company, not the rights of the manager. */
export const shortcuts = (isDisabilityOnly: boolean, isBenefits: boolean): Shortcut[] => [
  ...(isDisabilityOnly ? resources : health),
  ...(isBenefits ? [] : claims),
];
