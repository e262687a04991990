import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { ServiceResult } from '@app/core/http/service-result';
import { type ContractProduct, ContractService } from '@app/core/reference/contract-service';
import { isValue } from '@app/core/reference/values';
import type { AttestationReasonsByComposition } from '@app/records/company/drh-hierarchy-service';
import { type Composition, compositions } from '@app/records/enrolment/family-compositions';
import { MembershipSaveService } from '@app/records/enrolment/membership-save-service';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { type PlanValue, type PricedFamily, readPeople } from './plan-fields';

type Reasons = Partial<AttestationReasonsByComposition>;

export interface FamilyOffers {
  /** Whose prices these are. */
  family: PricedFamily;
  products: ContractProduct[];
}

/**
 * Tells the back office whom the enrolment covers, asks what it offers them, and saves their choice. It
 * lives with the step, and remembers what was told since the step opened.
 */
@Injectable()
export class FamilyPlanService {
  private readonly saving = inject(MembershipSaveService);
  private readonly contracts = inject(ContractService);
  private readonly translate = inject(TranslateService);

  /** One after the other, so that the last one sent is the one that is kept. */
  private updates: Promise<ServiceResult> = Promise.resolve({ success: true });
  private told?: PricedFamily['composition'];
  private hasUpdated = false;
  private lastOffers?: FamilyOffers;

  async getOffers(
    user: MembershipUser,
    family: PricedFamily,
    reasons: Reasons,
  ): Promise<ServiceResult<FamilyOffers>> {
    const isFirst = !this.hasUpdated;
    const update = await this.tell(user.employeeId, family.composition, reasons);
    if (!update.success) return update;
    // The first choice names people whose birth dates nobody knows yet: the prices are still the same.
    if (isFirst && this.lastOffers && isSamePeople(this.lastOffers.family, family)) {
      return { success: true, data: { ...this.lastOffers, family } };
    }
    const result = await this.contracts.getUserContractList(
      user.employeeId,
      user.civility.birthdate,
      family.partner,
      family.children,
    );
    if (!result.success) return result;
    const products = result.contractList.filter((product) => isValue(product?.idProduit));
    this.lastOffers = { family, products };
    return { success: true, data: this.lastOffers };
  }

  /** Of a form that is right, with the product as the screen shows it. The first failure ends it. */
  async save(
    login: string,
    value: PlanValue,
    { idProduit, montant: price, frequence }: ContractProduct,
    reasons: Reasons,
  ): Promise<ServiceResult> {
    const { idSelectedMotif, partner } = value;
    const familyComposition = value.familyComposition as Composition;
    const form = {
      partnerIsActive: partner.isActive,
      partnerHasMutuelle: partner.hasMutuelle,
      reasonId: idSelectedMotif,
    };
    const product = { idProduit, price, frequence };
    const choice = await this.saving.saveStepMutuelle(login, form, product, readPeople(value));
    if (!choice.success) return choice;
    const update = await this.updateFamilyComposition(login, familyComposition, reasons);
    if (!update.success) return update;
    return this.saving.updateMotifAttestation(login, idSelectedMotif || undefined);
  }

  /** A company that lists no reasons for a composition, not even an empty list, does not accept it. */
  private async updateFamilyComposition(
    login: string,
    composition: Composition,
    reasons: Reasons,
  ): Promise<ServiceResult> {
    const { name } = compositions[composition];
    if (!reasons[name]) {
      const refusal = 'Erreur lors de la modification des personnes à inscrire';
      return { success: false, message: this.translate.instant(refusal) };
    }
    const result = await this.saving.updateFamilyComposition(login, name);
    if (result.success) {
      this.told = composition;
      this.hasUpdated = true;
    }
    return result;
  }

  private tell(
    login: string,
    composition: PricedFamily['composition'],
    reasons: Reasons,
  ): Promise<ServiceResult> {
    // An employee alone is what the record says without a word.
    this.told ??= composition === 'nobody' ? composition : '';
    this.updates = this.updates.then(() =>
      composition && composition !== this.told
        ? this.updateFamilyComposition(login, composition, reasons)
        : { success: true },
    );
    return this.updates;
  }
}

const isSamePeople = (one: PricedFamily, other: PricedFamily) =>
  one.partner === other.partner && one.children.join() === other.children.join();
