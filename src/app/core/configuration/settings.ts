import { InjectionToken } from '@angular/core';
import { settings } from '../../../environments/settings';
import type { BenefitsEntity, Company } from './company';
import type { Environment } from './environment';

/** Addresses and identifiers of the broker's account at the live chat's vendor, in the vendor's words. */
export interface LiveChatAccount {
  salesforce_url: string;
  salesforce_url_force: string;
  salesforce_code: string;
  baseLiveAgentContentURL: string;
  deploymentId: string;
  buttonId: string;
  baseLiveAgentURL: string;
  eswLiveAgentDevName: string;
  isOfflineSupportEnabled: boolean;
  /** The chat's script; an empty address leaves the chat out. */
  url_src: string;
}

/** Sites of others that members are sent to, each address without a slash at its end. */
export interface PartnerSites {
  /** The partner health networks, by the number that a member's contract has for them. */
  network1: { site: string };
  /** `numOmc` is the broker's number at the network. */
  network2: { site: string; numOmc: string };
  /** The platform's host has to contain `partnerNetworkMarker`; it knows the broker by `webDomain`. */
  network3: { site: string; platform: string; accessToken: string; webDomain: string };
  /** Where appointments with doctors are made. */
  booking: string;
  /** Login page of the teleconsultation. */
  teleconsultation: string;
  insurerPortal: string;
  /** What the partner offers lead to. */
  offers: {
    individualContract: string;
    individualContractInformation: string;
    hearing: string;
    pet: string;
    /** Without an address, nothing links there. */
    borrower?: string;
  };
}

/** What the help pages of the HR space lead to, beside public bodies. */
export interface HrHelp {
  /** The broker's site about social protection in companies. */
  socialDataSite: string;
  /** Videos and a paper that explain a word of the glossary. */
  responsibleContractVideo: string;
  controlledFeesVideo: string;
  healthReformVideo: string;
  exemptionPaper: string;
}

/** What the answers to HR managers' questions lead to. */
export interface HrFaq {
  /** Where a company asks for the sheet that sets up its payroll software. */
  emailDsn: string;
  /** Whom to call after a death, in France and abroad. */
  pensionPhone: string;
  benefitsPhone: string;
  /** Quotes for the contract of those who leave their company. */
  medeluneQuote: string;
  /** Presents the HR space. */
  presentationVideo: string;
}

/** Deployment settings that have no place in the configuration record. */
export interface Settings {
  /** Opens values that an earlier build stored, so it changes only with a loss of all sessions. */
  storagePassphrase: string;
  loginDomains: {
    employee: string;
    hr: string;
    sandrelEmployee: string;
    sandrelHr: string;
  };
  company: Company;
  benefitsEntity: BenefitsEntity;
  /** Word of the partner health network's host: its calls go out untouched. */
  partnerNetworkMarker: string;
  /** Goes with the HR profile where the build has no captcha to answer. */
  captchaPlaceholder: string;
  partners: PartnerSites;
  hrHelp: HrHelp;
  hrFaq: HrFaq;
  /** Outside scripts; one without an address is left out, and its feature with it. */
  scripts: {
    captcha: string;
    virtualAssistant?: string;
    botProtection?: string;
    clickToCall?: string;
  };
  /** The virtual assistant's projects at its vendor. */
  assistantProjects: { fr: string; en: string };
  liveChat: Record<Environment['env'], LiveChatAccount> & {
    /** Serves a page that brought the chat's script itself. */
    publicServiceAddress: string;
  };
  botProtection: { clientKey: string; listenerDomain: string };
  analytics: { host: string; script: string };
  /** The law about the Alsace-Moselle scheme, on the official site. */
  localSchemeArticle: string;
  /** The phone app's pages in the two stores. */
  storePages: { android: string; ios: string };
}

export const SETTINGS = new InjectionToken<Settings>('settings', {
  providedIn: 'root',
  factory: () => settings,
});
