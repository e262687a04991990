import { InjectionToken } from '@angular/core';
import { environment } from '../../../environments/environment';

export type Brand = 'nelvora' | 'sandrel';

/** The configuration record of one build: fixed when the build is made, never written. */
export interface Environment {
  production: boolean;
  brand: Brand;
  /** That of `package.json`, as people and the back office read it. */
  version: string;
  defaultLang: 'fr' | 'en';
  needCaptcha: boolean;
  android: { appId: string };
  ios: { appId: number };
  applicationId: string;
  displayName: string;
  appDescription: string;
  metaDescription: string;
  env: 'prod' | 'rec';
  windowDebug: boolean;
  compileDebug: boolean;
  logLevel: string;
  soapBaseUrl: string;
  webAppUrl: string;
  drhWebAppUrl: string;
  webAppUrlQB: string;
  drhWebAppUrlQB: string;
  apiVersion: string;
  applicationKey: string;
  reCaptchaKey: string;
  chatbotSid: number;
  googleAnalyticsTrackingId: string;
  googleAnalyticsTrackingIdBenefits: string;
  googleAnalyticsTrackingIdDrh: string;
  dialonceJsTagToken: string;
  closedHierarchies?: Record<string, string>;
  hiddenPricesHierarchies?: string[];
  youSignIframeUrl: string;
  linkTeleconsultation: string;
}

/** The member space of people abroad: without an address of their own, they sign in at the common one. */
export const benefitsPortal = ({ webAppUrlQB, webAppUrl }: Environment): string =>
  webAppUrlQB || webAppUrl;

/** Injected rather than imported, so that a test can run a service under another brand. */
export const ENVIRONMENT = new InjectionToken<Environment>('environment', {
  providedIn: 'root',
  factory: () => environment,
});
