/*
 * Holds the texts of the service pages in French and English and turns one such content into the
 * record that the routes send. `serviceContents` has one content per category, `benefitsContents`
 * a list of them per service, and both kinds go through `serviceRecord`. That function picks the
 * language, spreads lists over numbered fields and marks sections as active or not, depending on
 * which optional parts the content has. The contents are shared by all requests, and each call
 * builds a new record from them.
 */
import { employeeSpace, backOffice } from '../../../addresses.ts';
import { logoAddress } from '../../../outside/picture.ts';

/** French, then English. */
export type Texts = readonly [string, string];

/**
 * The optional parts steer the page: leaving one out makes its section or flag inactive in the
 * record instead of removing it. `ho`, for instance, has neither a quote nor a finder, so its
 * `lameDevis` holds just `active: false` and its `geolocalisationActive` is false.
 */
export interface ServiceContent {
  name: Texts;
  /**
   * Sent as `baseLine`. It is plain text, while the texts of the sections carry HTML.
   */
  intro: Texts;
  /** Up to four. */
  specialities: { title: Texts; text: Texts }[];
  /**
   * `name` serves twice: as the title and, in the chosen language, as the input for the logo's
   * address. `link` is the same for both languages.
   */
  applications?: { name: Texts; text: Texts; link: string }[];
  /**
   * When it is missing, `lameAvantage` is still sent, but inactive and without title or
   * description.
   */
  advantage?: { title: Texts; text: Texts };
  /**
   * `request` is a single address for both languages. Title and button are translated, and the
   * button's text brings its own HTML.
   */
  quote?: { title: Texts; request: string; button: Texts };
  /**
   * Becomes `geolocalisationActive`, whether or not a network is known.
   */
  hasFinder?: boolean;
  /**
   * Becomes `garantieActive`; `benefitsContent` sets it on each content it builds.
   */
  hasBooklet?: boolean;
}

/**
 * Base address for the virtual fitting. The eye test has a path outside it and so starts from
 * `backOffice` itself.
 */
const site = `${backOffice}/outside/partner/santeclair/pu/mysanteclair`;

/**
 * The quote sections of `op` and `de` differ only in their titles, so the address and the button
 * are fixed here. The address leads to a screen of the employee space, named after the hash, a
 * part that a browser does not send to the server.
 */
const quote = (title: Texts): ServiceContent['quote'] => ({
  title,
  request: `${employeeSpace}/#/mon-espace/mes-demandes/envoyer-un-devis`,
  button: ['<b>Envoyer un devis</b>', '<b>Send a quote</b>'],
});

