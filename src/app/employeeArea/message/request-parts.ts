import type { MemberBeneficiary, UserStoreEntry } from '@app/records/member/member-user';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';

/** The member, or somebody covered with them. */
export type RequestPerson = Pick<
  MemberBeneficiary,
  'civility' | 'type' | 'inseeNumber' | 'isIsante'
>;

/** Whom a request can be about: the member first, then everybody covered with them. */
export const coveredPeople = ({ user, beneficiaryList }: UserStoreEntry) => [
  user,
  ...beneficiaryList,
];

type Texts = Record<string, string | null | undefined>;

/** The parts that name the person concerned: whom the form says, else the member. */
export function personBlock(chosen: RequestPerson | null, member: RequestPerson): Texts {
  const { civility, inseeNumber } = chosen ?? member;
  return {
    prenom: civility.firstname,
    nom: civility.lastname,
    quality: chosen?.type,
    userId: inseeNumber,
  };
}

/** Texts in their order, an empty one for what is not there, then the files one by one. */
export function textRequest(texts: Texts, files: readonly RequestAttachment[]): FormData {
  const body = new FormData();
  // Form data would write the word "null".
  for (const [name, text] of Object.entries(texts)) body.append(name, text ?? '');
  files.forEach((file, index) => body.append(`files[${index}]`, file, file.name));
  return body;
}

/** One record, and the files under one name. */
export function recordRequest(
  name: string,
  record: object,
  files: readonly RequestAttachment[],
): FormData {
  const body = new FormData();
  body.append(name, new Blob([JSON.stringify(record)], { type: 'application/json' }));
  for (const file of files) body.append('files', file, file.name);
  return body;
}
