import type { Environment } from './environment';
import type { Settings } from './settings';

/**
 * All texts of a group, none of them empty: the compiler refuses `''`, and with it the build. What is
 * optional in the group may stay empty.
 */
type Filled<Group> = Group extends object
  ? { [Key in keyof Group]: undefined extends Group[Key] ? Group[Key] : Filled<Group[Key]> }
  : string extends Group
    ? // With two strings an empty text would do.
      // eslint-disable-next-line @typescript-eslint/no-explicit-any
      `${any}${string}`
    : Group;

/** Outside services that a broker may do without. */
type OptionalServices = 'analytics' | 'assistantProjects' | 'botProtection' | 'liveChat';

/** What a deployment supplies for one brand. */
export interface BrandDeployment {
  environment: Filled<
    Pick<
      Environment,
      | 'android'
      | 'applicationKey'
      | 'drhWebAppUrl'
      | 'ios'
      | 'reCaptchaKey'
      | 'soapBaseUrl'
      | 'webAppUrl'
    >
  > &
    Pick<Environment, 'drhWebAppUrlQB' | 'webAppUrlQB'>;
  settings: Filled<Pick<Settings, 'company' | 'hrFaq'>>;
}

/** What a deployment supplies once for both brands. */
export interface SharedDeployment {
  environment: Filled<
    Pick<Environment, 'closedHierarchies' | 'env' | 'hiddenPricesHierarchies' | 'youSignIframeUrl'>
  > &
    Pick<Environment, 'dialonceJsTagToken'>;
  settings: Filled<
    Omit<
      Settings,
      | keyof BrandDeployment['settings']
      | 'captchaPlaceholder'
      | 'partnerNetworkMarker'
      | 'storePages'
      | OptionalServices
    >
  > &
    Pick<Settings, OptionalServices>;
}
