import type { Settings } from '../app/core/configuration/settings';
import { localAddresses } from './local-addresses';

/** Example values for one machine, beside the configuration record. */
export const settings: Settings = {
  storagePassphrase: '0f3a9c71de',
  loginDomains: {
    employee: 'salarie.quorvane.example',
    hr: 'rh.quorvane.example',
    sandrelEmployee: 'salarie.sandrel.example',
    sandrelHr: 'rh.sandrel.example',
  },
  sandrelContact: {
    address: 'Sandrel - Service adhérents<br>12 rue des Tilleuls, 44000 Nantes',
    email: 'adherents@sandrel.example',
    phone: '02 40 00 00 00',
  },
  partnerNetworkMarker: 'plateforme-digitale',
  scripts: {
    captcha: `${localAddresses.backOffice}/outside/captcha.js`,
    virtualAssistant: '',
    liveChat: '',
    botProtection: '',
  },
  botProtection: { clientKey: '', listenerDomain: '' },
  analytics: { host: '', script: '' },
  storePages: {
    nelvora: {
      android: 'https://play.google.com/store/apps/details?id=org.example.memberspace',
      ios: 'https://apps.apple.com/app/id1000000000',
    },
    sandrel: {
      android: 'https://play.google.com/store/apps/details?id=org.example.sandrel',
      ios: 'https://apps.apple.com/app/id1000000001',
    },
  },
};
