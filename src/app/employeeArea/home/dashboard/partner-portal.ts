/** Where some insurers gather their own health services. */
export interface PartnerPortal {
  /** The insurer's logo. */
  icon: string;
  link: string;
  /** Title and second line on the phone, in French everywhere. */
  titleapp: string;
  descapp: string;
  services: { value: string; icon: string }[];
}

const pictures = '/assets/images/axa-unip';

/** The broker's entries on the portal, by the insurer's code: the main brand's, then the second one's, then the insurer's name. */
const entries: Record<string, [logo: string, main: string, second: string, name: string]> = {
  AXA: ['axa', 'Quorvane4', 'Sandrel1', 'AXA'],
  UNIP: ['unip', 'Quorvane3', 'Sandrel2', 'UNIPREVOYANCE'],
};

const services = [
  { value: 'myeasysante', icon: `${pictures}/myeasysante.svg` },
  { value: 'hospiway', icon: `${pictures}/hospiway.png` },
  { value: 'teleconsultation', icon: `${pictures}/teleconsultation.png` },
];

/** Nothing for an insurer without a portal. */
export function partnerPortal(
  compagnie: string | undefined,
  { site, isSandrel }: { site: string; isSandrel: boolean },
): PartnerPortal | undefined {
  const entry = entries[compagnie ?? ''];
  if (!entry) return undefined;
  const [logo, main, second, name] = entry;
  return {
    icon: `${pictures}/${logo}.png`,
    link: `${site}/mapso/${isSandrel ? second : main}`,
    titleapp: 'Angel +',
    descapp: `Découvrir tous les services d’${name}`,
    services,
  };
}
