/*
 * Tells a family which documents to hand in and keeps the list of files sent. The codes come from
 * the family's situation, each child's status and the reason stored by the motifAttestation step.
 * Uploads, listing and deletion share filesOf, which checks access and returns the stored array
 * itself, so changes to it last. Only a file's name and category are kept, not its content.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { accountOf } from '../login/sessions.ts';
import { kept } from '../tools/kept.ts';
import { readMultipart } from '../tools/multipart.ts';
import { Refusal } from '../tools/refusal.ts';
import { attestationReasons, attestationTable } from './attestation-reasons.ts';
import { type ForLogin, enrolmentOf } from './enrolment-access.ts';

interface StoredFile {
  fileId: string;
  fileName: string;
  /** The code of the document, or "DISP" for the proof of an exemption. */
  category: string;
  isHidden: boolean;
}

interface FamilyAtLaw {
  memeNom: boolean;
  situation: string;
  enfantList: { dateDeNaissance: string; statut: string }[];
}

const documents = '/backoffice/api/documents/:login';
const legalAge = 28;
const codesBySituation: Record<string, string> = { M: 'AMLF', P: 'CP', C: 'FPDC' };
const codesByStatus: Record<string, string> = {
  L: 'CS',
  E: 'CS',
  A: 'CA',
  P: 'CPRO',
  C: 'AIPE',
  H: 'AAHCI',
};

/** By login. */
const storedFiles = kept(() => new Map<string, StoredFile[]>());

/** The files of the signed-in account; HR managers may add to those of an employee. */
function filesOf(request: FastifyRequest<ForLogin>): StoredFile[] {
  const { login, loginN9, spaces } = accountOf(request);
  const asked = request.params.login;
  // An account may use either of its two identifiers. Files are kept under the one in the address,
  // so each has a list of its own.
  if (![login, loginN9].includes(asked) && !spaces.includes('hr')) throw new Refusal(403);
  const files = storedFiles.now.get(asked) ?? [];
  // Stored even when new, so that a later push reaches the map.
  storedFiles.now.set(asked, files);
  return files;
}

function isTooOld(birthdate: string): boolean {
  const limit = new Date();
  // The extra year lets someone aged 28 pass until they turn 29. In mid-June 2024 the limit is
  // mid-June 1995: a birth in May 1995 is too old, one in July 1995 is not.
  limit.setFullYear(limit.getFullYear() - legalAge - 1);
  return new Date(birthdate) <= limit;
}

export function supportingDocumentRoutes(app: FastifyInstance): void {
  app.post<ForLogin & { Body: FamilyAtLaw }>(
    '/backoffice/api/membership/piecesjustificatif/:login',
    (request) => {
      const { motifAttestation } = enrolmentOf(request);
      const { situation, enfantList = [] } = request.body;
      // Unknown codes and unmet conditions are falsy and filtered out; the age limit always comes
      // last, as text. Situation "M" with children "L" and "A", both young and with no other
      // cover, gives AMLF, CS, CA, 28. Two children of the same status give the same code twice.
      return [
        codesBySituation[situation],
        ...enfantList.map(({ statut }) => codesByStatus[statut]),
        motifAttestation?.withCoverageSupportingDoc && 'JADH',
        enfantList.some(({ dateDeNaissance }) => isTooOld(dateDeNaissance)) && 'AMD',
        String(legalAge),
      ].filter(Boolean);
    },
  );

  // Counts people with status "L" or "E", which share the code CS. Adults have no status and match
  // nothing.
  app.get<ForLogin>(
    '/backoffice/api/membership/studentCertificatesCount/:login',
    (request) =>
      enrolmentOf(request).beneficiaires.filter(
        ({ statusEnfant = '' }) => codesByStatus[statusEnfant] === 'CS',
      ).length,
  );

  app.get('/backoffice/api/hierarchy/:id/:brand/motifsAttestation', (request) => {
    accountOf(request);
    return attestationReasons;
  });

  app.get('/backoffice/api/hierarchy/datatable/:id/:brand/:motifId/:composition', (request) => {
    accountOf(request);
    return attestationTable;
  });

  app.get<ForLogin>(documents, filesOf);

  app.post<{ Params: { login: string; category: string } }>(
    `${documents}/:category`,
    async (request) => {
      // Access is checked before the upload is read.
      const files = filesOf(request);
      // One file per request: parts after the first are ignored.
      const [part] = await readMultipart(request);
      if (part?.part !== 'file' || !part.file) throw new Refusal(400, { message: 'No file' });
      const { category } = request.params;
      // The length of the list tells apart files added in the same millisecond.
      const fileId = `${category}-${Date.now()}-${files.length}`;
      files.push({ fileId, fileName: part.file.name, category, isHidden: false });
      return {};
    },
  );

  app.delete<{ Params: { login: string; fileId: string } }>(
    `${documents}/files/:fileId`,
    (request) => {
      const files = filesOf(request);
      const place = files.findIndex(({ fileId }) => fileId === request.params.fileId);
      if (place < 0) throw new Refusal(404);
      // Cut out in place, as the map holds this same array.
      files.splice(place, 1);
      return {};
    },
  );
}
