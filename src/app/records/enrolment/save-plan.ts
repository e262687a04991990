import type {
  AttestationReason,
  ChildType,
  MembershipBeneficiaryEntry,
  MembershipMisc,
  MembershipRecord,
} from './membership-record';

/** Somebody of the family as the first step lists them: the partner, then the children. */
export interface FamilyPersonEntry {
  type: 'C' | 'E';
  /** Both empty for somebody who was added just now. */
  firstname: string;
  lastname: string;
  /** "YYYY-MM-DD" */
  birthdate: string;
}

export interface PlanForm {
  /** "1" or "0" */
  partnerIsActive: string;
  partnerHasMutuelle: string;
  /** Why the family may enrol, or empty. */
  reasonId: AttestationReason['id'];
}

export interface ChosenProduct {
  idProduit: string | number;
  /** In cents. */
  price: number;
  frequence: string;
}

/** What the first step sends: the family as it is now, with what is known of it already. */
export function savePlan(
  record: MembershipRecord,
  form: PlanForm,
  { idProduit, price, frequence }: ChosenProduct,
  people: FamilyPersonEntry[],
) {
  const formerPartner = record.beneficiaires.find(({ type }) => type === 'C');
  const partner = people.find(({ type }) => type === 'C');
  const children = matchChildren(record, people);
  return {
    misc: {
      ...record.misc,
      ...renumberNotes(record.misc, children),
      state: 1,
      isDispense: false,
      product: { price, frequence },
      reasonId: form.reasonId,
      partner: {
        isActive: partner ? form.partnerIsActive : '',
        hasMutuelle: partner ? form.partnerHasMutuelle : '',
      },
    },
    idProduit,
    beneficiaires: [
      ...(partner
        ? [{ ...formerPartner, type: 'C' as const, dateNaissance: partner.birthdate }]
        : []),
      ...children.map(({ entry }) => entry),
    ],
  };
}

interface MatchedChild {
  entry: MembershipBeneficiaryEntry;
  formerType?: string;
}

/**
 * Children who are in the record already keep their data under their new number. They are known by their names, or
 * else by their birth date: a name may have been corrected in another tab, or left out here.
 */
function matchChildren({ beneficiaires }: MembershipRecord, people: FamilyPersonEntry[]) {
  const known = beneficiaires.filter(({ type }) => type !== 'A' && type !== 'C');
  const take = (isChild: (entry: MembershipBeneficiaryEntry) => boolean) => {
    const place = known.findIndex(isChild);
    return place < 0 ? undefined : known.splice(place, 1)[0];
  };
  const children = people.filter(({ type }) => type === 'E');
  const named = children.map(({ firstname, lastname }) =>
    take(
      ({ prenom, nom }) => !!firstname && prenom === firstname && !!lastname && nom === lastname,
    ),
  );
  return children.map(({ birthdate }, index): MatchedChild => {
    const former = named[index] ?? take(({ dateNaissance }) => dateNaissance === birthdate);
    const type: ChildType = `E${String(index + 1).padStart(2, '0')}`;
    // Who turns out to be a baby was taken for a student.
    const statusEnfant = former?.dateNaissance === birthdate ? former.statusEnfant : undefined;
    const entry = { ...former, type, dateNaissance: birthdate, statusEnfant };
    return { entry, formerType: former?.type };
  });
}

/** What the client has noted about each child moves with its number. */
function renumberNotes(
  { beneficiaryAttachment = {}, beneficiaryPhoneCodeList = {} }: MembershipMisc = {},
  children: MatchedChild[],
): Pick<MembershipMisc, 'beneficiaryAttachment' | 'beneficiaryPhoneCodeList'> {
  const { A, C } = beneficiaryPhoneCodeList;
  const moved = <Note>(notes: Record<string, Note>) =>
    Object.fromEntries(
      children.flatMap(({ entry, formerType = '' }) =>
        notes[formerType] ? [[entry.type, notes[formerType]]] : [],
      ),
    );
  return {
    beneficiaryAttachment: moved(beneficiaryAttachment),
    beneficiaryPhoneCodeList: {
      ...(A && { A }),
      ...(C && { C }),
      ...moved(beneficiaryPhoneCodeList),
    },
  };
}
