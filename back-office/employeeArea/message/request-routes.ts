/*
 * Takes in the requests that members send and answers their searches for a hospital. Uploads are
 * read as parts and appended to `receivedRequests` under their path, mostly with an empty object
 * as the answer. The hospital routes work on the fixed list in `hospitals`: one finds candidates
 * by postcode or town, the other takes a chosen number and returns the address details.
 */
import type { FastifyInstance } from 'fastify';
import { familyOf } from '../../login/sessions.ts';
import { gatewayRefusal } from '../../tools/gateway.ts';
import { readMultipart } from '../../tools/multipart.ts';
import { hospitals } from './hospitals.ts';
import { receivedRequests } from './received-requests.ts';

const exchanges = '/backoffice/api/mesEchanges/';

const multipartRequests = [
  'justificatif',
  'demandeDevis',
  'qb/demandeDevis',
  'modifierBeneficiaires',
  'qb/modifierBeneficiaires',
  'poserQuestion',
  'priseEnCharge/confirmation',
  'qb/demande/remboursement/cfe',
  'insured/contract/termination',
];

/** What members ask for. It is kept as it arrived, for `GET /test-control/requests`. */
export function requestRoutes(app: FastifyInstance): void {
  // One handler per path, each closing over its own `path`, so a new upload that needs no special
  // answer is just one more entry in the list.
  for (const path of multipartRequests) {
    app.post(exchanges + path, async (request) => {
      familyOf(request);
      receivedRequests.now.push({ path, parts: await readMultipart(request) });
      return {};
    });
  }

  app.post(`${exchanges}priseEnCharge/information`, async (request) => {
    familyOf(request);
    const parts = await readMultipart(request);
    // Stored before the hospital is looked up, so a request that names an unknown one is kept as
    // well.
    receivedRequests.now.push({ path: 'priseEnCharge/information', parts });
    // If the part is missing, the number is undefined, matches no hospital and ends in the refusal
    // below.
    const number = parts.find(({ part }) => part === 'etablissementHospitalier')?.text;
    const hospital = hospitals.find(({ numeroFiness }) => numeroFiness === number);
    if (!hospital) return gatewayRefusal('Cet établissement est inconnu');
    return {
      context: {},
      mentionSupplAdresse: hospital.nom,
      codePostale: hospital.codePostal,
      bureauDistributeur: hospital.bureauDist,
      libellePays: 'FRANCE',
      numFax: '01 40 00 00 00',
    };
  });

  const certificate = 'qb/demande/attestation/couverture';
  app.post(exchanges + certificate, (request) => {
    familyOf(request);
    // This request comes as JSON, so its body is wrapped as a single part to share the shape of
    // the uploads.
    receivedRequests.now.push({ path: certificate, parts: [{ part: '', json: request.body }] });
    return {};
  });

  app.post<{ Body: { codePostal: string | null; localite: string | null } }>(
    '/zeph/c1-recherche-finess',
    (request) => {
      familyOf(request);
      const { codePostal, localite } = request.body;
      // The first condition keeps a search without postcode and town from returning the whole
      // list. If both are given, both must match: 69002 with "Lyon" finds two, 44000 with "Lyon"
      // none.
      const hopitaux = hospitals.filter(
        (hospital) =>
          (codePostal || localite) &&
          (!codePostal || hospital.codePostal === codePostal) &&
          (!localite || hospital.bureauDist === localite.toUpperCase()),
      );
      // An empty result is told by the status "01", next to an empty list, not by an error.
      return { context: { status: hopitaux.length ? '00' : '01' }, hopitaux };
    },
  );

  // The flag is the reverse of `contractChangesByHr`: it is true when that is not set.
  app.get('/backoffice/api/hierarchy/parametrages', (request) => ({
    pasIncidence: !familyOf(request).contractChangesByHr,
  }));
}
