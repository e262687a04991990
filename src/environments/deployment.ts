/*
 * Builds three records of example values: one for each brand and one that both share. brand.ts
 * picks a brand record by BRAND, then environment.ts and settings.ts spread the shared half first
 * and the brand's half after it, so a key present in both would take the brand's value. The
 * addresses of the local system all follow from LOCAL_PORT. The helpers and common parts have to
 * stay above the records, which use them as soon as the module loads.
 */
import type { BrandDeployment, SharedDeployment } from '../app/core/configuration/deployment';
import type { LiveChatAccount } from '../app/core/configuration/settings';

// Examples for one machine, where a copy of the system runs on three ports in a row.
const localAddress = (offset: number) => `http://localhost:${LOCAL_PORT + offset}` as const;
/**
 * The third of the three ports: with LOCAL_PORT at 4200 this is port 4202. It has no slash at its
 * end, so whatever is appended has to begin with one.
 */
const backOffice = localAddress(2);
/**
 * The path comes without a leading slash, since the template already supplies it: 'medelune/devis'
 * ends up as /outside/partner/medelune/devis on the back office's port. Nothing is encoded, so a
 * query string passes through as written, as the pet offer needs, and special characters have to
 * be escaped by the caller.
 */
const partnerSite = (path: string) => `${backOffice}/outside/partner/${path}` as const;

/**
 * The organisation goes into the first two addresses only; the other fields are equal in all
 * accounts made here. Each call returns a new object, so the `prod` and `rec` accounts of `shared`
 * can be changed apart.
 */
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

// What the examples of both brands have in common.
const environment = {
  soapBaseUrl: backOffice,
  webAppUrl: localAddress(0),
  drhWebAppUrl: localAddress(1),
  webAppUrlQB: '',
  drhWebAppUrlQB: '',
  applicationKey: 'bG9jYWwtYXBwbGljYXRpb246b25seS1mb3ItdGhlLXN0YW5kLWluLWJhY2stb2ZmaWNlLTAwMDA=',
  reCaptchaKey: 'local-captcha-site-key-for-the-stand-in0',
} as const;
/**
 * Not a complete FAQ record: `emailDsn` and `presentationVideo` differ by brand and are added
 * there. Spreading is shallow, so each brand has to spread this inside its own `hrFaq`; one level
 * higher, the brand's object would replace it whole and lose the phones and the quote address.
 */
const hrFaq = {
  pensionPhone: '01 40 00 00 40',
  benefitsPhone: '01 40 00 00 41',
  medeluneQuote: partnerSite('medelune/devis'),
} as const;

/**
 * Also the fallback: brand.ts takes this record for any BRAND other than 'sandrel'. The Android id
 * serves twice, as `applicationId` in environment.ts and in the store page address in settings.ts,
 * where the iOS number is put after "id", as in id1000000000. The company name is inserted into
 * the display name and the page description.
 */
export const nelvora: BrandDeployment = {
  environment: {
    ...environment,
    android: { appId: 'org.example.memberspace' },
    ios: { appId: 1000000000 },
  },
  settings: {
    company: {
      name: 'Quorvane',
      legalForm: {
        fr: 'société anonyme à conseil d’administration',
        en: 'public limited company with a board of directors',
      },
      capital: 5_000_000,
      registration: {
        town: 'Paris',
        siren: '000 000 001',
        siret: '000 000 001 00001',
        activityCode: '6622Z',
      },
      intermediaryNumber: '00 000 001',
      headOffice: {
        street: '5 rue des Peupliers',
        street2: 'CS 00001',
        codezip: '75590',
        city: 'Paris CEDEX 12',
      },
      site: 'https://www.quorvane.example',
      phone: '01 40 00 00 10',
      dataProtectionEmail: 'donnees.personnelles@quorvane.example',
      customerService: {
        department: 'Quorvane - Service frais médicaux',
        phone: '01 40 00 00 00',
        email: 'frais.medicaux@quorvane.example',
      },
      individualContract: { phone: '01 40 00 00 30', email: 'medelune@quorvane.example' },
    },
    hrFaq: {
      ...hrFaq,
      emailDsn: 'dsn@quorvane.example',
      presentationVideo: partnerSite('video/espace-rh-nelvora'),
    },
  },
};

/**
 * Has the same shape as the other brand, but its `customerService` has no `department`, so code
 * that shows one has to cope with its absence.
 */
