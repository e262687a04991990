/** How the consent manager looks and asks, in its own words. */
export const consentSettings = {
  privacyUrl: '',
  bodyPosition: 'bottom',
  hashtag: '#tarteaucitron',
  cookieName: 'tarteaucitron',
  orientation: 'middle',
  groupServices: false,
  showDetailsOnClick: true,
  serviceDefaultState: 'wait',
  showAlertSmall: false,
  cookieslist: false,
  closePopup: false,
  showIcon: false,
  iconPosition: 'BottomRight',
  adblocker: false,
  DenyAllCta: true,
  AcceptAllCta: true,
  // Without it, a second page view or a long scroll counts as consent.
  highPrivacy: true,
  handleBrowserDNTRequest: false,
  removeCredit: true,
  moreInfoLink: false,
  // Its looks are in the application's styles.
  useExternalCss: true,
  useExternalJs: false,
  readmoreLink: '/cookiespolicy',
  mandatory: false,
  mandatoryCta: true,
  // Signals for advertisers whose services the application does not use.
  googleConsentMode: false,
  bingConsentMode: false,
  pianoConsentMode: false,
};
