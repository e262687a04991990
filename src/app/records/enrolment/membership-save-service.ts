import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import type { ServiceResult } from '@app/core/http/service-result';
import { UserService } from '@app/core/session/user-service';
import { openEnrolment } from '../store/slices';
import { EnrolmentCalls } from './enrolment-calls';
import { compositionOf, hasPartner } from './family-compositions';
import type { FamilyComposition, MembershipRecord, PersonType } from './membership-record';
import { type BankForm, type Holders, saveBank } from './save-bank';
import { type BeneficiaryForm, saveBeneficiaries, saveBeneficiary } from './save-beneficiary';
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
    return this.calls.change(
      login,
      'chooseProduct',
      (record) => savePlan(record, form, product, people),
      { contentType: 'application/json' },
    );
  }

  updateFamilyComposition(login: string, composition: FamilyComposition) {
    const path = `familyComposition/${composition}`;
    const isKnown = this.record().typeAttestationFamiliale?.compositionFamiliale === composition;
    return isKnown ? this.calls.repeat(login, path) : this.calls.put(login, path);
  }

  /**
   * Tells the back office again what it may have missed: another composition was looked at after the family was saved,
   * or the line broke in between. The data say whether anything had to be told.
   */
  async settlePlan(login: string): Promise<ServiceResult<boolean> & { status?: number }> {
    const { misc, typeAttestationFamiliale, motifAttestation } = this.record();
    const composition = compositionOf(this.record());
    const reasonId = misc?.reasonId;
    const hasComposition = typeAttestationFamiliale?.compositionFamiliale === composition;
    const hasReason =
      reasonId === undefined || String(motifAttestation?.id ?? '') === String(reasonId);
    if (!hasComposition) {
      const update = await this.updateFamilyComposition(login, composition);
      if (!update.success) return update;
    }
    if (!hasReason) {
      const update = await this.updateMotifAttestation(login, reasonId || undefined);
      if (!update.success) return update;
    }
    return { success: true, data: !hasComposition || !hasReason };
  }

  /** Without a reason where the composition offers none. */
  updateMotifAttestation(login: string, reasonId?: number | string) {
    return this.calls.put(login, 'motifAttestation', { query: { motifId: reasonId } });
  }

  saveStepIdentity(login: string, form: IdentityForm) {
    const account = this.account();
    return this.calls.change(login, 'insured', (record) => saveIdentity(record, form, account), {
      opened: this.record(),
      // The insured's family situation depends on it.
      familyOf: hasPartner,
    });
  }

  addBeneficiary(login: string, form: BeneficiaryForm, type: PersonType) {
    const account = this.account();
    return this.calls.change(
      login,
      'beneficiary',
      (record) => saveBeneficiary(record, form, type, account),
      { opened: this.record() },
    );
  }

  saveStepBeneficiary(login: string) {
    const account = this.account();
    return this.calls.change(
      login,
      'beneficiaries',
      (record) => saveBeneficiaries(record, account),
      { opened: this.record() },
    );
  }

  saveStepBankInfos(login: string, form: BankForm, levyHolders: Holders, refundHolders: Holders) {
    const account = this.account();
    return this.calls.change(
      login,
      'bankAccount',
      (record) => saveBank(record, form, levyHolders, refundHolders, account),
      { opened: this.record() },
    );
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
