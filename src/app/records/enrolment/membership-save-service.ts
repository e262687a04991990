import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { JSON_UTF8 } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { UserService } from '@app/core/session/user-service';
import { openEnrolment } from '../store/slices';
import { EnrolmentCalls } from './enrolment-calls';
import { compositionWith, compositions } from './family-compositions';
import type { FamilyComposition, MembershipRecord, PersonType } from './membership-record';
import { type BankForm, type Holders, saveBank } from './save-bank';
import { type BeneficiaryForm, saveBeneficiary } from './save-beneficiary';
import { type IdentityForm, type SavingAccount, saveIdentity } from './save-identity';
import { type ChosenProduct, type FamilyPersonEntry, type PlanForm, savePlan } from './save-plan';

/**
 * Sends what a step of the enrolment has changed. `login` is the enrolling employee's, whoever is signed
 * in. Nobody reads an answer; the next step loads the record again.
 */
@Injectable({ providedIn: 'root' })
export class MembershipSaveService {
  private readonly calls = inject(EnrolmentCalls);
  private readonly userService = inject(UserService);
  private readonly store = inject(Store);
  private readonly open = this.store.selectSignal(openEnrolment.select);

  saveStepMutuelle(
    login: string,
    form: PlanForm,
    product: ChosenProduct,
    people: FamilyPersonEntry[],
  ) {
    return this.calls.post(login, 'chooseProduct', savePlan(this.record(), form, product, people));
  }

  updateFamilyComposition(login: string, composition: FamilyComposition) {
    return this.calls.put(login, `familyComposition/${composition}`);
  }

  /** Another composition may have been looked at since the family was saved: its people decide. */
  async settleFamilyComposition(login: string): Promise<ServiceResult> {
    const { beneficiaires, typeAttestationFamiliale } = this.record();
    const hasPartner = beneficiaires.some(({ type }) => type === 'C');
    const hasChildren = beneficiaires.some(({ type }) => type.startsWith('E'));
    const { name } = compositions[compositionWith(hasPartner, hasChildren)];
    if (typeAttestationFamiliale?.compositionFamiliale === name) return { success: true };
    return this.updateFamilyComposition(login, name);
  }

  /** Without a reason where the composition offers none. */
  updateMotifAttestation(login: string, reasonId?: number | string) {
    return this.calls.put(login, 'motifAttestation', { query: { motifId: reasonId } });
  }

  saveStepIdentity(login: string, form: IdentityForm) {
    const body = saveIdentity(this.record(), form, this.account());
    return this.calls.post(login, 'insured', body, JSON_UTF8);
  }

  /** The others of the family are confirmed on the same page, and build on this one. */
  async addBeneficiary(login: string, form: BeneficiaryForm, type: PersonType) {
    const open = this.open().openEnrolment!;
    const { record, body } = saveBeneficiary(open.record, form, type, this.account());
    const reply = await this.calls.post(login, 'beneficiary', body, JSON_UTF8);
    // Another enrolment may have been opened meanwhile.
    if (reply.success && open.employeeId === this.open().openEnrolment?.employeeId) {
      this.store.dispatch(openEnrolment.set({ ...open, record }));
    }
    return reply;
  }

  saveStepBeneficiary(login: string) {
    const { misc, beneficiaires } = this.record();
    const body = {
      misc: { ...misc, state: 3 },
      beneficiaires: beneficiaires.filter(({ type }) => type !== 'A'),
    };
    return this.calls.post(login, 'beneficiaries', body, JSON_UTF8);
  }

  saveStepBankInfos(login: string, form: BankForm, levyHolders: Holders, refundHolders: Holders) {
    const body = saveBank(this.record(), form, levyHolders, refundHolders, this.account());
    return this.calls.post(login, 'bankAccount', body, JSON_UTF8);
  }

  /** The row chosen in the table of reasons for not being covered. Only status 200 takes it. */
  async updateMotifDispense(login: string, rowId: number | string): Promise<ServiceResult> {
    const reply = await this.calls.put(login, 'motifDispense', { query: { id: rowId } });
    return reply.status === 200 ? reply : { ...reply, success: false };
  }

  private record(): MembershipRecord {
    return this.open().openEnrolment!.record;
  }

  private account(): SavingAccount {
    return {
      isHr: this.userService.isDrhUser(),
      isBenefits: this.userService.isBenefitsUser(),
    };
  }
}
