/*
 * Registers an employee on behalf of HR. One post creates an enrolment record, an entry in the
 * employee list and an account to sign in with, all tied together by the same number. The company
 * and duplicate checks come before the first write, so a request they refuse leaves nothing
 * behind; the mail goes out last.
 */
import type { FastifyInstance } from 'fastify';
import type {
  MembershipBeneficiaryEntry,
  RecordAddress,
} from '../../../src/app/records/enrolment/membership-record.ts';
import { invitation, sendMail } from '../../login/mailbox.ts';
import { enrolments, newEnrolment } from '../../membership/enrolments.ts';
import { person } from '../../people.ts';
import { accounts } from '../../samples.ts';
import { Refusal } from '../../tools/refusal.ts';
import { employees, newEmployee } from '../employees.ts';
import { companyOf } from '../hr-account.ts';

type NewPerson = MembershipBeneficiaryEntry &
  Required<Pick<MembershipBeneficiaryEntry, 'nom' | 'prenom' | 'dateNaissance' | 'email'>> & {
    adresse: RecordAddress;
  };

interface PreEnrolment {
  /** Days as "YYYY-MM-DD"; the first may be empty. */
  salarie: { dateEntreeFirme: string; dateEntreeRegime: string; matricule: string };
  demande: { idHierarchie: string; niveau?: string };
  beneficiaires: [NewPerson];
  isSalarieContinue: boolean;
}

export function preEnrolmentRoutes(app: FastifyInstance): void {
  app.post<{ Body: PreEnrolment }>('/backoffice/api/drh/membership', (request) => {
    const { demande, salarie, beneficiaires, isSalarieContinue } = request.body;
    const company = companyOf(request, demande.idHierarchie);
    const [entry] = beneficiaires;
    // Without a social security number, a 9 and the last twelve digits of the clock in
    // milliseconds stand in for it, 13 characters in all.
    const adherentLogin = entry.idSS || `9${String(Date.now()).slice(-12)}`;
    // Somebody who has left may be registered again, provided that no enrolment is still stored
    // under the number.
    const isEmployee = employees.now.some(
      ({ person, situation }) => person.inseeNumber === adherentLogin && situation !== 'left',
    );
    if (isEmployee || enrolments.now.has(adherentLogin)) {
      throw new Refusal(409, { message: 'Already enrolled' });
    }

    // The typed values follow the spread so that they win over what person() fills in. The
    // inseeNumber must equal the key of the enrolment, because employeesOf looks up the saved step
    // by it.
    const someone = {
      ...person('', entry.civilite === 'M' ? 'M' : 'F', entry.dateNaissance, '75112', '001'),
      firstname: entry.prenom.toUpperCase(),
      lastname: entry.nom.toUpperCase(),
      inseeNumber: adherentLogin,
    };
    const record = newEnrolment({ people: [someone], savedStep: 0, companyId: company.id });
    // Nothing is known of the employee but what HR has typed.
    Object.assign(record.beneficiaires[0], { telephonePortable: '', css: {}, ...entry });
    // What HR has sent overrides the new record's values; fields that were not sent keep theirs.
    record.salarie = { ...record.salarie, ...salarie };
    record.demande = { ...record.demande, ...demande };
    enrolments.now.set(adherentLogin, record);
    // If niveau is missing, newEmployee falls back on the company's first firm and picks a level
    // there.
    employees.now.push(
      newEmployee(company.id, someone, demande.niveau, {
        joinedOn: salarie.dateEntreeFirme,
        coverStart: salarie.dateEntreeRegime,
        internalNumber: salarie.matricule,
        email: entry.email,
        address: entry.adresse,
      }),
    );
    // Where HR goes on, the invitation follows once the rest is filled in.
    accounts.now.push({
      login: adherentLogin,
      loginN9: String(Date.now()).slice(-9),
      password: entry.dateNaissance,
      shows: 'an employee whom HR has registered',
      spaces: ['enrolment'],
      benefits: company.motcleHierarchie === 'WEB-VIP',
    });
    // The mail is given the same number and birth date that the account above has as login and
    // password; change them together.
    if (isSalarieContinue) {
      sendMail(invitation(entry.email, adherentLogin, entry.dateNaissance));
    }
    // The client needs this answer, since the number may have been generated here.
    return { adherentLogin };
  });
}