export const sandrel: BrandDeployment = {
  environment: {
    ...environment,
    android: { appId: 'org.example.sandrel' },
    ios: { appId: 1000000001 },
  },
  settings: {
    company: {
      name: 'Sandrel',
      legalForm: { fr: 'société par actions simplifiée', en: 'simplified joint-stock company' },
      capital: 1_000_000,
      registration: {
        town: 'Nantes',
        siren: '000 000 002',
        siret: '000 000 002 00001',
        activityCode: '6622Z',
      },
      intermediaryNumber: '00 000 002',
      headOffice: {
        street: '12 rue des Tilleuls',
        street2: 'CS 00002',
        codezip: '44009',
        city: 'Nantes CEDEX 1',
      },
      site: 'https://www.sandrel.example',
      phone: '02 40 00 00 10',
      dataProtectionEmail: 'donnees.personnelles@sandrel.example',
      customerService: { phone: '02 40 00 00 00', email: 'adherents@sandrel.example' },
      individualContract: { phone: '02 40 00 00 30', email: 'medelune@sandrel.example' },
    },
    hrFaq: {
      ...hrFaq,
      emailDsn: 'cotisations@sandrel.example',
      presentationVideo: partnerSite('video/espace-rh-sandrel'),
    },
  },
};

/**
 * In the signature address only `${backOffice}` is filled in here; the double braces are plain
 * text to a template literal and stay as placeholders for later. `closedHierarchies` maps a
 * company to the text its page shows, while `hiddenPricesHierarchies` is a bare list. The platform
 * of `network3` uses the back office's port under another host name, because that host has to
 * contain the `partnerNetworkMarker` of settings.ts. The scripts and the offer that are not listed
 * are optional.
 */
export const shared: SharedDeployment = {
  environment: {
    env: 'prod',
    youSignIframeUrl: `${backOffice}/outside/signature/procedure/sign?members={{member}}&signatureUi={{signatureUiRedirectionId}}`,
    closedHierarchies: { '00000XXX': 'L’adhésion est momentanément indisponible' },
    hiddenPricesHierarchies: ['00000XXX'],
    dialonceJsTagToken: '',
  },
  settings: {
    storagePassphrase: '0f3a9c71de',
    loginDomains: {
      employee: 'salarie.quorvane.example',
      hr: 'rh.quorvane.example',
      sandrelEmployee: 'salarie.sandrel.example',
      sandrelHr: 'rh.sandrel.example',
    },
    benefitsEntity: {
      name: 'Quorvane Zerodora',
      address: { street: '8 avenue des Cèdres', codezip: '75590', city: 'Paris CEDEX 12' },
      email: 'gestion@zerodora.example',
      refundPhones: ['+33 1 40 00 00 20', '+33 1 40 00 00 21'],
      enrolmentPhones: ['+33 1 40 00 00 22', '+33 1 40 00 00 23'],
    },
    partners: {
      network1: { site: partnerSite('santeclair') },
      network2: { site: partnerSite('kalivia'), numOmc: '000000' },
      network3: {
        site: partnerSite('itelis'),
        // Browsers find every name below "localhost" on their own machine.
        platform: `http://plateforme-digitale.localhost:${LOCAL_PORT + 2}/outside/partner/itelis`,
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
      },
    },
    hrHelp: {
      socialDataSite: partnerSite('donnees-sociales'),
      responsibleContractVideo: partnerSite('video/contrat-responsable'),
      controlledFeesVideo: partnerSite('video/dptm'),
      healthReformVideo: partnerSite('video/100-sante'),
      exemptionPaper: partnerSite('livre-blanc-dispenses'),
    },
    localSchemeArticle: 'https://legal.example/code-securite-sociale/article-l325-1',
    scripts: {
      captcha: `${backOffice}/outside/captcha.js`,
      virtualAssistant: `${backOffice}/outside/assistant.js`,
    },
    assistantProjects: { fr: '7hqxa2LMvTr9Wkd3nNbY', en: '7kpfe3RDsUy8Qmc4jTgX' },
    liveChat: {
      prod: liveChatAccount('quorvane'),
      rec: liveChatAccount('quorvane-rec'),
      publicServiceAddress: 'https://service.chat.example',
    },
    botProtection: { clientKey: '', listenerDomain: '' },
    analytics: { host: '', script: '' },
  },
};
