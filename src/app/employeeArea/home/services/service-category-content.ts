/*
 * Turns category records, with their numbered fields and active flags, into the content of one
 * page. One reader takes a single record and the other merges several; both get the network,
 * advantage and quote from `sharedParts` and use the same helpers for headings and numbered lists.
 * Parts that are inactive or missing come out as null, an empty object or an empty list. Only the
 * reader of a single record adds the member's token to application links.
 */
import { removeHtml } from '@app/core/reference/texts';
import type {
  ApplicationRecord,
  BenefitsServiceRecord,
  DescriptionRecord,
  HealthNetworkRecord,
  ServiceCategoryRecord,
} from './service-category-record';

export interface ServiceDescription {
  title: string;
  /** HTML */
  content: string;
  /** 1 to 4 */
  position: number;
}

export interface ServiceApplication {
  name: string;
  /** HTML */
  description: string;
  link: string;
  logo: string;
  position: number;
}

/** All HTML but the titles. */
export interface QuoteBlade {
  title: string;
  description: string;
  caution: string;
  leftTitle: string;
  leftBlock: string;
  rightTitle: string;
  rightBlock: string;
  /** One button at most, its label as plain text. */
  btnList: { libelle: string; link: string }[];
}

/** What the page of one category shows, blade by blade. */
export interface ServiceCategoryContent {
  geolocalisationActive: boolean;
  garantieActive: boolean;
  network?: HealthNetworkRecord | null;
  logo?: string | null;
  lameDescription: { name?: string; network?: string; baseline?: string };
  /**
   * Null when a single record has no active description; a page made of several records has an
   * empty list instead.
   */
  descriptionList: ServiceDescription[] | null;
  lameApplication: { title?: string; baseline?: string };
  applicationList: ServiceApplication[] | null;
  lameAvantage: { title: string; description: string } | null;
  lameDevis: QuoteBlade | null;
}

/**
 * `as const` keeps the numbers as literal types, so that a key such as `nomSpecialite${position}`
 * is checked against the fields of the record.
 */
const positions = [1, 2, 3, 4] as const;

/** `partnerCode` names the broker to the first network. */
export function readServiceContent(
  record: ServiceCategoryRecord,
  partnerCode: string,
): ServiceCategoryContent {
  // Only the first description counts. A null, missing or empty list gives undefined here and so
  // ends in the empty description below.
  const description = record.description?.[0];
  const { application } = record;
  return {
    ...sharedParts(record),
    ...(description?.active
      ? { ...descriptionHead(description), descriptionList: descriptions(description) }
      : { lameDescription: {}, descriptionList: null }),
    ...(application?.active
      ? {
          lameApplication: applicationHead(application),
          applicationList: applications(application).map((entry) => ({
            ...entry,
            link: withToken(entry.link, record.reseauSante, partnerCode),
          })),
        }
      : { lameApplication: {}, applicationList: null }),
  };
}

/** The records are active, at least one of them. */
export function readBenefitsContent(
  records: readonly BenefitsServiceRecord[],
): ServiceCategoryContent {
  // The flags, network, advantage and quote come from this record alone, even where later ones
  // differ. It has to exist, since `sharedParts` would throw on undefined.
  const [first] = records;
  // Filters and unwraps in one step: an active description comes out as one item, and an inactive
  // or missing one as an empty list, which `flatMap` drops.
  const described = records.flatMap(({ description }) => (description?.active ? description : []));
  const applied = records.flatMap(({ application }) => (application?.active ? application : []));
  // The last active description gives the page its name and logo, while the list keeps the order
  // of the records: "one", "two" and an inactive third make a page called "two" that lists "one"
  // and then "two".
  const last = described.at(-1);
  return {
    ...sharedParts(first),
    ...(last ? descriptionHead(last) : { lameDescription: {} }),
    descriptionList: described.flatMap(descriptions),
    lameApplication:
      applied.length > 0 && first.application ? applicationHead(first.application) : {},
    applicationList: applied.flatMap(applications),
  };
}

/**
 * Leaves out description and application, which the two readers treat differently.
 */
function sharedParts({
  geolocalisationActive,
  garantieActive,
  reseauSante,
  lameAvantage,
  lameDevis,
}: ServiceCategoryRecord<unknown>) {
  return {
    geolocalisationActive,
    garantieActive,
    network: reseauSante,
    lameAvantage: lameAvantage?.active
      ? { title: lameAvantage.titre, description: lameAvantage.description }
      : null,
    lameDevis: lameDevis?.active ? quote(lameDevis) : null,
  };
}

function quote(record: NonNullable<ServiceCategoryRecord['lameDevis']>): QuoteBlade {
  // A button needs both label and link; if either is missing or empty, there is none.
  const { libellePremierBouton: label, lienPremierBouton: link } = record;
  return {
    title: record.titre,
    description: record.premiereDescription,
    caution: record.deuxiemeDescription,
    leftTitle: record.titreBlocGauche,
    leftBlock: record.blocGauche,
    rightTitle: record.titreBlocDroite,
    rightBlock: record.blocDroite,
    btnList: label && link ? [{ libelle: removeHtml(label), link }] : [],
  };
}

/**
 * The logo comes with the heading, so a page without an active description has none. An empty
 * string becomes null.
 */
const descriptionHead = ({ nomLame, nomReseau, baseLine, logo }: DescriptionRecord) => ({
  lameDescription: { name: nomLame, network: nomReseau, baseline: baseLine },
  logo: logo || null,
});

const applicationHead = ({ nomLame, introduction }: ApplicationRecord) => ({
  title: nomLame,
  baseline: introduction,
});

/**
 * Positions are unique within one record only: when several records make a page, the same position
 * can occur more than once.
 */
const descriptions = (record: DescriptionRecord): ServiceDescription[] =>
  positions.flatMap((position) => {
    const title = record[`nomSpecialite${position}`];
    const content = record[`descriptionSpecialite${position}`];
    // A gap does not renumber what follows: with entries 1 and 3 filled in, the positions stay 1
    // and 3.
    return title && content ? { title, content, position } : [];
  });

const applications = (record: ApplicationRecord): ServiceApplication[] =>
  positions.flatMap((position) => {
    const name = record[`nomApplication${position}`];
    const description = record[`descriptionApplication${position}`];
    const logo = record[`logoApplication${position}`];
    const link = record[`lienApplication${position}`];
    // All four fields are required; an entry without a logo, for instance, is left out altogether.
    return name && description && logo && link ? { name, description, link, logo, position } : [];
  });

/** Signs the member in at the first network's own site, with the token as its link carries it. */
function withToken(
  link: string,
  network: HealthNetworkRecord | null | undefined,
  partnerCode: string,
): string {
  if (network?.id !== '1' || !link.includes('mysanteclair')) return link;
  // Takes the raw characters up to the next "&" or "#", so "?idJeton=a%2Bb%26c&x=1" gives
  // "a%2Bb%26c", still encoded for its place in the new link. Without a match the empty array
  // leaves `token` undefined, and the link is returned as it came.
  const [, token] = /[?&]idJeton=([^&#]+)/.exec(network.lienGeolocalisation ?? '') ?? [];
  return token ? `${link}&idJeton=${token}&idPart=${partnerCode}` : link;
}
