import type { Environment } from '@app/core/configuration/environment';
import type { LoginSpace, SpaceType } from '@app/records/login/login-space';

/** The space that a login opens on the platform where it was typed. */
export function chooseSpace(spaces: LoginSpace[], isDrhPlatform: boolean): LoginSpace {
  const [first, second] = spaces;
  return !second || (first.type === 'espaceDrh' && isDrhPlatform) ? first : second;
}

/** The address that serves a kind of space, when the page's own one does not. */
export function otherPlatform(
  type: SpaceType,
  isDrhPlatform: boolean,
  isBenefitsUrl: boolean,
  environment: Environment,
): string | null {
  const isHrSpace = type === 'espaceDrh';
  if (isHrSpace === isDrhPlatform) return null;
  if (isHrSpace) return isBenefitsUrl ? environment.drhWebAppUrlQB : environment.drhWebAppUrl;
  return isBenefitsUrl ? environment.webAppUrlQB : environment.webAppUrl;
}
