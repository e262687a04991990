/*
 * Finds one employee of a company by the criteria sent and answers with a flat record in the
 * gateway's format. The matcher built from the request body runs over the company's employees and
 * the first match counts. No match, or an employee who has left, produces a gateway refusal with
 * its own code instead of a record.
 */
import type { FastifyInstance } from 'fastify';
import { daysFromNow } from '../../tools/calendar.ts';
import { gatewayOk, gatewayRefusal } from '../../tools/gateway.ts';
import { inseeKey } from '../../tools/identifiers.ts';
import { plainName } from '../../tools/plain-name.ts';
import { type Employee, employeesOf } from '../employees.ts';
import { companyOf } from '../hr-account.ts';
import { findLevel } from '../structure.ts';

interface Criteria {
  idHierarchie: string;
  numSecu?: string;
  nomUtilisateur?: string;
  prenomUtilisateur?: string;
  /** "YYYY-MM-DD" */
  dateNaissance?: string;
}

/**
 * Takes the criteria first and returns the test for find. A missing or empty criterion is skipped,
 * and those given must all hold. The number is cut to 13 characters, so one sent with its key
 * still matches, and both sides of a name go through plainName so that spelling variants are
 * compared in one form.
 */
const matches =
  ({ numSecu, nomUtilisateur, prenomUtilisateur, dateNaissance }: Criteria) =>
  ({ person }: Employee) =>
    (!numSecu || person.inseeNumber === numSecu.slice(0, 13)) &&
    (!nomUtilisateur || plainName(person.lastname) === plainName(nomUtilisateur)) &&
    (!prenomUtilisateur || plainName(person.firstname) === plainName(prenomUtilisateur)) &&
    (!dateNaissance || person.birthdate === dateNaissance);

/** Exempted employees enter the plan when their other cover ends: some soon, some much later. */
function planEntry({ situation, requestId, coverStart }: Employee): string {
  // Everyone else enters on the day their own cover starts.
  if (situation !== 'exempted') return coverStart;
  // The parity of the request number picks the delay, so the same employee keeps the same case:
  // request "7" gives 10 days from now, "8" gives 120.
  return daysFromNow(Number(requestId) % 2 ? 10 : 120);
}

/** Field names as in the gateway's record. */
function recordOf(employee: Employee) {
  const { person, companyId, firmId, levelId, situation, address } = employee;
  const [firstname, lastname] = [plainName(person.firstname), plainName(person.lastname)];
  // Firm first, then level. The Set further down drops a repeated label, so an employee attached
  // directly to the firm gets its name once, without " / ".
  const names = [firmId, levelId].map((id) => findLevel(companyId, id)?.libelleStructure);
  return {
    ...gatewayOk,
    siglePpt: 'M',
    prenom: firstname,
    nomMarital: '',
    nomPatronyme: lastname,
    numMtc: person.inseeNumber,
    cleMtc: inseeKey(person.inseeNumber),
    dateNaissance: person.birthdate,
    adresseInet: employee.email,
    voie: address.voie,
    mensup: address.mentionSupplementaire ?? '',
    cplid: address.complementId ?? '',
    codePostal: address.codePostale,
    bureauDistributeur: address.bureauDistributeur,
    pays: address.pays,
    idFirme: firmId,
    libelleNiveau: 'Formule Confort',
    libelleCheminProduit: [...new Set(names)].join(' / '),
    codeSociete: '01',
    idProduit: `${firmId}P`,
    dispense: situation === 'exempted' ? 'O' : 'N',
    entreeDateRegime: planEntry(employee),
    loginNelvora: employee.memberNumber,
    passwordNelvora: 'mot-invente',
  };
}

/** The gateway's search for the employee whom a request is about. */
export function lookupRoutes(app: FastifyInstance): void {
  app.post<{ Body: Criteria }>('/zeph/drh-recherche-informations-radiation', (request) => {
    const { id } = companyOf(request, request.body.idHierarchie);
    const employee = employeesOf(id).find(matches(request.body));
    // Code '01' stands for no match and '51' for an employee who has left already. Someone in
    // portability still gets a full record.
    if (!employee) return gatewayRefusal('', '01');
    return employee.situation === 'left'
      ? gatewayRefusal('Ce salarié est déjà radié.', '51')
      : recordOf(employee);
  });
}
