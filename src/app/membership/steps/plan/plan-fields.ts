import { FormBuilder, Validators } from '@angular/forms';
import type { ContractProduct } from '@app/core/reference/contract-service';
import { convertDate } from '@app/core/reference/dates';
import {
  type Composition,
  compositionWith,
  compositions,
} from '@app/records/enrolment/family-compositions';
import type { AttestationReason } from '@app/records/enrolment/membership-record';
import type {
  MembershipChild,
  MembershipUserPayload,
} from '@app/records/enrolment/membership-user';
import type { FamilyPersonEntry } from '@app/records/enrolment/save-plan';
import { ask } from '@app/ui/forms/ask';
import { isBirthdate } from '@app/ui/validators/custom-birthdate';
import { requiredTrueRule } from '@app/ui/validators/custom-required-true';

const { required } = Validators;
const build = new FormBuilder().nonNullable;

/** The form, with the family as the record has it. */
export function planFields({ user, beneficiaryList }: MembershipUserPayload) {
  const partner = beneficiaryList.find((person) => person.type === 'C');
  const children = beneficiaryList.filter((person) => person.type !== 'C');
  const isChosen = beneficiaryList.length > 0 || !!user.contract.contractId;
  const composition = isChosen ? compositionWith(!!partner, children.length > 0) : '';
  return build.group({
    familyComposition: build.control<Composition | ''>(composition, required),
    idSelectedMotif: build.control<AttestationReason['id']>(
      user.motifAttestation?.id ?? '',
      required,
    ),
    partner: build.group({
      birthdate: birthdateField(partner?.civility.birthdate),
      isActive: build.control(partner?.civility.isActive ?? '', required),
      hasMutuelle: build.control(partner?.civility.hasMutuelle ?? '', required),
    }),
    childrenCount: build.control(children.length, [required, requiredTrueRule]),
    children: build.array(children.map(childRow)),
    idProduit: build.control<ContractProduct['idProduit']>('', required),
    dispenseIsActive: build.control(false),
  });
}

export type PlanFields = ReturnType<typeof planFields>;
export type PlanValue = ReturnType<PlanFields['getRawValue']>;

/** The names are those of a child whom the record holds already. */
function childRow(child?: MembershipChild) {
  const { firstname = '', lastname = '', birthdate } = child?.civility ?? {};
  return build.group({ firstname, lastname, birthdate: birthdateField(birthdate) });
}

const birthdateField = (birthdate?: Date | false) =>
  build.control(convertDate(birthdate, 'YYYY-MM-DD', '-'), required);

/** Adds empty rows for children, or takes the last ones away. */
export function changeChildrenCount({ controls }: PlanFields): void {
  const { childrenCount, children } = controls;
  while (children.length > childrenCount.value) children.removeAt(children.length - 1);
  while (children.length < childrenCount.value) children.push(childRow());
}

export function removeChild({ controls }: PlanFields, index: number): void {
  const { childrenCount, children, familyComposition } = controls;
  children.removeAt(index);
  childrenCount.setValue(children.length);
  childrenCount.markAsDirty();
  if (children.length) return;
  const hasPartner = familyComposition.value === 'partnerAndChildren';
  familyComposition.setValue(compositionWith(hasPartner, false));
}

/**
 * Rules hold for what the family is asked. `reasons` are those of its composition. People whom that leaves out come
 * back as they stood, should it take them in again.
 */
export function askFamily({ controls }: PlanFields, reasons: AttestationReason[]): void {
  const { familyComposition, idSelectedMotif, dispenseIsActive } = controls;
  const isEnrolling = !dispenseIsActive.value;
  const { partner, children } = compositions[familyComposition.value || 'nobody'];
  ask(familyComposition, isEnrolling, '');
  ask(controls.idProduit, isEnrolling, '');
  ask(idSelectedMotif, reasons.length > 0, '');
  ask(controls.partner.controls.birthdate, partner);
  ask(controls.partner.controls.isActive, partner);
  ask(controls.partner.controls.hasMutuelle, partner);
  ask(controls.childrenCount, children);
  ask(controls.children, children);
  const isOffered = reasons.some(({ id }) => id === idSelectedMotif.value);
  if (idSelectedMotif.value && !isOffered) idSelectedMotif.setValue('');
}

/** Whom the enrolment covers, the partner first. People whom the composition leaves out stay out. */
export function readPeople({
  familyComposition,
  partner,
  children,
}: PlanValue): FamilyPersonEntry[] {
  const covered = compositions[familyComposition || 'nobody'];
  const { birthdate } = partner;
  return [
    ...(covered.partner ? [{ type: 'C' as const, firstname: '', lastname: '', birthdate }] : []),
    ...(covered.children ? children.map((child) => ({ type: 'E' as const, ...child })) : []),
  ];
}

/** What the prices depend on. A date that is not given yet is empty. */
export interface PricedFamily {
  composition: Composition | '';
  partner: string;
  children: string[];
}

/** Nothing while a birth date is being typed or is refused, and for those who ask for the exemption. */
export function pricedFamily(value: PlanValue): PricedFamily | undefined {
  const people = readPeople(value);
  const isReadable = people.every(({ birthdate }) => !birthdate || isBirthdate(birthdate));
  if (!isReadable || value.dispenseIsActive) return undefined;
  return {
    composition: value.familyComposition,
    partner: people.find(({ type }) => type === 'C')?.birthdate ?? '',
    children: people.filter(({ type }) => type === 'E').map(({ birthdate }) => birthdate),
  };
}

/** Without everybody's birth date, a price would be that of another family. */
export function isWholeFamily(value: PlanValue): boolean {
  const covered = compositions[value.familyComposition || 'nobody'];
  const people = readPeople(value);
  const hasEverybody = !covered.children || value.children.length > 0;
  return hasEverybody && people.every(({ birthdate }) => isBirthdate(birthdate));
}
