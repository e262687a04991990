/*
 * Rewrites the links and meta tags that the page already has, using the brand, texts and store ids
 * of the environment. Icons are paired with sizes by position, so the size lists and the order of
 * the links in the page have to change together.
 */
import type { Environment } from '@app/core/configuration/environment';

const faviconSizes = [16, 32, 96];
const appleIconSizes = [80, 120, 128, 152, 167, 180, 192];
const appIconSizes = [192, 128];

/** Gives the page its brand's icons, its description and its entries in the phones' stores. */
export function brandPage(document: Document, environment: Environment): void {
  const { brand, metaDescription, ios, android } = environment;

  // The first link found gets the first size, the second the next: each list needs a size for
  // every link its selector finds.
  const changeIcons = (selector: string, sizes: number[], address: (size: number) => string) =>
    document
      .querySelectorAll<HTMLLinkElement>(selector)
      .forEach((link, index) => (link.href = `assets/images/${address(sizes[index])}`));
  const appIcon = (size: number) => `app-icon/${brand}/icon_${size}.png`;

  // App icons are `rel="icon"` too; without the `:not` they would take part in this count and get
  // favicon addresses.
  changeIcons(
    'link[rel="icon"]:not(.app-icon)',
    faviconSizes,
    (size) => `favicons/${brand}/favicon${size}.png`,
  );
  changeIcons('link[rel="apple-touch-icon"]', appleIconSizes, appIcon);
  changeIcons('link[rel="icon"].app-icon', appIconSizes, appIcon);
  changeIcons('link[rel="android-touch-icon"]', [192], appIcon);

  // A tag that the page lacks is passed over, not created.
  const describe = (name: string, content: string) =>
    document.querySelector(`meta[name="${name}"]`)?.setAttribute('content', content);
  describe('description', metaDescription);
  describe('apple-itunes-app', `app-id=${ios.appId}`);
  describe('google-play-app', `app-id=${android.appId}`);
}
