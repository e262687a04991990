import type { Environment } from '../app/core/configuration/environment';
import { appIds, brand, company } from './brand';
import { localAddresses } from './local-addresses';

/**
 * An example record for one machine. A deployment replaces the addresses, keys and store ids, and
 * leaves the rest as it stands.
 */
export const environment: Environment = {
  production: !ngDevMode,
  brand,
  defaultLang: 'fr',
  needCaptcha: NEED_CAPTCHA,
  android: { appId: appIds.android },
  ios: { appId: appIds.ios },
  applicationId: appIds.android,
  displayName: `Mon Espace Santé ${company.name}`,
  appDescription: 'Mon espace santé, sur le web et sur le téléphone',
  metaDescription: `L’espace client ${company.name} est personnalisé et entièrement sécurisé. Retrouvez-y toutes vos informations santé.`,
  env: 'prod',
  windowDebug: false,
  compileDebug: false,
  logLevel: 'OFF',
  soapBaseUrl: localAddresses.backOffice,
  webAppUrl: localAddresses.employeeSpace,
  drhWebAppUrl: localAddresses.hrSpace,
  webAppUrlQB: '',
  drhWebAppUrlQB: '',
  apiVersion: '1.0.0',
  applicationKey: 'bG9jYWwtYXBwbGljYXRpb246b25seS1mb3ItdGhlLXN0YW5kLWluLWJhY2stb2ZmaWNlLTAwMDA=',
  reCaptchaKey: 'local-captcha-site-key-for-the-stand-in0',
  chatbotSid: 0,
  googleAnalyticsTrackingId: '',
  googleAnalyticsTrackingIdBenefits: '',
  googleAnalyticsTrackingIdDrh: '',
  dialonceJsTagToken: '',
  closedHierarchies: { '00000XXX': 'L’adhésion est momentanément indisponible' },
  hiddenPricesHierarchies: ['00000XXX'],
  youSignIframeUrl: `${localAddresses.backOffice}/outside/signature/procedure/sign?members={{member}}&signatureUi={{signatureUiRedirectionId}}`,
  linkTeleconsultation: `${localAddresses.backOffice}/outside/teleconsultation/auth/`,
};
