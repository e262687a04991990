import type { BrandDeployment, SharedDeployment } from '../app/core/configuration/deployment';
import type { LiveChatAccount } from '../app/core/configuration/settings';

// To be copied to `deployment.online.ts` and filled in there. Only what is marked as optional may stay
// empty. Addresses are whole ones (https://...), without a slash at their end.

export const nelvora: BrandDeployment = {
  environment: {
    // The back office, the employees' space and that of HR.
    soapBaseUrl: '',
    webAppUrl: '',
    drhWebAppUrl: '',
    // Optional: both spaces of people abroad, who else use the ones above.
    webAppUrlQB: '',
    drhWebAppUrlQB: '',
    // The application's credential at the back office, and its site key at the captcha service.
    applicationKey: '',
    reCaptchaKey: '',
    // The phone app in the two stores: a package name, and a number.
    android: { appId: '' },
    ios: { appId: null },
  },
  settings: {
    company: {
      name: '',
      legalForm: { fr: '', en: '' },
      capital: null,
      registration: { town: '', siren: '', siret: '', activityCode: '' },
      intermediaryNumber: '',
      // Optional: `street2`, a postal box.
      headOffice: { street: '', street2: '', codezip: '', city: '' },
      site: '',
      phone: '',
      dataProtectionEmail: '',
      // Optional: `department`.
      customerService: { department: '', phone: '', email: '' },
      individualContract: { phone: '', email: '' },
    },
    hrFaq: {
      emailDsn: '',
      pensionPhone: '',
      benefitsPhone: '',
      medeluneQuote: '',
      presentationVideo: '',
    },
  },
};

export const sandrel: BrandDeployment = {
  environment: {
    soapBaseUrl: '',
    webAppUrl: '',
    drhWebAppUrl: '',
    // Optional.
    webAppUrlQB: '',
    drhWebAppUrlQB: '',
    applicationKey: '',
    reCaptchaKey: '',
    android: { appId: '' },
    ios: { appId: null },
  },
  settings: {
    company: {
      name: '',
      legalForm: { fr: '', en: '' },
      capital: null,
      registration: { town: '', siren: '', siret: '', activityCode: '' },
      intermediaryNumber: '',
      // Optional: `street2`.
      headOffice: { street: '', street2: '', codezip: '', city: '' },
      site: '',
      phone: '',
      dataProtectionEmail: '',
      // Optional: `department`.
      customerService: { department: '', phone: '', email: '' },
      individualContract: { phone: '', email: '' },
    },
    hrFaq: {
      emailDsn: '',
      pensionPhone: '',
      benefitsPhone: '',
      medeluneQuote: '',
      presentationVideo: '',
    },
  },
};

// Optional: the account at the live chat's vendor.
const liveChatAccount: LiveChatAccount = {
  salesforce_url: '',
  salesforce_url_force: '',
  salesforce_code: '',
  baseLiveAgentContentURL: '',
  deploymentId: '',
  buttonId: '',
  baseLiveAgentURL: '',
  eswLiveAgentDevName: '',
  isOfflineSupportEnabled: false,
  url_src: '',
};

export const shared: SharedDeployment = {
  environment: {
    // "rec" for an acceptance environment.
    env: 'prod',
    // https://HOST/procedure/sign?members={{member}}&signatureUi={{signatureUiRedirectionId}}
    youSignIframeUrl: '',
    // Optional: companies whose enrolment is closed, each with what its page says ({ '00012345': '...' }),
    // and companies whose prices are hidden (['00012345']).
    closedHierarchies: {},
    hiddenPricesHierarchies: [],
    // Optional: token of the click-to-call widget.
    dialonceJsTagToken: '',
  },
  settings: {
    // Any long random text. Whoever changes it signs everybody out.
    storagePassphrase: '',
    // What the gateway expects before a user name.
    loginDomains: { employee: '', hr: '', sandrelEmployee: '', sandrelHr: '' },
    // Manages the contracts of people abroad.
    benefitsEntity: {
      name: '',
      address: { street: '', codezip: '', city: '' },
      email: '',
      refundPhones: ['', ''],
      enrolmentPhones: ['', ''],
    },
    partners: {
      // The partner health networks.
      network1: { site: '' },
      network2: { site: '', numOmc: '' },
      // The host of `platform` has to contain "plateforme-digitale".
      network3: { site: '', platform: '', accessToken: '', webDomain: '' },
      booking: '',
      teleconsultation: '',
      insurerPortal: '',
      offers: {
        individualContract: '',
        individualContractInformation: '',
        hearing: '',
        pet: '',
        // Optional.
        borrower: '',
      },
    },
    hrHelp: {
      socialDataSite: '',
      responsibleContractVideo: '',
      controlledFeesVideo: '',
      healthReformVideo: '',
      exemptionPaper: '',
    },
    // Article L325-1 of the social-security code, on the official site.
    localSchemeArticle: '',
    // Optional, all but the captcha: a service without a script is left out.
    scripts: { captcha: '', virtualAssistant: '', botProtection: '', clickToCall: '' },
    assistantProjects: { fr: '', en: '' },
    liveChat: { prod: liveChatAccount, rec: liveChatAccount, publicServiceAddress: '' },
    botProtection: { clientKey: '', listenerDomain: '' },
    // Optional. The first brand has to be site 5 of the analytics service, the second one site 6.
    analytics: { host: '', script: '' },
  },
};