/** By the first two letters of a category's code; the third is its language. */
export const serviceContents: Record<string, ServiceContent> = {
  op: {
    name: ['Optique', 'Optical'],
    intro: [
      'Des lunettes et des lentilles à prix négociés chez plus de 3 000 opticiens.',
      'Glasses and lenses at negotiated prices from more than 3,000 opticians.',
    ],
    specialities: [
      {
        title: ['Jusqu’à 40 % d’économies', 'Save up to 40%'],
        text: [
          '<p>Les tarifs des <strong>verres</strong> sont négociés, et la qualité contrôlée :</p><ul><li>verres unifocaux et progressifs</li><li>une seconde paire offerte</li></ul>',
          '<p>Prices of <strong>lenses</strong> are negotiated, and their quality is checked:</p><ul><li>single-vision and progressive lenses</li><li>a second pair for free</li></ul>',
        ],
      },
      {
        title: ['Rien à avancer', 'Nothing to advance'],
        text: [
          '<p>L’opticien règle tout avec votre complémentaire santé.</p>',
          '<p>The optician settles everything with your health plan.</p>',
        ],
      },
    ],
    advantage: {
      title: ['Votre avantage', 'Your benefit'],
      text: [
        '<p>Une vérification de la vue offerte chaque année.</p>',
        '<p>One free eye test every year.</p>',
      ],
    },
    quote: quote(['Un devis à faire analyser ?', 'A quote to be checked?']),
    applications: [
      {
        name: ['Essayage virtuel', 'Virtual fitting'],
        text: [
          '<p>Essayez vos montures devant votre écran.</p>',
          '<p>Try your frames on in front of your screen.</p>',
        ],
        link: `${site}/essayage?ecran=1`,
      },
      {
        name: ['Test de vue', 'Eye test'],
        text: [
          '<p>Faites le point sur votre vue en cinq minutes.</p>',
          '<p>Check your eyesight in five minutes.</p>',
        ],
        link: `${backOffice}/outside/partner/test-de-vue`,
      },
    ],
    hasFinder: true,
    hasBooklet: true,
  },
  de: {
    name: ['Dentaire', 'Dental'],
    intro: [
      'Des chirurgiens-dentistes et implantologues aux honoraires maîtrisés.',
      'Dentists and implantologists with reasonable fees.',
    ],
    specialities: [
      {
        title: ['Prothèses et implants', 'Prostheses and implants'],
        text: [
          '<p>De 15 à 35 % d’économies sur les prothèses les plus courantes.</p>',
          '<p>Save 15 to 35% on the most common prostheses.</p>',
        ],
      },
    ],
    quote: quote(['Comprendre votre devis dentaire', 'Understand your dental quote']),
    hasFinder: true,
    hasBooklet: true,
  },
  ho: {
    name: ['Hospitalisation', 'Hospitalization'],
    intro: [
      'Préparez votre séjour à l’hôpital, du choix de l’établissement au retour chez vous.',
      'Prepare your stay in hospital, from choosing it to coming home.',
    ],
    specialities: [
      {
        title: ['Choisir un établissement', 'Choosing a hospital'],
        text: [
          '<p>Comparez les établissements par opération et par région.</p>',
          '<p>Compare hospitals by operation and by region.</p>',
        ],
      },
      {
        title: ['Aide au retour', 'Help at home'],
        text: [
          '<p>Une aide à domicile est possible dès le premier jour.</p>',
          '<p>Help at home is possible from the first day.</p>',
        ],
      },
    ],
    hasBooklet: true,
  },
  bp: {
    name: ['Bien-être', 'Wellbeing'],
    intro: [
      'Ostéopathes, chiropracteurs et diététiciens près de chez vous.',
      'Osteopaths, chiropractors and dieticians near you.',
    ],
    specialities: [
      {
        title: ['Médecine douce', 'Naturopathy'],
        text: [
          '<p>Des tarifs négociés, à partir de 45 € la séance.</p>',
          '<p>Negotiated prices, from €45 a session.</p>',
        ],
      },
    ],
    hasFinder: true,
  },
  mv: {
    name: ['Médecine de ville', 'Community medicine'],
    intro: [
      'Trouvez un médecin, ou parlez-lui à distance.',
      'Find a doctor, or talk to one from home.',
    ],
    specialities: [
      {
        title: ['Deuxième avis', 'Second opinion'],
        text: [
          '<p>Un spécialiste relit votre dossier en sept jours.</p>',
          '<p>A specialist reviews your file within seven days.</p>',
        ],
      },
    ],
    hasFinder: true,
  },
  as: {
    name: ['Autres services', 'Other services'],
    intro: [
      'L’audition, la prévention et l’aide aux proches.',
      'Hearing, prevention and help for relatives.',
    ],
    specialities: [
      {
        title: ['Audition', 'Hearing'],
        text: [
          '<p>Un équipement suivi pendant quatre ans, sans supplément.</p>',
          '<p>Hearing aids looked after for four years, at no extra cost.</p>',
        ],
      },
    ],
    hasFinder: true,
    hasBooklet: true,
  },
};

/**
 * Shorthand for a content with exactly one speciality and a booklet. It sets no finder, quote,
 * advantage or applications, so `serviceRecord` marks all of those as inactive.
 */
const benefitsContent = (name: Texts, intro: Texts, title: Texts, text: Texts): ServiceContent => ({
  name,
  intro,
  specialities: [{ title, text }],
  hasBooklet: true,
});

/** The expatriate edition: several records make one page. */
export const benefitsContents: Record<string, ServiceContent[]> = {
  assistor: [
    benefitsContent(
      ['Mon assisteur', 'Assistance'],
      ['Une équipe vous répond jour et nuit.', 'A team answers you day and night.'],
      ['Avant le départ', 'Before you leave'],
      [
        '<p>Vaccins, visas et conseils pour votre pays.</p>',
        '<p>Vaccines, visas and advice for your country.</p>',
      ],
    ),
    benefitsContent(
      ['Mon assisteur sur place', 'Assistance on the spot'],
      [
        'Où que vous soyez, un médecin parle votre langue.',
        'Wherever you are, a doctor speaks your language.',
      ],
      ['Sur place', 'On the spot'],
      [
        '<p>Une adresse de confiance près de vous, et un interprète au besoin.</p>',
        '<p>A trusted address near you, and an interpreter if need be.</p>',
      ],
    ),
  ],
  expatriation: [
    benefitsContent(
      ['Départ et expatriation', 'Departure and expatriation'],
      ['Votre installation, pas à pas.', 'Settling in, step by step.'],
      ['Votre arrivée', 'Your arrival'],
      ['<p>Logement, école et démarches.</p>', '<p>Housing, school and formalities.</p>'],
    ),
  ],
  medical: [
    benefitsContent(
      ['Frais médicaux', 'Healthcare expenses'],
      ['Vos soins remboursés dans le monde entier.', 'Your care refunded all over the world.'],
      ['Se faire rembourser', 'Getting a refund'],
      [
        '<p>Envoyez vos factures depuis votre espace.</p>',
        '<p>Send your invoices from your space.</p>',
      ],
    ),
  ],
  hospitalisation: [
    benefitsContent(
      ['Hospitalisation', 'Hospitalization'],
      ['L’hôpital est payé directement.', 'The hospital is paid directly.'],
      ['Avant votre admission', 'Before you are admitted'],
      [
        '<p>Prévenez votre assisteur au moins cinq jours avant.</p>',
        '<p>Tell your assistance service at least five days ahead.</p>',
      ],
    ),
  ],
};

