import type { FastifyInstance } from 'fastify';
import { companies } from '../drh/companies.ts';
import { accountOf } from '../login/sessions.ts';
import { jsonText } from '../tools/json-text.ts';
import { Refusal } from '../tools/refusal.ts';
import { enrolmentOf } from './enrolment-access.ts';
import { productsFor } from './enrolments.ts';

interface FamilyBirthdates {
  dateNaissanceConjoint?: string;
  dateNaissanceEnfants?: string[];
}

export function membershipRoutes(app: FastifyInstance): void {
  app.get<{ Params: { login: string } }>('/backoffice/api/membership/:login', enrolmentOf);

  app.get<{ Params: { login: string } }>('/backoffice/api/drh/membership/:login', (request) => {
    if (!accountOf(request).spaces.includes('hr')) {
      throw new Refusal(403, { message: 'Not an HR account' });
    }
    return enrolmentOf(request);
  });

  app.get('/backoffice/api/customize/hierarchy', (request) => {
    accountOf(request);
    return {
      membershipWelcomeMsg: '',
      displayMonthlyDebitInfos: false,
      monthlyDebitMsg1: '',
      monthlyDebitMsg2: '',
    };
  });

  app.post<{ Body: FamilyBirthdates }>(
    '/backoffice/api/membership/:login/products/prices',
    (request) => {
      accountOf(request);
      const { dateNaissanceConjoint, dateNaissanceEnfants = [] } = request.body;
      return { produits: productsFor(!!dateNaissanceConjoint, dateNaissanceEnfants.length) };
    },
  );

  app.get<{ Params: { hierarchyId: string } }>(
    '/backoffice/api/hierarchy/entreprise/nom/hierarchy/:hierarchyId/structure/:structureId',
    (request, reply) => {
      accountOf(request);
      const company = companies.find(({ id }) => Number(id) === Number(request.params.hierarchyId));
      if (!company) throw new Refusal(404, { message: 'Unknown company' });
      return jsonText(reply, company.nom);
    },
  );
}
