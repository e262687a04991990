/** Weeks start on Monday. */
export const DatepickerLabels = {
  fr: {
    weekdays: ['Lu', 'Ma', 'Me', 'Je', 'Ve', 'Sa', 'Di'],
    months: [
      'Janvier',
      'Février',
      'Mars',
      'Avril',
      'Mai',
      'Juin',
      'Juillet',
      'Août',
      'Septembre',
      'Octobre',
      'Novembre',
      'Décembre',
    ],
    week: 'sem',
  },
  en: {
    weekdays: ['Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa', 'Su'],
    months: [
      'January',
      'February',
      'March',
      'April',
      'May',
      'June',
      'July',
      'August',
      'September',
      'October',
      'November',
      'December',
    ],
    week: '',
  },
};

/** The picker has its buttons in English; these are its own keys. */
export const frenchButtons = {
  'ngb.datepicker.previous-month': 'Mois précédent',
  'ngb.datepicker.next-month': 'Mois suivant',
  'ngb.datepicker.select-month': 'Choisir le mois',
  'ngb.datepicker.select-year': "Choisir l'année",
};
