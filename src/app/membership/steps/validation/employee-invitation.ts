/*
 * Turns a loaded enrolment into the request for the e-mail that invites the employee, and hands
 * back the result of the signature service for the caller to judge.
 */
import { Injectable, inject } from '@angular/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';
import { SignatureService } from '../../signature/signature-service';

/** Asks an employee whom an HR manager has enrolled to hand in the documents and to sign. */
@Injectable({ providedIn: 'root' })
export class EmployeeInvitation {
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly signature = inject(SignatureService);

  send({ user, niveau }: MembershipUserPayload): Promise<ServiceResult> {
    const { civility, socialSecurity, contact, employeeId } = user;
    // The company comes from the hierarchy service, not from the enrolment. When there is none,
    // its id and nom are sent as empty strings.
    const company = this.hierarchies.getCurrentHierarchy();
    return this.signature.sendEmailSalarie({
      lastname: civility.lastname,
      firstname: civility.firstname,
      civility: civility.type,
      socialsecurityNumber: socialSecurity.number,
      email: contact.email,
      hierarchyCurrent: { id: company?.id ?? '', nom: company?.nom ?? '' },
      login9: employeeId,
      niveau,
    });
  }
}
