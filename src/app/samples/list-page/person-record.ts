import { readRecords } from '@app/core/load/read-records';
import { formatDate } from '@app/core/reference/dates';

/** A person, as the back office lists them. */
export interface PersonRecord {
  nom: string;
  prenom: string;
  /** "YYYY-MM-DD" */
  dateNaissance: string;
}

/** Birth dates as pages show them, "DD/MM/YYYY"; somebody without a name is left out. */
export const readPeople = (records: PersonRecord[]): PersonRecord[] =>
  readRecords(records, (person) =>
    person.nom ? { ...person, dateNaissance: formatDate(person.dateNaissance) } : undefined,
  );
