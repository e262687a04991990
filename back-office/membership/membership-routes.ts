/*
 * Serves what the enrolment pages read: the record itself, the welcome settings, the prices and
 * the company name. Records go through readEnrolment, which leaves access to enrolmentOf; the
 * other routes just need an open session. Nothing here changes a record.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { MembershipBeneficiaryEntry } from '../../src/app/records/enrolment/membership-record.ts';
import { companies } from '../drh/companies.ts';
import { accountOf } from '../login/sessions.ts';
import { jsonText } from '../tools/json-text.ts';
import { Refusal } from '../tools/refusal.ts';
import { type ForLogin, enrolmentOf } from './enrolment-access.ts';
import { productsFor } from './enrolments.ts';

interface FamilyBirthdates {
  dateNaissanceConjoint?: string;
  dateNaissanceEnfants?: string[];
}

/**
 * The Record type demands a key for each field of an entry, so a field added to the entry type
 * must be added here before this compiles.
 */
const nobody: Record<keyof MembershipBeneficiaryEntry, null> = {
  type: null,
  civilite: null,
  prenom: null,
  nom: null,
  nomMarital: null,
  dateNaissance: null,
  email: null,
  emailPro: null,
  telephonePortable: null,
  telephone: null,
  notificationEnvoiSMS: null,
  adresse: null,
  vip: null,
  idSS: null,
  clefSS: null,
  css: null,
  rattachement: null,
  teletransmission: null,
  codeCategorieSociale: null,
  statusEnfant: null,
  rangLaser: null,
  banque: null,
  cotisation: null,
};

/** As a server writes it that has one type for everybody: `null` stands for what somebody does not have. */
function readEnrolment(request: FastifyRequest<ForLogin>): object {
  const record = enrolmentOf(request);
  // The person is spread last, so saved values replace the nulls. These are copies: the stored
  // entries stay without the nulls.
  const beneficiaires = record.beneficiaires.map((person) => ({ ...nobody, ...person }));
  return { ...record, beneficiaires };
}

export function membershipRoutes(app: FastifyInstance): void {
  app.get<ForLogin>('/backoffice/api/membership/:login', readEnrolment);

  app.get<ForLogin>('/backoffice/api/drh/membership/:login', (request) => {
    // enrolmentOf alone would let employees through to their own record; this address is for HR
    // only.
    if (!accountOf(request).spaces.includes('hr')) {
      throw new Refusal(403, { message: 'Not an HR account' });
    }
    return readEnrolment(request);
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
      // The birth dates are merely counted, so ages don't affect the price. Two children without a
      // partner give a share of 1.8: 4250 becomes 7650 and 6180 becomes 11124.
      return { produits: productsFor(!!dateNaissanceConjoint, dateNaissanceEnfants.length) };
    },
  );

  app.get<{ Params: { hierarchyId: string } }>(
    '/backoffice/api/hierarchy/entreprise/nom/hierarchy/:hierarchyId/structure/:structureId',
    (request, reply) => {
      accountOf(request);
      // Compared as numbers, so leading zeros don't matter; an id that is no number becomes NaN,
      // matches nothing and ends in the 404.
      const company = companies.find(({ id }) => Number(id) === Number(request.params.hierarchyId));
      if (!company) throw new Refusal(404, { message: 'Unknown company' });
      return jsonText(reply, company.nom);
    },
  );
}
