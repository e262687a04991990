import type { LiveChatAccount, Settings } from '../app/core/configuration/settings';
import { appIds } from './brand';
import { localAddresses } from './local-addresses';

const liveChatAccount = (organisation: string): LiveChatAccount => ({
  salesforce_url: `https://${organisation}.chat.example`,
  salesforce_url_force: `https://${organisation}.site.chat.example/liveChat`,
  salesforce_code: '00D000000000001',
  baseLiveAgentContentURL: 'https://content.chat.example/content',
  deploymentId: '572000000000001',
  buttonId: '573000000000001',
  baseLiveAgentURL: 'https://agent.chat.example/chat',
  eswLiveAgentDevName: 'LiveChat',
  isOfflineSupportEnabled: false,
  url_src: '',
});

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
    botProtection: '',
  },
  assistantProjects: { fr: '7hqxa2LMvTr9Wkd3nNbY', en: '7kpfe3RDsUy8Qmc4jTgX' },
  liveChat: {
    prod: liveChatAccount('quorvane'),
    rec: liveChatAccount('quorvane-rec'),
    publicServiceAddress: 'https://service.chat.example',
  },
  botProtection: { clientKey: '', listenerDomain: '' },
  analytics: { host: '', script: '' },
  storePages: {
    android: `https://play.google.com/store/apps/details?id=${appIds.android}`,
    ios: `https://apps.apple.com/app/id${appIds.ios}`,
  },
};
