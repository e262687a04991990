/*
 * Carries the declaration of a claim from the HR manager's form to the list of claims. The form
 * first loads the manager and the employee, and can ask for an open scheme and an existing claim;
 * the final post checks its fields again but not those two answers. A declared claim joins the
 * shared `claims`, where the list, the details and the check for an existing claim find it.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { receivedRequests } from '../../employeeArea/message/received-requests.ts';
import { readMultipart } from '../../tools/multipart.ts';
import { plainName } from '../../tools/plain-name.ts';
import { Refusal } from '../../tools/refusal.ts';
import { type Employee, employeesOf } from '../employees.ts';
import { companiesOf, hrAccountOf } from '../hr-account.ts';
import { hrManagers } from '../sample-people.ts';
import { claims, declared } from './claims.ts';

interface Declaration {
  /**
   * Holds the social-security number, not the internal number: it is compared with `inseeNumber`.
   */
  matricule?: string;
  produit?: { idProduit?: string };
  /** An instant: midnight in Greenwich. */
  dateArretTravail?: string;
  /**
   * "REPORTER" makes the new claim await the payslips; any other value leaves it with no awaited
   * document.
   */
  modeDeclarationSalaires?: string;
}

function findEmployee(request: FastifyRequest, inseeNumber = ''): Employee | undefined {
  // Only companies of the signed-in HR account are searched, so an employee from elsewhere is as
  // unknown as a wrong number.
  return companiesOf(hrAccountOf(request))
    .flatMap(({ id }) => employeesOf(id))
    .find(({ person }) => person.inseeNumber === inseeNumber);
}

/**
 * The first ten characters of the instant are its day: "2026-03-02T00:00:00.000Z" is compared as
 * "2026-03-02". No company is checked here, which is left to the caller.
 */
const claimFor = (inseeNumber = '', instant = '') =>
  claims.now.find(
    ({ employee, day }) =>
      employee.person.inseeNumber === inseeNumber && day === instant.slice(0, 10),
  );

/** Field names as in the form that the record fills in. */
function situationOf({ person, internalNumber }: Employee) {
  // Only name, birth date, numbers and title come from the employee; a number that starts with 1
  // gives "M", any other "MME".
  const { firstname, lastname, birthdate, inseeNumber } = person;
  return {
    civilite: inseeNumber.startsWith('1') ? 'M' : 'MME',
    nom: '',
    nomPatronymique: plainName(lastname),
    prenom: plainName(firstname),
    dateNaissance: birthdate,
    matricule: inseeNumber,
    pays: 'FRANCE',
    codePostal: '59000',
    ville: 'LILLE',
    voie: '12 RUE DES ARTISANS',
    residence: '',
    complementAdresse: '',
    situationFamiliale: 'M',
    nombreEnfantsEnCharge: 2,
    matriculeInterne: internalNumber,
    dateEntreeEntreprise: '2019-09-02',
    categorieSocioProfessionnelle: 'N',
  };
}

/** What the declaration of a claim asks for, and the declaration itself. */
export function declarationRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/declarationSinistre';

  app.get(`${path}/drh`, (request) => {
    const { loginN9 } = hrAccountOf(request);
    // The `!` relies on every HR account having an entry in `hrManagers`; without one, this line
    // would throw.
    const { profile } = hrManagers.find(({ account }) => account.loginN9 === loginN9)!;
    return { firstName: profile.prenom, lastName: profile.nom, email: profile.mail };
  });

  app.get<{ Params: { number: string } }>(`${path}/assure/:number`, (request, reply) => {
    const employee = findEmployee(request, request.params.number);
    // An empty answer would be no JSON.
    return reply
      .type('application/json')
      .send(JSON.stringify(employee ? situationOf(employee) : null));
  });

  app.post<{ Body: { matricule: string; dateSinistre: string } }>(
    `${path}/sinistreExistant`,
    (request, reply) => {
      const { matricule, dateSinistre } = request.body;
      // findEmployee comes first to keep claims of other companies out of reach. Either miss ends
      // in an empty 204.
      const claim = findEmployee(request, matricule) && claimFor(matricule, dateSinistre);
      return claim ? { numeroSinistre: claim.number } : reply.status(204).send();
    },
  );

  app.post(`${path}/declarerSinistre`, async (request) => {
    hrAccountOf(request);
    const parts = await readMultipart(request);
    const [first] = parts;
    // Only the first part is read as the declaration. If it has no JSON, the empty object fails
    // the check below and gives the 400.
    const { matricule, produit, dateArretTravail, modeDeclarationSalaires } = (first?.json ??
      {}) as Declaration;
    if (!matricule || !produit?.idProduit || !dateArretTravail) {
      throw new Refusal(400, { typeErreur: 'MISSING_ARGUMENT' });
    }
    receivedRequests.now.push({ path: 'declarerSinistre', parts });
    const employee = findEmployee(request, matricule);
    // The request is recorded even for an unknown number, but a claim needs an employee.
    if (employee) {
      // Numbers follow the length of the list: with the twenty initial claims, the first declared
      // one is 9000020. They stay unique as long as claims are added and not removed.
      claims.now.push({
        employee,
        number: String(9_000_000 + claims.now.length),
        day: dateArretTravail.slice(0, 10),
        type: 'INCA',
        state: 'OUVERT',
        documents: modeDeclarationSalaires === 'REPORTER' ? ['Bulletins de salaire'] : [],
        payments: 0,
      });
    }
    return {};
  });

  app.get<{ Querystring: { matricule: string } }>(
    '/backoffice/api/prevoyance/regime',
    (request) => {
      const employee = findEmployee(request, request.query.matricule);
      const { withClosedPlan, withLaterPlan } = declared();
      // Employees are compared by identity, so `employeesOf` has to hand out the same objects each
      // time. Otherwise the closed and later schemes would be missed and everybody would get the
      // 2020 start.
      if (!employee || employee === withClosedPlan) {
        throw new Refusal(400, { typeErreur: 'NO_OPEN_PENSION_SCHEME_FOUND' });
      }
      return {
        idRegime: '41200P',
        dateDebutContrat: employee === withLaterPlan ? '2026-12-01' : '2020-01-01',
      };
    },
  );
}
