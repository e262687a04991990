/*
 * Fetches the people and has `readPeople` prepare them, so that the pages which list them get the
 * same rows without preparing them themselves.
 */
import { Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { readAnswer } from '@app/core/http/read-answer';
import { type PersonRecord, readPeople } from './person-record';

@Injectable({ providedIn: 'root' })
export class PersonService {
  private readonly backOffice = inject(BackOffice);

  getAll() {
    return readAnswer(
      this.backOffice.get<PersonRecord[]>('/backoffice/api/samples/people'),
      readPeople,
    );
  }
}
