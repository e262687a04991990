/*
 * Merges the deployment's shared and brand halves into one configuration record. Later keys win:
 * the brand's replace shared ones, and those written out here replace both.
 */
import { version } from '../../package.json';
import type { Environment } from '../app/core/configuration/environment';
import { brand } from './brand';
import { shared } from './deployment';

const { name } = brand.settings.company;

/** 36.11.1 is read as "36.11.01". */
function twoDigits(version: string): string {
  // The word boundaries match only a digit that stands alone, and `$&` puts it back after the
  // zero: 1.20.3 becomes 01.20.03, with 20 untouched.
  return version.replace(/\b\d\b/g, '0$&');
}

/** What a deployment supplies, and what is the same in all of them. */
export const environment: Environment = {
  ...shared.environment,
  ...brand.environment,
  production: !ngDevMode,
  brand: BRAND,
  version: twoDigits(version),
  defaultLang: 'fr',
  needCaptcha: NEED_CAPTCHA,
  applicationId: brand.environment.android.appId,
  displayName: `Mon Espace Santé ${name}`,
  appDescription: 'Mon espace santé, sur le web et sur le téléphone',
  metaDescription: `L’espace client ${name} est personnalisé et entièrement sécurisé. Retrouvez-y toutes vos informations santé.`,
  windowDebug: false,
  compileDebug: false,
  logLevel: 'OFF',
  apiVersion: '1.0.0',
  chatbotSid: 0,
  googleAnalyticsTrackingId: '',
  googleAnalyticsTrackingIdBenefits: '',
  googleAnalyticsTrackingIdDrh: '',
  linkTeleconsultation: '',
};
