export interface BrowserInfo {
  name: string;
  fullVersion: string;
  majorVersion: number;
  navigatorAppName: string;
  navigatorUserAgent: string;
}

/** The order matters: most browsers also name those that they claim to be compatible with. */
const knownBrowsers = [
  { token: 'Opera', name: 'Opera', versionTokens: ['Version', 'Opera'] },
  { token: 'MSIE', name: 'Microsoft Internet Explorer', versionTokens: ['MSIE'] },
  { token: 'Chrome', name: 'Chrome', versionTokens: ['Chrome'] },
  { token: 'Safari', name: 'Safari', versionTokens: ['Version', 'Safari'] },
  { token: 'Firefox', name: 'Firefox', versionTokens: ['Firefox'] },
];

export function describeBrowser(
  navigator: Pick<Navigator, 'appName' | 'appVersion' | 'userAgent'>,
): BrowserInfo {
  const { appName, appVersion, userAgent } = navigator;
  const { name, version } = nameAndVersion(userAgent, appName) ?? { name: appName, version: '' };
  const fullVersion = version.split(/[; ]/)[0];
  const majorVersion = parseInt(fullVersion, 10);
  const isReadable = !Number.isNaN(majorVersion);
  return {
    name,
    fullVersion: isReadable ? fullVersion : String(parseFloat(appVersion)),
    majorVersion: isReadable ? majorVersion : parseInt(appVersion, 10),
    navigatorAppName: appName,
    navigatorUserAgent: userAgent,
  };
}

function nameAndVersion(
  userAgent: string,
  appName: string,
): { name: string; version: string } | null {
  const known = knownBrowsers.find(({ token }) => userAgent.includes(token));
  if (known) {
    const token = known.versionTokens.find((candidate) => userAgent.includes(candidate)) ?? '';
    return {
      name: known.name,
      version: userAgent.slice(userAgent.indexOf(token) + token.length + 1),
    };
  }
  const nameStart = userAgent.lastIndexOf(' ') + 1;
  const slash = userAgent.lastIndexOf('/');
  if (nameStart >= slash) return null;
  const name = userAgent.slice(nameStart, slash);
  return { name: /\p{L}/u.test(name) ? name : appName, version: userAgent.slice(slash + 1) };
}
