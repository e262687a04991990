/** The step speaks to the employee, or to an HR manager about the employee. */
const employee = {
  heading: 'membership.stepIdentity.subtitle',
  civility: 'membership.stepIdentity.civility',
  address: 'membership.stepIdentity.address',
  secondAddress: 'my.secondAddress',
  hasSecondAddress: 'hasSecondAddress.true',
  hasNoSecondAddress: 'hasSecondAddress.false',
  contact: 'membership.stepIdentity.contact',
  email: 'membership.stepIdentity.form.email',
  mobile: 'membership.stepIdentity.form.mobile.notify',
  fund: 'membership.stepIdentity.cam',
  teletransmission: 'membership.stepIdentity.form.teletransmission.true',
  noTeletransmission: 'membership.stepIdentity.form.teletransmission.false',
  next: 'membership.stepIdentity.form.submit',
};

/**
 * Typing it as `typeof employee` makes the compiler ask for the same set of words on both sides: a
 * word added for the employee does not compile until HR has one too. Most of these are French
 * sentences, while `fund` is still a translation key, so a change here has to keep the two kinds
 * apart.
 */
const hrManager: typeof employee = {
  heading: '',
  civility: 'Informations concernant le salarié',
  address: 'Adresse',
  secondAddress: 'Seconde adresse',
  hasSecondAddress: 'Le salarié possède une adresse secondaire',
  hasNoSecondAddress: "Le salarié ne possède pas d'adresse secondaire",
  contact: 'Coordonnées',
  email: "E-mail de l'assuré",
  mobile: 'Obligatoire pour la signature électronique',
  fund: 'membership.stepIdentity.cam.drh',
  teletransmission: 'La télétransmission est activée',
  noTeletransmission: 'La télétransmission est désactivée',
  next: 'Suivant',
};

/**
 * Hands out one of the two shared objects, not a copy. `next`, for example, is 'Suivant' for HR
 * and 'membership.stepIdentity.form.submit' for the employee.
 */
export const identityWords = (isHr: boolean) => (isHr ? hrManager : employee);
