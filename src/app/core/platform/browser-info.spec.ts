/*
 * Runs a table of user agents, each with the name and version expected of it.
 */
import { describeBrowser } from './browser-info';

const webKit = 'AppleWebKit/537.36 (KHTML, like Gecko)';

// Chrome's row names Safari too, and the earlier entry wins. The last row ends in no word with a
// slash, so `appName` and `appVersion` answer: `5.0 (X11)` becomes 5.
it.each([
  ['Firefox', '128.0', 'Mozilla/5.0 (X11; Linux x86_64; rv:128.0) Gecko/20100101 Firefox/128.0'],
  ['Safari', '17.4.1', `Mozilla/5.0 (Macintosh) ${webKit} Version/17.4.1 Safari/605.1.15`],
  ['Chrome', '126.0.0.0', `Mozilla/5.0 (X11) ${webKit} Chrome/126.0.0.0 Safari/537.36 Edg/126.0`],
  ['Microsoft Internet Explorer', '9.0', 'Mozilla/5.0 (compatible; MSIE 9.0; Windows NT 6.1)'],
  ['Lynx', '2.8', 'Something else Lynx/2.8'],
  ['Netscape', '5', 'Mozilla/5.0 (Windows NT 10.0; Trident/7.0; rv:11.0) like Gecko'],
])('recognises %s %s', (name, fullVersion, userAgent) => {
  const browser = describeBrowser({ appName: 'Netscape', appVersion: '5.0 (X11)', userAgent });
  expect(browser).toMatchObject({ name, fullVersion, majorVersion: parseInt(fullVersion) });
});
