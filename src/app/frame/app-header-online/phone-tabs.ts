/*
 * Builds the phone's tab bar: four fixed tabs, and a fourth place that holds portability or offers
 * depending on the flag.
 */
import type { PhoneTab } from '../page-data';

interface Tab {
  name: PhoneTab;
  icon: string;
  /** A translation key. */
  label: string;
  route: string;
}

/**
 * 'remboursement' becomes the icon class "im-remboursement", and 'mes-remboursements' the route
 * "/mon-espace/mes-remboursements".
 */
const tab = (name: PhoneTab, icon: string, label: string, screen: string): Tab => ({
  name,
  icon: `im-${icon}`,
  label,
  route: `/mon-espace/${screen}`,
});

const portability = tab('portability', 'info', 'Portabilité', 'portability');
const offers = tab('offers', 'actualites', 'employeeArea.app.tabs.offers', 'offres-et-actualites');

/**
 * The swap happens in place, so the bar has five tabs either way.
 */
export const phoneTabs = (isPortability: boolean): Tab[] => [
  tab('refund', 'remboursement', 'employeeArea.app.tabs.refund', 'mes-remboursements'),
  tab('message', 'echanges', 'employeeArea.app.tabs.message', 'mes-demandes'),
  tab('services', 'services', 'employeeArea.app.tabs.service', 'mes-services'),
  isPortability ? portability : offers,
  tab('account', 'compte', 'employeeArea.app.tabs.account', 'account'),
];
