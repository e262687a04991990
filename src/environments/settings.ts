import type { LiveChatAccount, Settings } from '../app/core/configuration/settings';
import { appIds, brand, company } from './brand';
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

const partnerSite = (path: string) => `${localAddresses.backOffice}/outside/partner/${path}`;

/** Example values for one machine, beside the configuration record. */
export const settings: Settings = {
  storagePassphrase: '0f3a9c71de',
  loginDomains: {
    employee: 'salarie.quorvane.example',
    hr: 'rh.quorvane.example',
    sandrelEmployee: 'salarie.sandrel.example',
    sandrelHr: 'rh.sandrel.example',
  },
  company,
  benefitsEntity: {
    name: 'Quorvane Zerodora',
    address: { street: '8 avenue des Cèdres', codezip: '75590', city: 'Paris CEDEX 12' },
    email: 'gestion@zerodora.example',
    refundPhones: ['+33 1 40 00 00 20', '+33 1 40 00 00 21'],
    enrolmentPhones: ['+33 1 40 00 00 22', '+33 1 40 00 00 23'],
  },
  partnerNetworkMarker: 'plateforme-digitale',
  partners: {
    network1: { site: partnerSite('santeclair') },
    network2: { site: partnerSite('kalivia'), numOmc: '000000' },
    network3: {
      site: partnerSite('itelis'),
      // Browsers find every name below "localhost" on their own machine.
      platform: partnerSite('itelis').replace('localhost', 'plateforme-digitale.localhost'),
      accessToken: 'a1b2c3d4',
      webDomain: 'quorvane.example',
    },
    booking: partnerSite('doctolib'),
    teleconsultation: partnerSite('teleconsultation/login'),
    insurerPortal: partnerSite('assureur'),
    offers: {
      individualContract: partnerSite('medelune'),
      individualContractInformation: partnerSite('medelune-information'),
      hearing: partnerSite('audika/centres'),
      pet: partnerSite(
        'animaux?utm_source=quorvane&utm_medium=referral&utm_campaign=chienchat_201801',
      ),
      borrower: '',
    },
  },
  hrHelp: {
    socialDataSite: partnerSite('donnees-sociales'),
    responsibleContractVideo: partnerSite('video/contrat-responsable'),
    controlledFeesVideo: partnerSite('video/dptm'),
    healthReformVideo: partnerSite('video/100-sante'),
    exemptionPaper: partnerSite('livre-blanc-dispenses'),
  },
  hrFaq: {
    emailDsn: { nelvora: 'dsn@quorvane.example', sandrel: 'cotisations@sandrel.example' }[brand],
    pensionPhone: '01 40 00 00 40',
    benefitsPhone: '01 40 00 00 41',
    medeluneQuote: partnerSite('medelune/devis'),
    presentationVideo: partnerSite(`video/espace-rh-${brand}`),
  },
  scripts: {
    captcha: `${localAddresses.backOffice}/outside/captcha.js`,
    virtualAssistant: `${localAddresses.backOffice}/outside/assistant.js`,
    botProtection: '',
    clickToCall: '',
  },
  assistantProjects: { fr: '7hqxa2LMvTr9Wkd3nNbY', en: '7kpfe3RDsUy8Qmc4jTgX' },
  liveChat: {
    prod: liveChatAccount('quorvane'),
    rec: liveChatAccount('quorvane-rec'),
    publicServiceAddress: 'https://service.chat.example',
  },
  botProtection: { clientKey: '', listenerDomain: '' },
  analytics: { host: '', script: '' },
  localSchemeArticle: 'https://legal.example/code-securite-sociale/article-l325-1',
  storePages: {
    android: `https://play.google.com/store/apps/details?id=${appIds.android}`,
    ios: `https://apps.apple.com/app/id${appIds.ios}`,
  },
};
