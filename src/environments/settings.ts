import type { Settings } from '../app/core/configuration/settings';
import { brand } from './brand';
import { shared } from './deployment';

const { android, ios } = brand.environment;

/** What a deployment supplies beside the configuration record, and what follows from it. */
export const settings: Settings = {
  ...shared.settings,
  ...brand.settings,
  partnerNetworkMarker: 'plateforme-digitale',
  captchaPlaceholder: 'no-captcha',
  storePages: {
    android: `https://play.google.com/store/apps/details?id=${android.appId}`,
    ios: `https://apps.apple.com/fr/app/id${ios.appId}`,
  },
};
