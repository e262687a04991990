/**
 * Describes the changes that can be requested and lists them for the modification form. The form
 * finds the chosen entry by its `value`, and the same text goes out as the `type` of the request,
 * so a changed value changes what is sent.
 */
export interface ModificationType {
  /**
   * Has to be unique in the list: the form takes the first entry that matches, and a second one
   * with the same value would not be reached.
   */
  value: string;
  /** Translation keys. */
  label: string;
  /**
   * Left out where there is no guidance, as for `radiation_conjoint`, so a reader has to cope with
   * undefined.
   */
  info?: string;
  /** Needs no document. */
  withoutFile?: boolean;
}

/** What can be changed, in the order of the list. The values are the back office's, one misspelt there. */
export const modificationTypes: ModificationType[] = [
  {
    value: 'modification_contrat',
    label: 'Modification de contrat',
    info: "Ce formulaire permet de demander au service de Gestion, par envoi d'un mail, des modifications relatives à la formule ou aux bénéficiaires. Veuillez préciser le détail de la demande.",
  },
  {
    value: 'modification_identite',
    label: "Modification de l'identité (nom, prénom, adresse)",
  },
  {
    value: 'ajout_conjoint',
    label: "Ajout d'un conjoint",
    info: "Joindre une copie de l'acte de mariage ou du livret de famille.",
  },
  {
    value: 'ajout_partenaire',
    label: "Ajout d'un partenaire (PACS ou concubin)",
    info: 'Joindre une copie du certificat de PACS ou une attestation de concubinage (avec facture aux deux noms).',
  },
  {
    value: 'ajout_enfant',
    label: "Ajout d'un enfant",
    info: 'Joindre un acte de naissance.',
  },
  { value: 'radiation_conjoint', label: "Retrait d'un conjoint" },
  {
    value: 'radiation_partenanire',
    label: "Retrait d'un ayant droit pour décès",
    info: "Joindre un acte de décès afin de procéder à la radiation de l'ayant droit décédé.",
  },
  {
    value: 'radiation_enfant',
    label: "Retrait d'un enfant à charge",
    info: "Ce formulaire permet de demander la radiation d'un enfant.",
    withoutFile: true,
  },
];
