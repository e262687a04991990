import type { NgbDateStruct } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** What the control of a date field holds: a day, or a text that is none yet. */
export type DateFieldValue = NgbDateStruct | string | null;
