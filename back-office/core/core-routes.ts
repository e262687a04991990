/*
 * Registers read-only answers about the signed-in member, along with a maintenance check that
 * needs no session. The other handlers start from accountOf or familyOf, so the request decides
 * whose data goes out, and member-record.ts turns that data into the outgoing field names. Many
 * values are the same for everybody, and nothing here changes a family or an account.
 */
import type { FastifyInstance } from 'fastify';
import { accountOf, familyOf } from '../login/sessions.ts';
import { jsonText } from '../tools/json-text.ts';
import { kept } from '../tools/kept.ts';
import { Refusal } from '../tools/refusal.ts';
import { beneficiaryDetail, memberRecord } from './member-record.ts';

export const maintenance = kept(() => ({ isMaintenance: false, message: '' }));

/**
 * The anchors and capitals matter: SANDREL_RH_IOS passes, while sandrel_rh_ios or a code with
 * anything after it gets the 404.
 */
const frontCodes = /^(QUORVANE|SANDREL|BENEFITS)_(SAL|RH)_(WEB|ANDROID|IOS)$/;

export function coreRoutes(app: FastifyInstance): void {
  app.get<{ Params: { frontCode: string } }>(
    '/backoffice/api/maintenance/check/:frontCode',
    ({ params }) => {
      if (!frontCodes.test(params.frontCode)) {
        throw new Refusal(404, { errorCode: 'UNKNOWN_FRONT_CODE' });
      }
      return maintenance.now;
    },
  );

  app.get('/backoffice/api/userInfo', (request) => {
    const account = accountOf(request);
    return { idBeneficiaire: account.loginN9 ?? account.login, idHierarchie: '0000412' };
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

  // The account is not used in the answer. Fastify does send a returned `false`; only `undefined`
  // would leave a synchronous handler without an answer.
  app.get('/backoffice/api/radiation/isRadie', (request) => {
    accountOf(request);
    return false;
  });

  app.post('/zeph/user-rights', (request) => {
    // Both portability fields take this one value, so they cannot disagree.
    const portability = familyOf(request).inPortability ? 'O' : 'N';
    return {
      context: { status: '00' },
      portabilite: portability,
      consentement: 'N',
      connexionPoleEmploi: portability,
      loginPoleEmploi: '',
      passwordPoleEmploi: '',
      hasTeleconsultation: 'O',
      compagnie: 'HARMONIE',
      isCfe: 'N',
    };
  });

  app.get('/backoffice/api/documents/hr/:login/welcome/exist', (request) => {
    accountOf(request);
    return true;
  });
}
