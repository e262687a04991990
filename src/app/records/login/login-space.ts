import type { ZephAnswer } from '@app/core/http/zeph-context';

export type SpaceType = 'espaceDrh' | 'espacePreAdhesion' | 'espaceSalarie';

/** One space that a login opens. */
export interface LoginSpace {
  type: SpaceType;
  redirectUrl: string;
  /** Generation of the portal behind the space; 1 is an older one, outside this application. */
  version: number;
  /** "N" for an account that was never activated. */
  topActiv: string;
}

type RedirectField =
  SpaceType | `${SpaceType}Url` | `${SpaceType}Version` | 'topActivRh' | 'topActivSal';

/** What the gateway knows about a login: "O" for each space that it has. */
export type LoginRedirectResponse = ZephAnswer & Partial<Record<RedirectField, string>>;

const spaceTypes: SpaceType[] = ['espaceDrh', 'espacePreAdhesion', 'espaceSalarie'];

/** The HR space counts even without an address, the two others do not. */
export function spacesOf(reply: LoginRedirectResponse): LoginSpace[] {
  return spaceTypes
    .filter((type) => reply[type] === 'O' && (type === 'espaceDrh' || reply[`${type}Url`]))
    .map((type) => ({
      type,
      redirectUrl: reply[`${type}Url`] ?? '',
      version: parseInt(reply[`${type}Version`] ?? '', 10),
      topActiv: (type === 'espaceDrh' ? reply.topActivRh : reply.topActivSal) ?? '',
    }));
}
