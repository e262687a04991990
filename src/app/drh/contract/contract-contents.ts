type Digit = 1 | 2 | 3 | 4;

/** Up to four specialities, each a name and its HTML text. */
export type Specialities = { active?: boolean } & Partial<
  Record<`${'nomSpecialite' | 'descriptionSpecialite'}${Digit}`, string | null>
>;

export interface CareNetwork {
  id?: number | string | null;
  active: boolean;
  nom: string;
  description?: Specialities[] | null;
}

export interface AssistanceProvider {
  active: boolean;
  assisteur: string;
  /** Code of its network. */
  reseau?: string | null;
  description?: Specialities | null;
}

/** A care network or an assistance provider, and what it offers. */
export interface ServiceBlock {
  name: string;
  /** `content` is HTML. */
  contentList: { name: string; content: string }[];
}

export interface ContractContents {
  blockList: ServiceBlock[];
  /** Psychological support is part of the contract. */
  isAsp: boolean;
}

/** A network that is listed twice shows once. */
export function readNetworks(networks: CareNetwork[]): ContractContents {
  const kept = networks
    .filter(({ active }) => active)
    .filter(({ id }, at, all) => !id || all.findIndex((other) => other.id === id) === at);
  const blockList = kept.map(({ nom, description }) => ({
    name: nom,
    contentList: (description ?? []).flatMap(readSpecialities),
  }));
  return { blockList, isAsp: false };
}

export function readProviders(providers: AssistanceProvider[]): ContractContents {
  const blockList = providers
    .filter(({ active }) => active)
    .map(({ assisteur, description }) => ({
      name: assisteur,
      contentList: readSpecialities(description ?? {}).map(({ name, content }) => ({
        name,
        content: linkAddresses(content),
      })),
    }));
  // Also when the provider itself is not shown.
  return { blockList, isAsp: providers.some(({ reseau }) => reseau === 'ASP') };
}

function readSpecialities(description: Specialities): ServiceBlock['contentList'] {
  if (!description.active) return [];
  return ([1, 2, 3, 4] as const).flatMap((digit) => {
    const name = description[`nomSpecialite${digit}`];
    const content = description[`descriptionSpecialite${digit}`];
    return name && content ? [{ name, content }] : [];
  });
}

/** Ready links and tags, which stay as they are, or a web address: its host, then the rest. */
const markupOrAddress =
  /<a\b[^]*?<\/a>|<[^>]*>|(https?:\/\/(?:www\.)?[-\w@:%.+~#=]{1,256}\.[a-z\d()]{1,6}\b)((?:&amp;|[-\w()@:%+.~#?&/=])*)/gi;

function linkAddresses(html: string): string {
  return html.replace(markupOrAddress, (found, host?: string) =>
    host ? `<a href="${found}" target="_blank">${host}</a>` : found,
  );
}
