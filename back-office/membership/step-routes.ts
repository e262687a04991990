/*
 * Saves the answers of the enrolment steps. Each route gets its record from enrolmentOf, which
 * also checks access, and most change it in place, so the next read shows the result. `misc`,
 * which holds the progress, is replaced whole by what the application sends; keepPerson and
 * keepFamily merge the people.
 */
import type { FastifyInstance } from 'fastify';
import type {
  FamilyComposition,
  MembershipBeneficiaryEntry,
  MembershipMisc,
  MembershipRecord,
} from '../../src/app/records/enrolment/membership-record.ts';
import { Refusal } from '../tools/refusal.ts';
import { findReason } from './attestation-reasons.ts';
import { type ForLogin, enrolmentOf } from './enrolment-access.ts';
import { enrolments } from './enrolments.ts';

const membership = '/backoffice/api/membership/:login';

interface PlanBody {
  misc: MembershipMisc;
  idProduit: string | number;
  beneficiaires: MembershipBeneficiaryEntry[];
}

interface InsuredBody {
  misc: MembershipMisc;
  beneficiaire: MembershipBeneficiaryEntry;
  situation: string;
  salarie: { libellePole: string; matricule: string };
}

const isInsured = ({ type }: MembershipBeneficiaryEntry) => type === 'A';

/**
 * Types such as "C" or "E02" identify people within a record. A known type is replaced where it
 * stands, which keeps the order; a new one is added at the end, where the splice has nothing to
 * remove.
 */
function keepPerson({ beneficiaires }: MembershipRecord, person: MembershipBeneficiaryEntry): void {
  const place = beneficiaires.findIndex(({ type }) => type === person.type);
  beneficiaires.splice(place < 0 ? beneficiaires.length : place, 1, person);
}

/**
 * Expects the family without the insured, whose saved entry is kept and stays first. People
 * missing from the list are removed, and an empty list leaves the insured alone with no partner
 * present.
 */
function keepFamily(record: MembershipRecord, family: MembershipBeneficiaryEntry[]): void {
  record.beneficiaires = [...record.beneficiaires.filter(isInsured), ...family];
  record.conjoint = { present: family.some(({ type }) => type === 'C') };
}

/** What the steps of the enrolment save; the application reads none of the answers. */
export function stepRoutes(app: FastifyInstance): void {
  app.post<ForLogin & { Body: PlanBody }>(`${membership}/chooseProduct`, (request) => {
    const record = enrolmentOf(request);
    const { misc, idProduit, beneficiaires } = request.body;
    record.misc = misc;
    // Just the product changes; the company and its level stay as the invitation set them.
    record.demande = { ...record.demande, produit: idProduit };
    keepFamily(record, beneficiaires);
    return {};
  });

  app.put<{ Params: { login: string; composition: FamilyComposition } }>(
    `${membership}/familyComposition/:composition`,
    (request) => {
      const { composition } = request.params;
      enrolmentOf(request).typeAttestationFamiliale = { compositionFamiliale: composition };
      return {};
    },
  );

  app.put<ForLogin & { Querystring: { motifId?: string } }>(
    `${membership}/motifAttestation`,
    (request) => {
      const { motifId } = request.query;
      const reason = findReason(motifId);
      // Without an id the stored reason is cleared to null. An unknown id is refused before the
      // record is touched.
      if (motifId && !reason) throw new Refusal(400, { message: 'Unknown reason' });
      enrolmentOf(request).motifAttestation = reason;
      return {};
    },
  );

  app.post<ForLogin & { Body: MembershipRecord }>(`${membership}/setDispense`, (request) => {
    // Checks access and that an enrolment exists, so this route can replace a record but not
    // create one.
    enrolmentOf(request);
    // The body takes the place of the whole record, under the upper-case key that findEnrolment
    // reads.
    enrolments.now.set(request.params.login.toUpperCase(), request.body);
    return {};
  });

  app.post<ForLogin & { Body: InsuredBody }>(`${membership}/insured`, (request) => {
    const record = enrolmentOf(request);
    const { misc, beneficiaire, situation, salarie } = request.body;
    const { libellePole, matricule } = salarie;
    record.misc = misc;
    // Who approves the enrolment is the company's to say.
    record.salarie = { ...record.salarie, situation, libellePole, matricule };
    // Replaces the insured's entry whole, so fields missing from the request are lost.
    keepPerson(record, beneficiaire);
    return {};
  });

  app.post<ForLogin & { Body: Pick<InsuredBody, 'misc' | 'beneficiaire'> }>(
    `${membership}/beneficiary`,
    (request) => {
      const record = enrolmentOf(request);
      record.misc = request.body.misc;
      keepPerson(record, request.body.beneficiaire);
      return {};
    },
  );

  app.post<ForLogin & { Body: Pick<PlanBody, 'misc' | 'beneficiaires'> }>(
    `${membership}/beneficiaries`,
    (request) => {
      const record = enrolmentOf(request);
      record.misc = request.body.misc;
      // Unlike the route for one beneficiary, this takes the complete family and drops whoever is
      // not in it.
      keepFamily(record, request.body.beneficiaires);
      return {};
    },
  );

  app.put<ForLogin & { Querystring: { id?: string } }>(`${membership}/motifDispense`, (request) => {
    enrolmentOf(request);
    // The reason must be given, but it isn't stored.
    if (!request.query.id) throw new Refusal(400, { message: 'No reason' });
    return {};
  });

  app.put<ForLogin>(`${membership}/cancel`, (request) => {
    const record = enrolmentOf(request);
    // Returns to the first step and lifts an exemption. The product, the people and the other
    // answers in `misc` stay.
    record.misc = { ...record.misc, state: 0, isDispense: false, dispense: undefined };
    return {};
  });
}
