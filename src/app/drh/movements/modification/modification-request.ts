/*
 * Turns the found employee and the form's answers into the multipart body of a modification
 * request. Text parts are written first from one table of names and values, then the attached
 * files.
 */
import type { DateFieldValue } from '@app/core/date-picker/date-field-value';
import { convertDate } from '@app/core/reference/dates';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { parseDateValue } from '@app/ui/validators/parse-date-value';
import type { FoundEmployee } from '../lookup/found-employee';

/**
 * Has the shape of the form's raw value, so `employeeEmail` is there even while its question is
 * hidden.
 */
export interface ModificationAnswers {
  type: string;
  effectDate: DateFieldValue;
  message: string;
  files: RequestAttachment[];
  notifyMe: boolean;
  notifyEmployee: boolean;
  employeeEmail: string;
}

/** The request as its parts go out. What the gateway did not know is sent as an empty text. */
export function modificationRequest(
  user: FoundEmployee,
  answers: ModificationAnswers,
  hierarchyId: string | undefined,
): FormData {
  // The keys are the part names on the wire. `birthDate` and `birthdate` are separate parts with
  // the same value.
  const parts = {
    birthDate: user.birthdate,
    email: user.email,
    civility: user.civility,
    firstName: user.firstname,
    entreprise: user.hierarchy,
    hierarchyId,
    lastName: user.lastname,
    productId: user.product,
    socialSecurityNumber: user.socialSecurityNumber,
    employeeEmail: user.email || answers.employeeEmail,
    message: answers.message,
    notifyEmployee: answers.notifyEmployee,
    notifyMe: answers.notifyMe,
    type: answers.type,
    effectDate: convertDate(parseDateValue(answers.effectDate), 'DDMMYYYY', ''),
    idFirme: user.idFirme,
    user: user.login,
    birthdate: user.birthdate,
    codeSociete: user.codeSociete,
  };
  const body = new FormData();
  // With `??` only null and undefined become empty: an unticked `notifyMe` goes out as "false",
  // which `||` would turn into an empty text.
  Object.entries(parts).forEach(([name, value]) => body.append(name, String(value ?? '')));
  // Two files become the parts `files[0]` and `files[1]`; without files no such part is added.
  answers.files.forEach((file, index) => body.append(`files[${index}]`, file, file.name));
  return body;
}
