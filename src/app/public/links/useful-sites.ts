/**
 * Holds the sites that UsefulLinks can show, as plain data with texts in French and, for some, in
 * English. The component filters the array by audience and language but keeps its order, so the
 * order here is the order of the cards. A new site needs only a new entry, with no change to the
 * component.
 */
interface SiteText {
  /**
   * Reaches the card through interpolation, as the text does, so markup in either would appear as
   * plain characters.
   */
  heading: string;
  text: string;
}

/**
 * One entry makes one card at most: the component takes the English or the French text, not both.
 */
export interface UsefulSite {
  address: string;
  /**
   * Required, because it is what shows in any language other than English.
   */
  fr: SiteText;
  /** Without it, the site is only worth a visit for those who read French. */
  en?: SiteText;
  /**
   * Either true or left out. An entry that has it shows only when the component's input of the
   * same name is true.
   */
  forExpatriates?: true;
}

/**
 * With that input false, French gives four cards and English three; with it true, five and four.
 */
export const usefulSites: UsefulSite[] = [
  {
    address: 'https://annuairesante.ameli.fr',
    fr: {
      heading: 'Avant de consulter un professionnel de santé, vérifiez ses tarifs\u00a0!',
      text: 'L’annuaire santé de l’Assurance Maladie indique, pour chaque professionnel de santé, les actes qu’il pratique et ses tarifs moyens. Vous y voyez aussi s’il accepte la carte Vitale et s’il a adhéré à l’option de pratique tarifaire maîtrisée (OPTAM), qui limite les dépassements d’honoraires.',
    },
    en: {
      heading: 'Before seeing a healthcare professional, get their prices checked!',
      text: 'The health directory of the French public health insurance (Assurance Maladie) lists what each healthcare professional does and their average fees. It also tells you whether they accept the carte Vitale and whether they have joined the controlled-fees option (OPTAM), which limits extra charges.',
    },
  },
  {
    address: 'https://www.ameli.fr',
    fr: {
      heading: 'Consultez les remboursements de l’Assurance maladie sur Ameli',
      text: 'Sur le site Ameli, retrouvez les derniers remboursements que l’Assurance Maladie a versés sur votre compte bancaire. Vous y trouvez aussi des informations sur les maux du quotidien, les maladies graves et les offres de prévention.',
    },
    en: {
      heading: 'Ameli',
      text: 'On the Ameli website you can see the latest reimbursements that the public health insurance has paid into your bank account. It also has information on everyday ailments, serious illnesses and prevention offers.',
    },
  },
  {
    address: 'https://www.securite-sociale.fr',
    fr: {
      heading: 'Plus d’informations sur la Sécurité sociale',
      text: 'Le portail du service public de la Sécurité sociale vous renseigne sur la maladie, les accidents du travail et bien d’autres sujets.',
    },
    en: {
      heading: 'Social Security',
      text: 'The public-service portal of the French social security informs you about illness, accidents at work and many other subjects.',
    },
  },
  {
    address: 'https://www.cfe.fr',
    forExpatriates: true,
    fr: {
      heading: 'La CFE, un site dédié aux expatriés',
      text: 'La Caisse des Français de l’Étranger (CFE) est la sécurité sociale des Français qui vivent hors de France. Un salarié expatrié choisit les risques pour lesquels il s’y assure\u00a0: maladie, maternité, invalidité, accident du travail ou vieillesse.',
    },
    en: {
      heading: 'The CFE, a site dedicated to expats',
      text: 'The Caisse des Français de l’Étranger (CFE) is the social-security fund for French people living abroad. Expatriate employees choose the risks they insure with it: illness, maternity, disability, accidents at work or old age.',
    },
  },
  {
    address: 'https://www.pasteur-lille.fr/vaccinations-voyages',
    fr: {
      heading: 'Métis, des conseils médicaux aux voyageurs',
      text: 'Ce site de médecine des voyages de l’Institut Pasteur de Lille vous indique, pour chaque destination, les vaccins recommandés et les traitements à prévoir. Il présente en détail sept grandes maladies tropicales et du voyage, et une carte des zones de paludisme qui suit les recommandations sanitaires nationales. L’institut vous reçoit aussi en consultation avant et après votre voyage.',
    },
  },
];
