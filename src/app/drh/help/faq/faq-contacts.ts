import type { HrFaq } from '@app/core/configuration/settings';

/** What the answers say about the running brand and the manager's company. */
export interface HrFaqContacts extends HrFaq {
  /** The name of the brand. */
  brand: string;
  /** The employees' member space. */
  uriMonEspace: string;
  /** The member space of people abroad, whatever the company. */
  benefitsPortal: string;
  /** Who manages the contracts of people abroad. */
  benefitsEmail: string;
  /** Where invoices on paper go. */
  addressFraisSante: InvoiceAddress;
  /** The two steps of the monthly declaration, with French words in both languages. */
  dsnPictures: { setup: string; month: string };
  isSandrel: boolean;
  isQuorvane: boolean;
  isBenefits: boolean;
}

export interface InvoiceAddress {
  name: string;
  /** May be empty. */
  street: string;
  city: string;
}
