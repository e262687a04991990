/**
 * Builds the links to useful sites as plain data. Two fixed lists of public bodies are made when
 * the module loads; `usefulSites` picks one by edition and, unless the brand is Sandrel, puts two
 * links with addresses from the settings in front.
 */
export interface UsefulSite {
  logo: string;
  alt: string;
  /** A translation key, or a name that is the same in all languages. */
  title: string;
  content: string;
  address: string;
}

interface Reader {
  isSandrel: boolean;
  isBenefits: boolean;
  companySite: string;
  socialDataSite: string;
}

/**
 * `name` only forms the content key: 'urssaf' gives `drh.link.urssaf.content`, while the title
 * 'Urssaf' is passed on as it stands.
 */
const site = (
  logo: string,
  alt: string,
  title: string,
  name: string,
  address: string,
): UsefulSite => ({
  logo: `assets/logo/${logo}`,
  alt: `Logo ${alt}`,
  title,
  content: `drh.link.${name}.content`,
  address,
});
/**
 * For sites whose title is translated too: 'ministry' gives `drh.link.ministry.title` beside
 * `drh.link.ministry.content`.
 */
const titled = (logo: string, alt: string, name: string, address: string) =>
  site(logo, alt, `drh.link.${name}.title`, name, address);

const publicBodies = [
  titled('logo_am.png', 'Assurance Maladie', 'ameli.healthcare', 'https://annuairesante.ameli.fr'),
  titled(
    'logo_am.png',
    'Assurance Maladie',
    'ameli.employerSpace',
    'https://www.ameli.fr/entreprise',
  ),
  titled(
    'logo_securitesociale.png',
    'Securite Social',
    'socialSecurity',
    'https://www.securite-sociale.fr',
  ),
  titled(
    'logo_servicepublic.jpg',
    'Service Public',
    'publicService',
    'https://entreprendre.service-public.fr',
  ),
  site('logo_urssaf.png', 'URSSAF', 'Urssaf', 'urssaf', 'https://www.urssaf.fr'),
  site(
    'logo_legifrance.jpg',
    'Legifrance',
    'Legifrance',
    'legiFrance',
    'https://www.legifrance.gouv.fr',
  ),
];

/**
 * Takes the place of `publicBodies` in the benefits edition, so a site wanted in both editions
 * must stand in both lists.
 */
const bodiesForExpatriates = [
  titled('logo_cfe.jpg', 'CFE', 'CFE', 'https://www.cfe.fr'),
  titled(
    'logo_mae.png',
    'Ministère des affaires étrangères',
    'ministry',
    'https://www.diplomatie.gouv.fr',
  ),
  site(
    'logo_cnms.png',
    'CNMS',
    'CNMS (Caisse Nationale Militaire de Sécurité Sociale)',
    'CNMS',
    'https://www.cnmss.fr',
  ),
];

/** Sites that an HR manager needs: the broker's own, then public bodies. */
export const usefulSites = ({
  isSandrel,
  isBenefits,
  companySite,
  socialDataSite,
}: Reader): UsefulSite[] => [
  ...(isSandrel
    ? []
    : [
        site('quorvane.svg', 'Quorvane', 'Quorvane', 'quorvane', companySite),
        titled('logo_quorvane_social.png', 'Quorvane', 'socialData', socialDataSite),
      ]),
  ...(isBenefits ? bodiesForExpatriates : publicBodies),
];
