/*
 * Answers the counters, the company flags and the reimbursement totals of the HR dashboard. Each
 * route has companyOf check the account first and then works with the id of the company found, not
 * with the one sent. The employees come from employeesOf, which brings their situations in line
 * with the saved enrolments before it filters, so the figures follow enrolments filled in
 * meanwhile.
 */
import type { FastifyInstance } from 'fastify';
import { awaitsDocuments, claimsOf } from '../claims/claims.ts';
import { companies } from '../companies.ts';
import { type Situation, employeesOf } from '../employees.ts';
import { companyOf } from '../hr-account.ts';
import { isCovered } from '../movements/movement-lists.ts';
import { frenchDate, isoDate } from '../../tools/calendar.ts';

interface Figures {
  Params: { companyId: string };
  Querystring: { idFirme?: string };
}

/** The figures of the HR dashboard, all counted from the one list of employees. */
export function dashboardRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/dashboard-rh/counters';

  // Fetches the list once and returns a function that counts the employees in any of the
  // situations given. As everybody is in exactly one situation, has('left', 'portability') is the
  // sum of the two. An empty firm id means the whole company.
  const count = (companyId: string, firmId = '') => {
    const list = employeesOf(companyId, firmId);
    return (...situations: Situation[]) =>
      list.filter(({ situation }) => situations.includes(situation)).length;
  };

  app.get<Figures>(`${path}/attention/:companyId`, (request) => {
    const { id } = companyOf(request, request.params.companyId);
    const has = count(id, request.query.idFirme);
    // counterPrevoyance counts claims that await documents, not people; somebody with two such
    // claims would count twice.
    return {
      counterRefreshDate: frenchDate(isoDate(new Date())),
      counterProcessingAdh: has('underWay'),
      counterPrevoyance: claimsOf(id, request.query.idFirme).filter(awaitsDocuments).length,
      counterProcessingDisp: has('exemptionUnderWay'),
    };
  });

  app.get<Figures>(`${path}/campagne/:companyId`, (request) => {
    const { id } = companyOf(request, request.params.companyId);
    const { idFirme } = request.query;
    const has = count(id, idFirme);
    // The total leaves out those who have left or are in portability. Of the 56 generated
    // employees of company 413 one has left and none is in portability, which gives 55.
    return {
      counterTotalSalarie: employeesOf(id, idFirme).length - has('left', 'portability'),
      counterAdhNoStarted: has('notStarted'),
      counterProcessingAdh: has('underWay'),
      counterRefusedAdhOrSignatureRefused: has('refused'),
      counterFinalizedAdh: has('finalized'),
      counterAdhPourOrdre: has('baseContract'),
      counterAdhToValidate: has('toValidate'),
    };
  });

  app.get<Figures>(`${path}/presence-state/:companyId`, (request) => {
    const { id } = companyOf(request, request.params.companyId);
    const { idFirme } = request.query;
    const has = count(id, idFirme);
    // People in portability have a counter of their own but are not part of the total. An
    // exemption still under way is not counted among the exempted.
    return {
      counterTotalSalarie: employeesOf(id, idFirme).length - has('left', 'portability'),
      counterCoveredCollaborators: employeesOf(id, idFirme).filter(isCovered).length,
      counterPortCollaborators: has('portability'),
      counterDispCollaborators: has('exempted'),
    };
  });

  app.get<{ Params: { companyId: string; brand: string } }>(
    '/backoffice/api/hierarchy/zeph-id/:companyId/marque/:brand',
    (request) => {
      const { id } = companyOf(request, request.params.companyId);
      // Number drops the leading zeros, so "0000000412" goes out as "412". The enrolment chart is
      // switched on for the first and third company only.
      return {
        id: String(Number(id)),
        affichageGraphCampagneAdhesion: id === companies[0].id || id === companies[2].id,
        prevoyance: { popCadre: 'O', popNonCadre: 'O', popMaitrise: 'N' },
      };
    },
  );

  app.post<{ Body: { idHierarchie: string } }>(
    '/backoffice/api/statistiques-drh/reimbursements',
    (request) => {
      // Here has is a plain headcount, not the counting function of the other routes, and it
      // includes those who have left.
      const has = employeesOf(companyOf(request, request.body.idHierarchie).id).length;
      // Fixed euros per employee: ten employees give 2230, 1810 and 410, and a montantTotal of
      // 4450. Summing the three shares keeps the total consistent with its parts.
      const [quorvane, securiteSociale, resteACharge] = [223, 181, 41].map((euros) => euros * has);
      return {
        montantTotal: quorvane + securiteSociale + resteACharge,
        securiteSociale,
        quorvane,
        autreComplementaire: 0,
        resteACharge,
      };
    },
  );
}
