import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { MembershipUserService } from '@app/records/enrolment/membership-user-service';
import { SignatureService } from '../../signature/signature-service';

/** Asks an employee whom an HR manager has enrolled to hand in the documents and to sign. */
@Injectable({ providedIn: 'root' })
export class EmployeeInvitation {
  private readonly users = inject(MembershipUserService);
  private readonly hierarchies = inject(DrhHierarchyService);
  private readonly signature = inject(SignatureService);

  async send(login: string): Promise<ServiceResult> {
    const enrolment = await firstValueFrom(this.users.getUser(login));
    if (!enrolment.success) return enrolment;
    const { civility, socialSecurity, contact } = enrolment.user;
    const company = this.hierarchies.getCurrentHierarchy();
    return this.signature.sendEmailSalarie({
      lastname: civility.lastname,
      firstname: civility.firstname,
      civility: civility.type,
      socialsecurityNumber: socialSecurity.number,
      email: contact.email,
      hierarchyCurrent: { id: company?.id ?? '', nom: company?.nom ?? '' },
      login9: login,
      niveau: enrolment.niveau,
    });
  }
}
