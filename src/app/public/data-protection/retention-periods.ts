/**
 * Holds the retention table of the privacy policy as plain data in French and English. Small
 * helpers build the texts, and the exported list groups rows under the purpose that the data
 * serves. Both languages sit side by side in each text, so the compiler reports a missing
 * translation but cannot tell whether the two say the same. The order of purposes and rows carries
 * meaning, because a row without a period is the title of those after it. Within this module the
 * name Text hides the browser's own type for text nodes.
 */
type Text = Record<'fr' | 'en', string>;

/** What is kept, and for how long; a title above the rows that follow has no period. */
type Row = [data: Text, period?: Text];

const text = (fr: string, en: string): Text => ({ fr, en });
/**
 * Writes the same number in both languages: years(2) gives "2 ans" and "2 years". The words are
 * always plural, so it suits counts from two upwards; the periods of one year are written out with
 * text instead. It also has no room for a condition. That is why incapacity, with 5 years or 10
 * depending on who is paid, has a text of its own, while the benefit, death, recovery and
 * contribution rows use this helper.
 */
const years = (count: number) => text(`${count} ans`, `${count} years`);
/**
 * Used for the data given at subscription and during the contract. The row on social-security
 * numbers has a similar text without the closing words on the legal period, so it is a separate
 * text, and a change here does not reach it.
 */
const archived = text(
  'La durée du contrat, puis archivage comme preuve pendant la durée légale',
  'The duration of the contract, then archiving as evidence for the legal period',
);

