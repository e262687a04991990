/*
 * Serves HR accounts the care networks and assistance providers of a contract level, and takes in
 * contract terminations. Both lists are constants, so the company and level in the path change
 * nothing in the answer; the company only decides whether the account may ask. A termination ends
 * up in the receivedRequests list and is answered with an empty object.
 */
import type { FastifyInstance } from 'fastify';
import { receivedRequests } from '../../employeeArea/message/received-requests.ts';
import { readMultipart } from '../../tools/multipart.ts';
import { companyOf, hrAccountOf } from '../hr-account.ts';

interface Level {
  Params: { companyId: string; levelId: string };
}

const optics = {
  active: true,
  nomSpecialite1: 'Optique',
  descriptionSpecialite1:
    '<p>Jusqu’à 40 % de remise sur les verres chez 7&nbsp;000 opticiens partenaires.</p>',
  nomSpecialite2: 'Dentaire',
  descriptionSpecialite2: '<p>Des tarifs négociés sur les couronnes et les implants.</p>',
};
const hearing = {
  active: true,
  nomSpecialite1: 'Audition',
  descriptionSpecialite1: '<p>Un bilan auditif gratuit et un suivi pendant quatre ans.</p>',
};

/**
 * Both networks hold the same optics object, so an edit to it shows in the active and the inactive
 * one.
 */
const networks = [
  { id: 1, active: true, nom: 'Réseau Clairsoin', description: [optics, hearing] },
  { id: 2, active: false, nom: 'Ancien réseau', description: [optics] },
];

const providers = [
  {
    active: true,
    assisteur: 'Assistance Boréale',
    reseau: 'ASP',
    description: {
      active: true,
      nomSpecialite1: 'Rapatriement',
      descriptionSpecialite1:
        '<p>Jour et nuit, partout dans le monde : https://www.boreale-exemple.fr/aide?langue=fr</p>',
      nomSpecialite2: 'Téléconsultation',
      descriptionSpecialite2:
        '<p>Un médecin en vidéo, sur <a href="https://medecin-exemple.fr/rdv">rendez-vous</a>.</p>',
    },
  },
];

export function contractRoutes(app: FastifyInstance): void {
  const level = 'hierarchieId/:companyId/noeudId/:levelId';

  app.get<Level>(`/backoffice/api/categorie/${level}`, (request) => {
    // Called for its refusal alone: companyOf throws a 403 when the account does not manage this
    // company.
    companyOf(request, request.params.companyId);
    return networks;
  });

  app.get<Level>(`/backoffice/api/categorie/qb/${level}`, (request) => {
    companyOf(request, request.params.companyId);
    return providers;
  });

  app.post('/backoffice/api/mesEchanges/rh/contract/termination', async (request) => {
    // Checked before the body is read, so an account without the HR space is refused before the
    // multipart parsing begins.
    hrAccountOf(request);
    const parts = await readMultipart(request);
    receivedRequests.now.push({ path: 'rh/contract/termination', parts });
    return {};
  });
}
