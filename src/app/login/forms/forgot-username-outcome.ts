/** The lines, as translation keys, that tell what became of the request for a forgotten login. */
export function forgotUsernameOutcome(status: number | null): string[] {
  const login = 'login.forgotUsername';
  const seeYouSoon = `${login}.SuccessMessagePostalMail.seeYouSoon`;
  switch (status) {
    case null:
      return [];
    case 200:
      return [`${login}.SuccessMessageEMail.explain`, `${login}.SuccessMessageEMail.seeYouSoon`];
    case 404:
      return [
        `${login}.error.emailNotFound`,
        `${login}.SuccessMessagePostalMail.explain`,
        seeYouSoon,
      ];
    case 409:
      return [`${login}.error.alreadySent`, seeYouSoon];
    case 400:
    case 406:
      return [`${login}.error.notFound`];
    default:
      return [`${login}.error.general`];
  }
}
