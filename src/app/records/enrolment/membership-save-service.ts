import { Injectable, inject } from '@angular/core';
import { BackOffice, type CallOptions, JSON_UTF8 } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import type { ServiceResult } from '@app/core/http/service-result';
import { UserService } from '@app/core/session/user-service';
import type { FamilyComposition, PersonType } from './membership-record';
import { type BankForm, type Holders, saveBank } from './save-bank';
import { type BeneficiaryForm, saveBeneficiary } from './save-beneficiary';
import { type IdentityForm, type SavingAccount, saveIdentity } from './save-identity';
import { type ChosenProduct, type FamilyPersonEntry, type PlanForm, savePlan } from './save-plan';
import { WorkingCopy } from './working-copy';

/**
 * Sends what a step of the enrolment has changed. `login` is the enrolling employee's, whoever is signed
 * in. Nobody reads an answer; the next step loads the record again.
 */
@Injectable({ providedIn: 'root' })
export class MembershipSaveService {
  private readonly backOffice = inject(BackOffice);
  private readonly userService = inject(UserService);
  private readonly workingCopy = inject(WorkingCopy);

  saveStepMutuelle(
    login: string,
    form: PlanForm,
    product: ChosenProduct,
    people: FamilyPersonEntry[],
  ) {
    const record = savePlan(this.workingCopy.read(), form, product, people);
    if (!this.userService.isDrhUser()) this.workingCopy.write(record);
    return this.post(login, 'chooseProduct', {
      misc: record.misc,
      idProduit: product.idProduit,
      beneficiaires: record.beneficiaires.filter(({ type }) => type !== 'A'),
    });
  }

  updateFamilyComposition(login: string, composition: FamilyComposition) {
    return this.put(login, `familyComposition/${composition}`);
  }

  /** Without a reason where the composition offers none. */
  updateMotifAttestation(login: string, reasonId?: number | string) {
    return this.put(login, 'motifAttestation', { motifId: reasonId });
  }

  saveStepIdentity(login: string, form: IdentityForm) {
    const body = saveIdentity(this.workingCopy.read(), form, this.account());
    return this.post(login, 'insured', body, JSON_UTF8);
  }

  /** `insuredTeletransmission` is the insured's own choice, which a child follows. */
  addBeneficiary(
    login: string,
    form: BeneficiaryForm,
    type: PersonType,
    insuredTeletransmission: boolean,
  ) {
    const { record, body } = saveBeneficiary(
      this.workingCopy.read(),
      form,
      type,
      insuredTeletransmission,
      this.account(),
    );
    this.workingCopy.write(record);
    return this.post(login, 'beneficiary', body, JSON_UTF8);
  }

  saveStepBeneficiary(login: string) {
    const { misc, beneficiaires } = this.workingCopy.read();
    const body = {
      misc: { ...misc, state: 3 },
      beneficiaires: beneficiaires.filter(({ type }) => type !== 'A'),
    };
    return this.post(login, 'beneficiaries', body, JSON_UTF8);
  }

  saveStepBankInfos(login: string, form: BankForm, levyHolders: Holders, refundHolders: Holders) {
    const record = this.workingCopy.read();
    const body = saveBank(record, form, levyHolders, refundHolders, this.account());
    return this.post(login, 'bankAccount', body, JSON_UTF8);
  }

  /** The row chosen in the table of reasons for not being covered. Only status 200 takes it. */
  async updateMotifDispense(login: string, rowId: number | string): Promise<ServiceResult> {
    const reply = await this.put(login, 'motifDispense', { id: rowId });
    return reply.status === 200 ? reply : { ...reply, success: false };
  }

  private account(): SavingAccount {
    return {
      isHr: this.userService.isDrhUser(),
      isBenefits: this.userService.isBenefitsUser(),
    };
  }

  private post(login: string, path: string, body: object, contentType?: string) {
    return this.backOffice.post(addressOf(login, path), body, { contentType });
  }

  private put(login: string, path: string, query?: CallOptions['query']) {
    return this.backOffice.put(addressOf(login, path), {}, { query });
  }
}

const addressOf = (login: string, path: string) =>
  `/backoffice/api/membership/${pathSegment(login)}/${path}`;