/** How long personal data is kept, by what it is used for. */
export const retentionPeriods: { purpose: Text; rows: Row[] }[] = [
  {
    purpose: text('Recrutement', 'Recruitment'),
    rows: [
      [
        text('Données recueillies pendant le recrutement', 'Data from the recruitment process'),
        text('2 ans après le dernier contact', '2 years after the last contact'),
      ],
    ],
  },
  {
    purpose: text(
      'Conclure, gérer et exécuter les contrats',
      'Concluding, managing and performing contracts',
    ),
    rows: [
      [
        text(
          'Données transmises à la souscription et pendant le contrat',
          'Data given at subscription and during the contract',
        ),
        archived,
      ],
      [
        text('Coordonnées bancaires des assurés', 'Bank account details of insured persons'),
        text('La durée du contrat', 'The duration of the contract'),
      ],
      [
        text('Données de carte de paiement', 'Payment-card data'),
        text('15 mois, comme preuve', '15 months, as evidence'),
      ],
      [
        text(
          'Numéro de sécurité sociale et données du répertoire national d’identification',
          'Social-security number and data of the national identification directory',
        ),
        text(
          'La durée du contrat, puis archivage comme preuve',
          'The duration of the contract, then archiving as evidence',
        ),
      ],
      [
        text('Documents et justificatifs comptables', 'Accounting documents and vouchers'),
        text(
          '10 ans (article L.123-22 du code de commerce)',
          '10 years (Commercial Code, article L.123-22)',
        ),
      ],
      [
        text(
          'Documents que l’administration fiscale peut contrôler',
          'Documents that the tax authorities may inspect',
        ),
        text(
          '6 ans (article L.102 B du livre des procédures fiscales), 10 ans dans certains cas',
          '6 years (Tax Procedure Code, article L.102 B), 10 years in some cases',
        ),
      ],
      [
        text(
          'Données sur les clients et les opérations, gardées contre le blanchiment d’argent et le financement du terrorisme',
          'Client and operation records kept against money laundering and the financing of terrorism',
        ),
        text(
          '5 ans (article L.561-12 du code monétaire et financier)',
          '5 years (Monetary and Financial Code, article L.561-12)',
        ),
      ],
      [
        text(
          'Délais pour réclamer une prestation ou une somme (prescription)\u00a0:',
          'Time limits for claiming a benefit or a sum (limitation periods):',
        ),
      ],
      [text('Toute prestation', 'Any benefit'), years(2)],
      [
        text('Incapacité ou invalidité', 'Incapacity or disability'),
        text(
          '5 ans\u00a0; 10 ans si la somme est versée au Trésor public',
          '5 years; 10 years when paid to the Public Treasury',
        ),
      ],
      [text('Décès', 'Death benefit'), years(30)],
      [text('Récupération de sommes versées à tort', 'Recovery of sums paid by mistake'), years(5)],
      [text('Appels de cotisations', 'Premium or contribution calls'), years(10)],
    ],
  },
  {
    purpose: text(
      'Devis et demandes d’information sans contrat',
      'Quotes and information requests without a contract',
    ),
    rows: [
      [
        text('Données de santé', 'Health data'),
        text(
          '2 ans dans l’archive courante, puis 3 ans dans l’archive intermédiaire comme preuve',
          '2 years in the current archive, then 3 years in the intermediate archive as evidence',
        ),
      ],
      [
        text(
          'Autres données\u00a0: devis, bulletins individuels d’adhésion, notices d’information',
          'Other data: quotes, individual enrolment forms, information notices',
        ),
        text('1 an si aucun contrat ne suit', '1 year when no contract follows'),
      ],
    ],
  },
  {
    purpose: text('Relation avec les clients', 'Client management'),
    rows: [
      [
        text('Données de la relation commerciale', 'Data from the commercial relationship'),
        text(
          '3 ans après la fin de la relation, si un contrat a été souscrit par notre intermédiaire',
          '3 years after the relationship ends, where a contract was taken out through us',
        ),
      ],
    ],
  },
  {
    purpose: text('Relation avec les futurs clients', 'Prospect management'),
    rows: [
      [
        text('Données de la relation commerciale', 'Data from the commercial relationship'),
        text(
          '3 ans après leur recueil ou votre dernier contact, si aucun contrat n’a été souscrit',
          '3 years after collection or your last contact, where no contract was taken out',
        ),
      ],
    ],
  },
  {
    purpose: text(
      'Infractions, condamnations et mesures de sûreté, pour les souscriptions et les litiges',
      'Offences, convictions and security measures, for subscriptions and litigation',
    ),
    rows: [
      [
        text(
          'Données sur les infractions, les condamnations et les mesures de sûreté',
          'Data on offences, convictions and security measures',
        ),
        text(
          'La durée du contrat, puis archivage pendant les délais de prescription du code des assurances (articles L.114-1 et suivants), du code de la sécurité sociale (article L.932-13) et du code civil',
          'The duration of the contract, then archiving for the limitation periods of the Insurance Code (article L.114-1 and following), the Social Security Code (article L.932-13) and the Civil Code',
        ),
      ],
    ],
  },
  {
    purpose: text('Demandes sur vos droits', 'Requests about your rights'),
    rows: [
      [
        text('Justificatif d’identité', 'Proof of identity'),
        text(
          '1 an après une demande d’accès, de rectification ou de portabilité\u00a0; archivage de 3 ans après une opposition',
          '1 year after an access, rectification or portability request; archived for 3 years after an objection',
        ),
      ],
    ],
  },
  {
    purpose: text('Prévention de la fraude à l’assurance', 'Insurance-fraud prevention'),
    rows: [
      [
        text(
          'Alertes jugées sans objet, ou jamais examinées',
          'Alerts found irrelevant, or never examined',
        ),
        text('6 mois après l’alerte', '6 months from the alert'),
      ],
      [
        text('Alertes justifiées', 'Relevant alerts'),
        text(
          '5 ans après la clôture du dossier de fraude',
          '5 years from the closing of the fraud file',
        ),
      ],
      [
        text(
          'Données d’une procédure en justice ouverte après une alerte',
          'Data of court proceedings started after an alert',
        ),
        text(
          'Jusqu’à la fin de la procédure, puis archivage pendant le délai de prescription',
          'Until the proceedings end, then archiving for the limitation period',
        ),
      ],
      [
        text(
          'Inscriptions sur la liste des fraudeurs présumés',
          'Entries on the list of presumed fraudsters',
        ),
        text('5 ans après l’inscription', '5 years from the entry'),
      ],
      [
        text(
          'Identité des assurés, habituels ou occasionnels, et des bénéficiaires effectifs',
          'Identity of usual or occasional insured persons and of beneficial owners',
        ),
        text(
          '5 ans après la clôture du compte ou la fin de la relation',
          '5 years from the closing of the account or the end of the relationship',
        ),
      ],
    ],
  },
  {
    purpose: text(
      'Lutte contre le blanchiment d’argent et le financement du terrorisme',
      'Fight against money laundering and the financing of terrorism',
    ),
    rows: [
      [
        text(
          'Opérations visées à l’article L.561-10-2 du code monétaire et financier',
          'Operations named in article L.561-10-2 of the Monetary and Financial Code',
        ),
        text('5 ans après leur exécution', '5 years from their execution'),
      ],
    ],
  },
  {
    purpose: text('Cookies de suivi', 'Tracking cookies'),
    rows: [
      [
        text('Cookies déposés sur votre appareil', 'Cookies placed on your device'),
        text('13 mois après leur dépôt', '13 months from their placement'),
      ],
    ],
  },
  {
    purpose: text('Écoute et enregistrement des appels', 'Listening to and recording phone calls'),
    rows: [
      [
        text(
          'Écoutes et enregistrements occasionnels, pour\u00a0:\n– former le personnel\n– l’évaluer\n– améliorer la qualité du service\n– traiter les réclamations et les litiges',
          'Occasional listening or recording, for:\n– staff training\n– staff evaluation\n– service quality\n– complaints and litigation',
        ),
        text('6 mois au plus', '6 months at most'),
      ],
      [
        text(
          'Documents d’analyse qui en sont tirés\u00a0:\n– comptes rendus\n– grilles',
          'Analysis documents drawn from them:\n– reports\n– grids',
        ),
        text('Jusqu’à 1 an', 'Up to 1 year'),
      ],
    ],
  },
];
