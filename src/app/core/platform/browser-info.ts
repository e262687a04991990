export interface BrowserInfo {
  name: string;
  fullVersion: string;
  majorVersion: number;
  navigatorAppName: string;
  navigatorUserAgent: string;
}

/** Each by its word in the user agent, with the version behind it. The first counts: many name others too. */
const knownBrowsers: [name: string, version: RegExp][] = [
  ['Opera', /Opera(?:.*Version)?.([^; ]+)/],
  ['Microsoft Internet Explorer', /MSIE.([^; ]+)/],
  ['Chrome', /Chrome.([^; ]+)/],
  ['Safari', /(?:Version(?=.*Safari)|Safari).([^; ]+)/],
  ['Firefox', /Firefox.([^; ]+)/],
];

/** What the user agent tells of the browser. One that is not known here has its name in the last word. */
export function readBrowser({ appName, appVersion, userAgent }: Navigator): BrowserInfo {
  const known = knownBrowsers.find(([, version]) => version.test(userAgent));
  const [, lastName = '', lastVersion = ''] = /([^ ]+)\/([^/; ]*)[^/ ]*$/.exec(userAgent) ?? [];
  const version = known ? known[1].exec(userAgent)![1] : lastVersion;
  const isNumbered = !isNaN(parseInt(version, 10));
  return {
    name: known?.[0] ?? (/\p{L}/u.test(lastName) ? lastName : appName),
    fullVersion: isNumbered ? version : String(parseFloat(appVersion)),
    majorVersion: parseInt(isNumbered ? version : appVersion, 10),
    navigatorAppName: appName,
    navigatorUserAgent: userAgent,
  };
}
