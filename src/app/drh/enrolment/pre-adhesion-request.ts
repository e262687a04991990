import { getZephDate } from '@app/core/reference/dates';
import { generateSocialSecurityNumberKey } from '@app/core/reference/social-security-number';
import { joinStreetLine } from '@app/core/reference/street-line';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import type { PreAdhesionFields } from './pre-adhesion-fields';

interface Circumstances {
  company: DrhHierarchy;
  /** The HR manager's identifier. */
  idDRH: string | undefined;
  /** The level that the employee belongs to. */
  niveau: string | undefined;
  /** The employee goes on with the enrolment alone. */
  isSalarieContinue: boolean;
}

/** The new employee's enrolment record, as the back office opens it. */
export function preAdhesionRequest(
  form: ReturnType<PreAdhesionFields['getRawValue']>,
  { company, idDRH, niveau, isSalarieContinue }: Circumstances,
) {
  const idSS = stripSpaces(form.socialsecurityNumber).slice(0, 13);
  const { address, entity } = form;
  return {
    demande: {
      idHierarchie: company.id,
      etat: 'A00',
      idDRH,
      niveau,
      typeValidation: company.isSurvalidation ? 'U' : 'A',
    },
    salarie: {
      dateEntreeFirme: getZephDate(form.entryDate),
      dateEntreeRegime: getZephDate(form.effectDate),
      matricule: form.employeeId,
      situation: 'T',
      validationInstantanee: company.isSurvalidation ? 'N' : 'O',
      codeEntite: entity,
    },
    beneficiaires: [
      {
        type: 'A',
        civilite: form.civility,
        nom: form.lastname,
        prenom: form.firstname,
        dateNaissance: getZephDate(form.birthdate),
        idSS,
        clefSS: generateSocialSecurityNumberKey(idSS),
        email: form.email,
        adresse: {
          voie: joinStreetLine(address),
          mentionSupplementaire: address.street2,
          complementId: address.label,
          bureauDistributeur: address.city,
          codePostale: address.zipcode,
          pays: address.country,
        },
        ...(entity && { vip: { adresse: {}, codeEntite: entity } }),
      },
    ],
    isSalarieContinue,
  };
}

export type PreAdhesionRequest = ReturnType<typeof preAdhesionRequest>;

/** As HR has typed it. */
export const fullName = ({ beneficiaires: [{ prenom, nom }] }: PreAdhesionRequest): string =>
  `${prenom} ${nom}`;

/**
 * Whether one request corrects the other: what is left of a person is two of these at least. HR may give its own
 * e-mail address for everybody, so it only counts where nobody has a number.
 */
export function isSamePerson(one: PreAdhesionRequest, other: PreAdhesionRequest): boolean {
  const facts = (request: PreAdhesionRequest) => {
    const [{ idSS, dateNaissance, email }] = request.beneficiaires;
    return [idSS || email, dateNaissance, fullName(request)];
  };
  const before = facts(one);
  return facts(other).filter((fact, index) => fact && fact === before[index]).length > 1;
}
