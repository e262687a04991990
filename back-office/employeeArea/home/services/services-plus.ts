/*
 * Builds the articles for HR managers from parallel lists, in which the row of a number in `ids`
 * picks its title and its kind. Teaser and text follow the language, while titles and kinds are
 * French in both. Most pictures are given as numbers derived from the article's own, and
 * `storedFile` turns such a number into an address.
 */
import { pictureAddress } from '../../../outside/picture.ts';

const kinds = ['Offre', 'Juridique', 'Actualité'];
/**
 * Runs parallel to `ids`, nine titles for nine numbers, so a change in the length or order of one
 * needs the same in the other.
 */
const titles = [
  'Une ligne d’écoute pour vos salariés',
  'Qui peut être dispensé ?',
  'La prévention au bureau',
  'Aménager un poste de travail',
  'Réforme du tiers payant',
  'Journée de la santé au travail',
  'Ateliers nutrition',
  'Télétravail : ce que dit la loi',
  'Nos nouveaux services',
];

const texts = {
  fr: ['Un service pour vos équipes', 'Parlons-en avec votre interlocuteur dédié.'],
  en: ['A service for your teams', 'Let us talk about it with your contact.'],
};

/**
 * Keyed by article number. An entry here replaces the general teaser, and articles without one
 * keep it.
 */
const notices: Record<number, { fr: string; en: string }> = {
  7: {
    fr: 'Des psychologues répondent à vos salariés, jour et nuit.',
    en: 'Psychologists answer your employees, day and night.',
  },
  16: {
    fr: 'Un salarié couvert ailleurs peut demander à être dispensé de la complémentaire santé.',
    en: 'Employees who are covered elsewhere may ask to be exempted from the health cover.',
  },
};

/** Articles for HR managers. The contract's page shows the numbers 7 and 16 as its notices. */
const ids = [7, 16, 20, 21, 22, 23, 24, 25, 26];

/**
 * Any code but "en" becomes "fr", so the lookup in `texts` cannot miss. Kinds repeat every three
 * rows: row 3, article 21, is an "Offre" again. Picture numbers are ten times the article's plus 0
 * to 3, so article 7 has 70 to 73 and no two articles overlap. Article 16, in row 1, has null for
 * its portrait.
 */
export function servicesPlus(lang: string) {
  const language = lang === 'en' ? 'en' : 'fr';
  const [teaser, text] = texts[language];
  return ids.map((id, row) => ({
    id,
    titre: titles[row],
    accroche: `<p>${notices[id]?.[language] ?? teaser}</p>`,
    texte: `<p>${text}</p><ul><li>sur site</li><li>à distance</li></ul>`,
    categorie: kinds[row % 3],
    categorieType: kinds[row % 3],
    cheminImagePortrait: row === 1 ? null : { id: 10 * id },
    cheminImagePaysage: { id: 10 * id + 1 },
    servicePlusAttachments: [
      { cheminImage: { id: 10 * id + 2 }, titre: 'Brochure', texte: 'Tout le service en une page' },
    ],
    servicePlusLinks: [
      {
        cheminImage: { id: 10 * id + 3 },
        titre: 'En savoir plus',
        url: 'https://services.example',
      },
    ],
    pieceJointes: id === 7 ? [{ cheminImage: pictureAddress('leaflet') }] : [],
    interlocutor: {
      titre: 'Votre interlocutrice',
      nom: 'Vasseur',
      prenom: 'Irène',
      telephone: '01 43 00 00 10',
      mail: 'irene.vasseur@exemple.fr',
      adresse: '12 rue des Tilleuls, 75012 Paris',
    },
  }));
}

/**
 * Answers for whatever number is asked, without looking whether an article uses it.
 */
export const storedFile = (id: string) => ({
  id: Number(id),
  resourcePath: pictureAddress(`service ${id}`),
});
