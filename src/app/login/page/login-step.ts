/** What the login page shows. There is one step on screen at any time. */
export type LoginStep =
  | 'username'
  | 'adhesion'
  | 'password'
  | 'code'
  | 'createLogin'
  | 'forgotUsername'
  | 'resetPassword'
  | 'hierarchyDrh'
  | 'autologin';

/** What kind of login was typed: it decides on the password asked for and on the first-login step. */
export type LoginType = 'emailAddress' | 'socialSecurityNumber' | 'idQuorvane';

/** The one message that the current step shows about its last try. */
export type LoginMessage =
  | 'expiredSession'
  | 'expiredEnrolment'
  | 'usernameNotFound'
  | 'emailForEnrolment'
  | 'serverFailed'
  | 'passwordRefused'
  | 'codeRefused'
  | 'createLoginFailed'
  | 'resetFailed'
  | 'linkExpired';
