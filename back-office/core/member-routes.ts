/*
 * Registers the read-only routes about the signed-in member. Each handler finds the account or
 * family of the request and builds its answer from the family's present state, partly through
 * member-record.ts, so what the update routes change is seen on the next load. Flags leave as "O"
 * or "N" in gateway answers and as plain booleans elsewhere.
 */
import type { FastifyInstance } from 'fastify';
import { employer } from '../drh/companies.ts';
import { accountOf, familyOf } from '../login/sessions.ts';
import { families } from '../samples.ts';
import { gatewayOk } from '../tools/gateway.ts';
import { jsonText } from '../tools/json-text.ts';
import { beneficiaryDetail, memberRecord } from './member-record.ts';

/** What the application loads about the signed-in member. */
export function memberRoutes(app: FastifyInstance): void {
  app.get('/backoffice/api/userInfo', (request) => {
    const { loginN9 } = accountOf(request);
    return { idBeneficiaire: loginN9, idHierarchie: employer.id };
  });

  app.post('/zeph/adherent', (request) => memberRecord(familyOf(request), accountOf(request)));

  app.get('/backoffice/api/beneficiaires', (request) =>
    familyOf(request).people.map(beneficiaryDetail),
  );

  app.get('/backoffice/api/cleReconciliationUtilisateur', (request, reply) =>
    jsonText(reply, `cle-${familyOf(request).idAdherent}`),
  );

  app.get('/backoffice/api/regime', (request) => ({
    idProduitRegime: '310',
    libelleProduitRegime: familyOf(request).formula,
  }));

  // The comparison turns a missing `struckOff` into `false`. A bare `undefined` would not be sent
  // by Fastify as an answer.
  app.get('/backoffice/api/radiation/isRadie', (request) => familyOf(request).struckOff === true);

  app.post('/zeph/user-rights', (request) => {
    // `inPortability` and `jobCentre` are independent: a family in portability without job-centre
    // credentials gets "O" for `portabilite`, "N" for `consentement` and two empty strings.
    const { inPortability, jobCentre, insurer, isCfe } = familyOf(request);
    return {
      ...gatewayOk,
      portabilite: inPortability ? 'O' : 'N',
      consentement: jobCentre ? 'O' : 'N',
      connexionPoleEmploi: inPortability ? 'O' : 'N',
      loginPoleEmploi: jobCentre?.login ?? '',
      passwordPoleEmploi: jobCentre?.password ?? '',
      hasTeleconsultation: insurer === 'HARMONIE' ? 'O' : 'N',
      compagnie: insurer,
      isCfe: isCfe ? 'O' : 'N',
    };
  });

  app.get('/backoffice/api/documents/hr/:login/welcome/exist', (request) => {
    const { loginN9 } = accountOf(request);
    // Only a family marked `withoutBooklet` gives `false`; an account without a family gives
    // `true`.
    return !families.now.find((family) => family.loginN9 === loginN9)?.withoutBooklet;
  });
}
