/*
 * Holds the French wording of the questions that `internationalFaqEn` has in English, with the
 * same ids in the same order. Only the texts differ: an answer is again a list of strings and
 * links, and a link names a target from `FaqTarget`, not an address. The sentences are cut where
 * French wants the link, which need not be where English has it. Whoever changes one language
 * should compare the entry with the same id in the other, since nothing in the types ties the two
 * arrays together.
 */
import { type FaqTopic, to } from './international-faq';

/**
 * A link may stand at the start, in the middle or near the end of an answer, and more than once.
 * `r8` has five pieces: text, a link to `requests`, text, a second link to `requests` in other
 * words, and the closing full stop. French puts a space before a colon, so the string after the
 * link in `r5` begins with " : " where the English one begins with ": ". The target comes first in
 * `to` and the words second; swapping them does not compile, as the words are no `FaqTarget`. An
 * answer without links, such as `r4`, is still a list, of one string.
 */
export const internationalFaqFr: FaqTopic[] = [
  {
    id: 'q0',
    subject: 'Me connecter',
    questions: [
      {
        id: 'r1',
        question: 'J’ai perdu mon identifiant ou mon mot de passe. Que faire ?',
        answer: [
          'Sur la page de connexion, choisissez « J’ai oublié mon identifiant ». Pour le mot de passe, saisissez d’abord votre identifiant, puis choisissez « J’ai oublié mon mot de passe ». Une fois connecté, vous pouvez changer l’un et l’autre dans « Mes paramètres ».',
        ],
      },
    ],
  },
  {
    id: 'q1',
    subject: 'Mes remboursements',
    questions: [
      {
        id: 'r2',
        question: 'Combien suis-je remboursé ?',
        answer: [
          'Le tableau des garanties de votre ',
          to('booklet', 'livret d’accueil'),
          ' donne le remboursement prévu pour chaque type de soins. Ce qui vous a déjà été remboursé se trouve dans « Remboursements ».',
        ],
      },
      {
        id: 'r3',
        question: 'Comment obtenir une attestation de couverture ?',
        answer: [
          to('certificate', 'Demandez-la en ligne'),
          ', en français ou en anglais, pour les frais de santé, la responsabilité civile ou l’assistance rapatriement. Il faut le temps de la préparer : faites votre demande dès que vous connaissez vos dates de départ et de retour.',
        ],
      },
      {
        id: 'r4',
        question: 'Quel numéro d’adhérent indiquer pour un remboursement ?',
        answer: [
          'Aucun si vous faites votre demande en ligne : vous êtes connecté, nous savons qu’elle vient de vous. Si un formulaire papier vous le demande et que vous ne l’avez pas, contactez-nous : nos coordonnées sont sur la page « Contact ».',
        ],
      },
      {
        id: 'r5',
        question: 'Comment envoyer mes demandes de remboursement ?',
        answer: [
          to('refund', 'En ligne'),
          ' : indiquez la personne soignée, le pays, la monnaie et le montant, puis joignez vos justificatifs en PDF ou en photo. Le temps de traitement dépend du dossier ; un justificatif manquant ou illisible l’allonge.',
        ],
      },
      {
        id: 'r6',
        question: 'Quand serai-je remboursé ?',
        answer: [
          'Un remboursement versé apparaît dans « Remboursements », avec sa date. Vous ne l’y trouvez pas ? Vérifiez que vous avez joint tous les justificatifs, et que votre compte est à jour dans « Mon identité / IBAN ».',
        ],
      },
      {
        id: 'r7',
        question: 'Comment savoir si une dépense sera prise en charge ?',
        answer: [
          'Consultez le tableau des garanties de votre ',
          to('booklet', 'livret d’accueil'),
          '. Pour une dépense importante, envoyez-nous le devis avant les soins, avec « Démarches » puis « Envoyer un devis » : nous vous dirons ce que nous remboursons et ce qui reste à votre charge.',
        ],
      },
      {
        id: 'r8',
        question: 'Que faire du formulaire d’entente préalable ?',
        answer: [
          'Vous le trouvez dans « Mes documents », en plusieurs langues. Faites-le remplir par votre praticien et envoyez-le avec le devis, depuis ',
          to('requests', 'la page des demandes'),
          '. Si les soins ont déjà eu lieu, joignez-le à votre demande de remboursement, ',
          to('requests', 'au même endroit'),
          '.',
        ],
      },
      {
        id: 'r9',
        question: 'Comment savoir si ma demande est bien arrivée ?',
        answer: [
          'Après l’envoi, l’écran affiche « Votre demande a bien été prise en compte. » Si vous n’avez pas vu ce message, recommencez depuis ',
          to('requests', 'la page des demandes'),
          '.',
        ],
      },
      {
        id: 'r10',
        question: 'Où trouver une feuille de soins, en France ou à l’étranger ?',
        answer: [
          'En France, votre praticien vous la remet. À l’étranger, faites-lui remplir le formulaire « Demande de remboursement » : il est dans ',
          to('documents', 'vos documents'),
          ', en plusieurs langues.',
        ],
      },
      {
        id: 'r11',
        question: 'Quel taux de change est appliqué ?',
        answer: [
          'Celui du jour des soins. Dans « Remboursements », les filtres vous laissent choisir entre l’euro et la monnaie locale.',
        ],
      },
    ],
  },
  {
    id: 'q2',
    subject: 'Assistance',
    questions: [
      {
        id: 'r30',
        question: 'Comment joindre l’assistance ?',
        answer: [
          'Le numéro est sur votre carte d’assistance : affichez-la depuis l’accueil et gardez-la sur vous. Nos autres coordonnées sont sur ',
          to('contact', 'la page « Contact »'),
          '.',
        ],
      },
    ],
  },
  {
    id: 'q3',
    subject: 'Mes démarches',
    questions: [
      {
        id: 'r40',
        question: 'Ai-je une carte de tiers payant ?',
        answer: [
          'Votre espace contient une carte d’assistance, pas de carte de tiers payant. En général, vous réglez donc vos soins, puis vous en demandez le remboursement en ligne.',
        ],
      },
      {
        id: 'r41',
        question: 'Suis-je concerné par la télétransmission ?',
        answer: [
          'Non, vous n’avez rien à activer : c’est vous qui envoyez vos demandes de remboursement, en ligne. Si vous êtes affilié à la CFE, elles lui sont transmises automatiquement.',
        ],
      },
      {
        id: 'r42',
        question: 'Comment ajouter un conjoint ou un enfant ?',
        answer: [
          to('change', 'Faites la demande en ligne'),
          ' : choisissez l’ajout qui vous concerne et joignez un justificatif. Si votre entreprise gère elle-même ces changements, la page vous invite à voir votre service RH.',
        ],
      },
      {
        id: 'r43',
        question: 'Que faire en cas d’hospitalisation, à l’étranger ou en France ?',
        answer: [
          'En urgence, appelez les secours sur place, puis l’assistance, au numéro de votre carte d’assistance. Si l’hospitalisation est prévue, envoyez-nous avant l’admission le devis de l’établissement, avec « Démarches » puis « Envoyer un devis ».',
        ],
      },
      {
        id: 'r46',
        question: 'Mon enfant a plus de 20 ans et fait des études. Est-il couvert ?',
        answer: [
          'Votre ',
          to('booklet', 'livret d’accueil'),
          ' précise jusqu’à quel âge et à quelles conditions. S’il les remplit, envoyez-nous son certificat de scolarité avec ',
          to('change', 'une demande de modification'),
          '.',
        ],
      },
    ],
  },
];
