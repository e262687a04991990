/**
 * Builds the list of notifications once at load from pairs of title and HTML message. The place of
 * a message in the list settles its number, its age and whether it is read. The helper below makes
 * the links that some messages carry to screens of the member's space.
 */
const link = (screen: string, label: string) => `<a href="#/mon-espace/${screen}">${label}</a>`;

/** Title and message, the newest first. */
const messages: [string, string][] = [
  [
    'Votre devis optique a été étudié',
    `<p>Pour votre paire de lunettes, il vous restera <strong>38,50 €</strong> à payer.</p><p>Le détail vous attend dans ${link('mes-demandes', 'vos demandes')}.</p>`,
  ],
  [
    'Votre attestation de droits est enregistrée',
    '<p>Merci, il ne nous manque plus rien. Vos prochains remboursements viendront tout seuls.</p>',
  ],
  [
    'Il manque une facture à votre demande',
    `<p>Pour vous rembourser la séance d’ostéopathie, nous avons besoin de :</p><ul><li>la facture acquittée</li><li>avec le nom du praticien et son numéro</li></ul><p>${link('mes-demandes', 'Transmettre la facture')}</p>`,
  ],
  [
    'Votre nouvelle adresse est prise en compte',
    `<p>Vos courriers partent désormais à votre nouvelle adresse. Vérifiez-la dans ${link('mon-identite', 'votre identité')}.</p>`,
  ],
  [
    'La prise en charge hospitalière est envoyée',
    '<p>L’hôpital l’a reçue. Vous n’avez aucun frais de séjour à avancer.</p>',
  ],
  [
    'Votre compte bancaire a changé',
    '<p>Les remboursements arrivent dès aujourd’hui sur le nouveau compte.</p><p>Ce n’était pas vous&nbsp;? Appelez-nous.</p>',
  ],
  [
    'Votre enfant est rattaché à votre contrat',
    '<p>Ses soins sont couverts depuis le 1<sup>er</sup> du mois.</p>',
  ],
  [
    'Vos relevés arrivent par e-mail',
    `<p>Vous les retrouvez aussi dans ${link('mes-decomptes', 'vos décomptes')}.</p>`,
  ],
];

/**
 * In seconds, to match `epochSecond`.
 */
const day = 24 * 60 * 60;

/**
 * Numbers fall from 8 to 1, so a new message at the top takes the highest number and leaves the
 * others as they were. Row 0 is 3 days old, row 2 is 21 and row 7 is 66. The ages count from the
 * moment of loading, so the dates stay put while the process runs. Rows 0 and 1 are unread.
 */
export const notifications = messages.map(([title, message], row) => ({
  id: messages.length - row,
  title,
  message,
  createdAt: { epochSecond: Math.floor(Date.now() / 1000) - (3 + 9 * row) * day },
  type: 'DEMANDE',
  read: row > 1,
}));
