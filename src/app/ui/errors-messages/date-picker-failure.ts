/** The entry under which the date picker reports a text that it cannot read as a date. */
export const DATE_PICKER_FAILURE = 'ngbDate';
