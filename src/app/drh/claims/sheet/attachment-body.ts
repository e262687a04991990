/*
 * Flattens a claim's record, its details and the user's message into one form body, text fields
 * first and files after them.
 */
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import type { SinisterDetails } from '../sinister-details';
import type { SinisterRecord } from '../sinister-record';

/** Awaited documents of a claim as the back office takes them, in its order. */
export function attachmentBody(
  record: SinisterRecord,
  details: SinisterDetails,
  { email, message }: { email: string; message: string },
  files: readonly RequestAttachment[],
): FormData {
  // These two are empty when unknown, unlike the birthdate meant for the screen, which is then
  // "-".
  const { codeSociete, dateNaissance } = details.additionnalInformation;
  // FormData would write a missing value as the word "undefined", hence the empty texts.
  const fields = {
    emailDestinataire: email,
    firme: record.nomFirme,
    idFirme: record.idFirme,
    dateSinistre: record.dateSinistre ?? '',
    numeroSinistre: record.numSinistre,
    matricule: record.inseeAssure,
    numeroInseeBeneficiaire: record.inseeAssure,
    description: message,
    prenom: record.prenomAssure ?? '',
    nom: record.nomAssure ?? '',
    pieces: details.missingAttachmentListString,
    codeSociete,
    dateNaissance,
  };
  const body = new FormData();
  Object.entries(fields).forEach(([name, value]) => body.append(name, value));
  // Each file has its own index in the field's name: two files go as files[0] and files[1].
  files.forEach((file, index) => body.append(`files[${index}]`, file, file.name));
  return body;
}
