import { pictureAddress } from '../../../outside/picture.ts';

const kinds = ['Offre', 'Juridique', 'Actualité'];
const titles = [
  'La prévention au bureau',
  'Télétravail : ce que dit la loi',
  'Une ligne d’écoute pour vos salariés',
  'Aménager un poste de travail',
  'Réforme du tiers payant',
  'Journée de la santé au travail',
  'Ateliers nutrition',
  'Obligations de l’employeur',
  'Nos nouveaux services',
];

const texts = {
  fr: ['Un service pour vos équipes', 'Parlons-en avec votre interlocuteur dédié.'],
  en: ['A service for your teams', 'Let us talk about it with your contact.'],
};

/** Articles for HR managers. The pages of that space ask for the numbers 7 and 16 by themselves. */
const ids = [7, 16, 20, 21, 22, 23, 24, 25, 26];

export function servicesPlus(lang: string) {
  const [teaser, text] = texts[lang === 'en' ? 'en' : 'fr'];
  return ids.map((id, row) => ({
    id,
    titre: titles[row],
    accroche: `<p>${teaser}</p>`,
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
        url: 'https://services.quorvane.example',
      },
    ],
    pieceJointes: id === 7 ? [{ cheminImage: pictureAddress('leaflet') }] : [],
    interlocutor: {
      titre: 'Votre interlocutrice',
      nom: 'Vasseur',
      prenom: 'Irène',
      telephone: '01 43 00 00 10',
      mail: 'irene.vasseur@quorvane.example',
      adresse: '12 rue des Tilleuls, 75012 Paris',
    },
  }));
}

export const storedFile = (id: string) => ({
  id: Number(id),
  resourcePath: pictureAddress(`service ${id}`),
});