/** `prefix1`, `prefix2` and so on, as the back office numbers what would be a list. */
const numbered = <Entry>(
  entries: Entry[],
  fields: Record<string, (entry: Entry) => string>,
): Record<string, string> =>
  Object.fromEntries(
    entries.flatMap((entry, index) =>
      Object.entries(fields).map(([name, read]) => [`${name}${index + 1}`, read(entry)]),
    ),
  );

/** The back office's record of one category, in its own words. */
export function serviceRecord(content: ServiceContent, lang: string, networkLogo?: string) {
  // Only the exact code "en" gives English; "EN" or an unknown code falls back to French. The
  // index relies on the order of `Texts`, French at 0 and English at 1.
  const say = (texts: Texts) => texts[lang === 'en' ? 1 : 0];
  // The default spares the code below a check for missing applications: an empty list makes the
  // section inactive and adds no numbered fields. `quote` is renamed so that it does not hide the
  // helper of the same name.
  const { specialities, applications = [], advantage, quote: devis } = content;
  // Comparing the flags with true turns a missing one into false, whereas undefined would drop out
  // of the JSON. That does happen to `logo` when there is no network name, and to the title and
  // description of a missing advantage, so a reader of the record must not count on those fields.
  // `nomReseau` is sent either way.
  return {
    active: true,
    geolocalisationActive: content.hasFinder === true,
    garantieActive: content.hasBooklet === true,
    description: {
      active: true,
      nomLame: say(content.name),
      nomReseau: networkLogo ?? '',
      baseLine: say(content.intro),
      logo: networkLogo && logoAddress(networkLogo),
      ...numbered(specialities, {
        // Each function here reads one field from an entry, and the key is the prefix for its
        // number. The two specialities of `op` become `nomSpecialite1`, `descriptionSpecialite1`,
        // `nomSpecialite2` and `descriptionSpecialite2`. The numbers have no gaps, but no field
        // gives their count.
        nomSpecialite: ({ title }) => say(title),
        descriptionSpecialite: ({ text }) => say(text),
      }),
    },
    application: {
      active: applications.length > 0,
      nomLame: say(['Vos applications', 'Your applications']),
      introduction: say([
        '<p>Des outils en ligne pour aller plus loin.</p>',
        '<p>Online tools to go further.</p>',
      ]),
      ...numbered(applications, {
        // Numbered in the same way: for `op` in French, `nomApplication1` is "Essayage virtuel"
        // and `nomApplication2` is "Test de vue". Changing the order of the applications therefore
        // moves them to other fields.
        nomApplication: ({ name }) => say(name),
        descriptionApplication: ({ text }) => say(text),
        // Made from the translated name, so the same application asks for its logo as "Test de
        // vue" in French and as "Eye test" in English.
        logoApplication: ({ name }) => logoAddress(say(name)),
        lienApplication: ({ link }) => link,
      }),
    },
    lameAvantage: {
      active: !!advantage,
      titre: advantage && say(advantage.title),
      description: advantage && say(advantage.text),
    },
    lameDevis: devis
      ? {
          active: true,
          titre: say(devis.title),
          premiereDescription: say([
            '<p>Nos experts comparent votre devis aux prix de votre région.</p>',
            '<p>Our experts compare your quote with prices in your region.</p>',
          ]),
          deuxiemeDescription: say([
            '<p><em>Réponse sous deux jours ouvrés.</em></p>',
            '<p><em>Answer within two working days.</em></p>',
          ]),
          titreBlocGauche: say(['En ligne', 'Online']),
          blocGauche: say([
            '<p>Joignez une photo ou un PDF du devis.</p>',
            '<p>Attach a photo or a PDF of the quote.</p>',
          ]),
          titreBlocDroite: say(['À préparer', 'To have at hand']),
          blocDroite: say([
            '<ul><li>le devis daté</li><li>votre ordonnance</li></ul>',
            '<ul><li>the dated quote</li><li>your prescription</li></ul>',
          ]),
          libellePremierBouton: say(devis.button),
          lienPremierBouton: devis.request,
        }
      : { active: false },
  };
}
