import type { LoginMessage, LoginType } from './login-step';

/** The lines, as translation keys, that tell about a refused try. */
export function loginMessageTexts(
  message: LoginMessage | null,
  isDrhPlatform: boolean,
  loginType: LoginType | false,
): string[] {
  const isNumber = loginType === 'socialSecurityNumber';
  switch (message) {
    case null:
      return [];
    case 'expiredSession':
      return ['login.form.error.expiredSession'];
    case 'expiredEnrolment':
      return ['login.form.error.expiredSession', 'login.form.error.expiredEnrolment'];
    case 'usernameNotFound':
      return isDrhPlatform
        ? [
            'login.form.error.rh.usernameFailed',
            'login.form.error.rh.usernameFailed2',
            'login.form.error.rh.usernameFailed3',
          ]
        : ['login.form.error.usernameFailed', 'login.form.error.usernameFailed2'];
    case 'emailForEnrolment':
      return [
        'login.form.error.usernameFailedLoginType',
        'login.form.error.usernameFailed',
        'login.form.error.usernameFailed2',
      ];
    case 'serverFailed':
      return ['login.form.error.serverFailed'];
    case 'passwordRefused':
      return [
        isNumber
          ? 'login.form.error.authentificationFailedBirdthdate'
          : 'login.form.error.authentificationFailed',
      ];
    case 'codeRefused':
      return ['error.title.mfa'];
    case 'createLoginFailed':
      return ['error.title'];
    case 'resetFailed':
      return ['login.form.error.resetPassword'];
    case 'linkExpired':
      return ['login.resetPassword.urlExpired'];
  }
}
