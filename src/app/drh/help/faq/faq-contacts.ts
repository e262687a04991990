/** What the answers say about the running brand and the manager's company. */
export interface HrFaqContacts {
  /** The name of the brand. */
  brand: string;
  /** The employees' member space. */
  uriMonEspace: string;
  /** The member space of people abroad, whatever the company. */
  benefitsPortal: string;
  emailDsn: string;
  /** Where invoices on paper go. */
  addressFraisSante: InvoiceAddress;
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
