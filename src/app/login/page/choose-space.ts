import type { Environment } from '@app/core/configuration/environment';
import type { LoginSpace } from '../login-space';

/** The space that a login opens on the platform where it was typed. */
export function chooseSpace(spaces: LoginSpace[], isDrhPlatform: boolean): LoginSpace {
  const [first, second] = spaces;
  return !second || (first.type === 'espaceDrh' && isDrhPlatform) ? first : second;
}

/** Where the user types the login again, when the space is served under another address. */
export function otherPlatform(
  space: LoginSpace,
  platform: { isDrhPlatform: boolean; isBenefitsUrl: boolean },
  environment: Environment,
): string | null {
  const isHrSpace = space.type === 'espaceDrh';
  if (isHrSpace === platform.isDrhPlatform) return null;
  if (isHrSpace)
    return platform.isBenefitsUrl ? environment.drhWebAppUrlQB : environment.drhWebAppUrl;
  return platform.isBenefitsUrl ? environment.webAppUrlQB : environment.webAppUrl;
}
