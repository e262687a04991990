/*
 * Holds the news as pairs of French and English texts and unfolds them, once at load, into a flat
 * list with one article per language. Stories are grouped under the key that becomes
 * `articleType`, and the place of a group and of a story within it gives the article its number.
 * The order of both therefore decides the numbers as well as the order of the list. The two
 * articles of a pair point at each other through `otherLangueId`.
 */
import { pictureAddress } from '../../../outside/picture.ts';

/** French, then English. */
type Texts = readonly [string, string];

/**
 * One story before it is split by language. `name` is not translated: both articles carry it
 * unchanged, and both get their picture from it.
 */
interface Story {
  name: string;
  title: Texts;
  /**
   * Plain text, unlike the paragraphs: the paragraph tags around it are added when the article is
   * built.
   */
  teaser: Texts;
  /**
   * Each entry is one block of HTML in both languages. The blocks are joined with nothing between
   * them, so each one brings its own tags.
   */
  paragraphs: Texts[];
}

/**
 * The paragraphs are rest arguments, so a story may have as many pairs as it needs. With none,
 * `texte` would be empty.
 */
const story = (name: string, title: Texts, teaser: Texts, ...paragraphs: Texts[]): Story => ({
  name,
  title,
  teaser,
  paragraphs,
});

/**
 * The order of the keys and of the stories is part of the data, since the numbers derive from it.
 * A story inserted at the front of a group shifts the numbers of those behind it, while one added
 * at the end leaves them alone.
 */
const stories: Record<string, Story[]> = {
  ActuSante: [
    story(
      'sommeil',
      ['Mieux dormir en hiver', 'Sleep better in winter'],
      [
        'Le jour baisse, le sommeil aussi. Quatre gestes simples.',
        'Days are short, and so is sleep. Four simple habits.',
      ],
      [
        '<p>La lumière du matin règle notre horloge. <strong>Sortez dix minutes</strong> avant midi.</p>',
        '<p>Morning light sets our clock. <strong>Go out for ten minutes</strong> before noon.</p>',
      ],
      [
        '<ul><li>une chambre à 18 °C</li><li>pas d’écran la dernière heure</li><li>les mêmes heures, le week-end aussi</li></ul>',
        '<ul><li>a bedroom at 18 °C</li><li>no screen in the last hour</li><li>the same hours at weekends</li></ul>',
      ],
    ),
    story(
      'grippe',
      ['Grippe : le bon moment pour se faire vacciner', 'Flu: the right time for your jab'],
      ['La protection met deux semaines à venir.', 'Protection takes two weeks to build up.'],
      [
        '<p>Votre pharmacien vaccine sans ordonnance. <a href="https://www.sante.example/grippe">Voir les personnes concernées</a>.</p>',
        '<p>Your pharmacist vaccinates without prescription. <a href="https://www.sante.example/grippe">See who is concerned</a>.</p>',
      ],
    ),
    story(
      'dos',
      ['Mal de dos : bouger soulage', 'Back pain: moving helps'],
      ['Le repos au lit n’est plus conseillé.', 'Bed rest is no longer advised.'],
      [
        '<p style="color: red; font-size: 30px">Marchez un peu chaque heure.</p>',
        '<p style="color: red; font-size: 30px">Walk a little every hour.</p>',
      ],
    ),
    story(
      'yeux',
      ['Écrans : reposer ses yeux', 'Screens: rest your eyes'],
      ['La règle des vingt minutes.', 'The rule of twenty minutes.'],
      [
        '<p>Toutes les vingt minutes, regardez au loin pendant vingt secondes.</p>',
        '<p>Every twenty minutes, look far away for twenty seconds.</p>',
      ],
    ),
    story(
      'dents',
      ['Les dents des enfants', 'Children’s teeth'],
      ['Un rendez-vous offert tous les trois ans.', 'A free appointment every three years.'],
      [
        '<p>De 3 à 24 ans, l’examen est pris en charge sans avance de frais.</p>',
        '<p>From 3 to 24 years of age, the check-up is paid for in full.</p>',
      ],
    ),
    story(
      'audition',
      ['Protéger son audition', 'Protect your hearing'],
      ['Au concert comme au casque.', 'At concerts and with headphones.'],
      [
        '<p>Après une soirée bruyante, offrez une journée de calme à vos oreilles.</p>',
        '<p>After a loud evening, give your ears a quiet day.</p>',
      ],
    ),
    story(
      'stress',
      ['Souffler au travail', 'Take a breath at work'],
      ['Trois minutes suffisent.', 'Three minutes are enough.'],
      [
        '<p>Inspirez cinq secondes, expirez cinq secondes, six fois par minute.</p>',
        '<p>Breathe in for five seconds, out for five, six times a minute.</p>',
      ],
    ),
    story(
      'alimentation',
      ['Cinq fruits et légumes, sans y penser', 'Five a day without thinking'],
      ['Frais, surgelés ou en soupe.', 'Fresh, frozen or in a soup.'],
      [
        '<p>Une soupe du soir compte déjà pour deux.</p>',
        '<p>A soup in the evening already counts for two.</p>',
      ],
    ),
  ],
  InfoQuorvane: [
    story(
      'releves',
      ['Vos relevés, tous au même endroit', 'All your statements in one place'],
      ['Deux ans de relevés à télécharger.', 'Two years of statements to download.'],
      [
        '<p>Ouvrez « Mes décomptes » pour les retrouver mois par mois.</p>',
        '<p>Open “My statements” to find them month by month.</p>',
      ],
    ),
    story(
      'carte',
      ['Votre nouvelle carte de tiers payant', 'Your new third-party-payment card'],
      ['Elle est valable dès le 1er janvier.', 'It is valid from 1 January.'],
      [
        '<p>Téléchargez-la et montrez-la depuis votre téléphone.</p>',
        '<p>Download it and show it on your phone.</p>',
      ],
    ),
    story(
      'beneficiaires',
      ['Un enfant de plus ? Dites-le-nous', 'One more child? Let us know'],
      ['Ses soins sont couverts dès la naissance.', 'Care is covered from birth.'],
      [
        '<p>Envoyez l’acte de naissance depuis « Mes demandes ».</p>',
        '<p>Send the birth certificate from “My requests”.</p>',
      ],
    ),
  ],
};

/** Every article in both languages, each knowing the number of its other one. */
export const articles = Object.entries(stories).flatMap(([articleType, list], type) =>
  list.flatMap(({ name, title, teaser, paragraphs }, row) =>
    ['fr', 'en'].map((langueId, lang) => {
      // The thousands tell the group, the tens the story and the last digit the language. `dos` is
      // in group 0, row 2, so it gets 1020 in French and 1021 in English. A group must stay at 100
      // stories or fewer: row 100 of the first would reach 2000, the first number of the second.
      const id = (language: number) => 1000 * (type + 1) + 10 * row + language;
      // `lang` is the index in the array of codes and also in each pair of texts, so that array
      // must keep the order of `Texts`. `1 - lang` swaps 0 and 1 and so gives the number of the
      // other article.
      return {
        id: id(lang),
        name,
        urlImage: pictureAddress(name),
        titre: title[lang],
        accroche: `<p>${teaser[lang]}</p>`,
        texte: paragraphs.map((texts) => texts[lang]).join(''),
        langueId,
        otherLangueId: id(1 - lang),
        articleType,
      };
    }),
  ),
);
