/*
 * Follows a family through the plan form: built from a record, changed by a choice, a count or a
 * removal, then read back as people or as a family to price. The rule behind most cases is that a
 * choice leaves people out without losing what was typed about them, while a removal is final.
 * Each test builds a form of its own with `fieldsOf`.
 */
import type { Composition } from '@app/records/enrolment/family-compositions';
import type { PersonType } from '@app/records/enrolment/membership-record';
import { readEnrolment } from '@app/records/enrolment/read-enrolment';
import {
  askFamily,
  changeChildrenCount,
  isWholeFamily,
  planFields,
  pricedFamily,
  readPeople,
  removeChild,
} from './plan-fields';

/**
 * Keyed by person type, which `fieldsOf` also uses as the first name: that is how a test can tell
 * who is left.
 */
const birthdates: Record<string, string> = {
  C: '1984-05-17',
  E01: '2014-03-21',
  E02: '2018-07-30',
};

function fieldsOf(family: PersonType[], produit = '') {
  const people = family.map((type) => ({
    type,
    prenom: type,
    nom: 'MARTIN',
    dateNaissance: birthdates[type],
  }));
  const record = { beneficiaires: [{ type: 'A' as const }, ...people], demande: { produit } };
  return planFields(readEnrolment({ record, employeeId: '1', isBenefits: false }));
}

describe('the family of the first step', () => {
  // Relatives in the record decide by themselves. Without any, a product tells that the employee
  // chose to enrol alone; with no product either, the question stays open.
  it.each([
    [[], '', ''],
    [[], '310', 'nobody'],
    [['C'], '', 'partner'],
    [['E01', 'E02'], '310', 'children'],
    [['C', 'E01'], '', 'partnerAndChildren'],
  ] as [PersonType[], string, string][])(
    'of %j with product "%s" is "%s"',
    (family, id, chosen) => {
      expect(fieldsOf(family, id).value.familyComposition).toBe(chosen);
    },
  );

  it('closes up when a child is taken out, and without children is the partner', () => {
    const form = fieldsOf(['C', 'E01', 'E02']);
    // The index counts the children alone, so 0 is 'E01' and not the partner. 'E02' then moves up
    // to 0, which is why the next removal uses the same index.
    removeChild(form, 0);
    expect(readPeople(form.getRawValue())).toMatchObject([
      { type: 'C', birthdate: '1984-05-17' },
      { type: 'E', firstname: 'E02', lastname: 'MARTIN', birthdate: '2018-07-30' },
    ]);
    expect(form.value.childrenCount).toBe(1);
    removeChild(form, 0);
    expect(form.value).toMatchObject({ familyComposition: 'partner', childrenCount: 0 });
  });

  it('brings back people whom another choice has left out as they stood, and covers nobody unasked', () => {
    const form = fieldsOf(['C', 'E01', 'E02'], '310');
    // Makes a choice as the screen would: patch, then let `askFamily` switch the questions. The
    // raw value is read because it includes disabled controls.
    const choose = (familyComposition: Composition | '', dispenseIsActive = false) => {
      form.patchValue({ familyComposition, dispenseIsActive });
      askFamily(form, []);
      return { ...form.getRawValue(), people: readPeople(form.getRawValue()), valid: form.valid };
    };
    form.controls.partner.patchValue({ isActive: '0', hasMutuelle: '1' });
    form.patchValue({ idProduit: '310' });

    expect(choose('children').people).toMatchObject([
      { type: 'E', birthdate: '2014-03-21' },
      { type: 'E', birthdate: '2018-07-30' },
    ]);
    // Leaves 'E02' alone. Raising the count to 2 then adds a blank child behind it, not the one
    // that was taken out.
    removeChild(form, 0);
    form.patchValue({ childrenCount: 2 });
    changeChildrenCount(form);
    expect(choose('partner')).toMatchObject({
      people: [{ type: 'C', birthdate: '1984-05-17' }],
      partner: { isActive: '0', hasMutuelle: '1' },
      valid: true,
    });
    // The blank child is back too, and its missing birth date makes the form invalid, which it did
    // not while the partner was chosen.
    expect(choose('children')).toMatchObject({
      people: [{ firstname: 'E02', birthdate: '2018-07-30' }, { birthdate: '' }],
      childrenCount: 2,
      valid: false,
    });
    // Both children are taken out, so going to 'nobody' and back brings none of them.
    removeChild(form, 0);
    removeChild(form, 0);
    choose('nobody');
    expect(choose('children')).toMatchObject({ people: [], childrenCount: 0, valid: false });
    // With the dispense active no composition is needed. Without it, the same empty choice is
    // invalid.
    expect(choose('', true)).toMatchObject({ familyComposition: '', valid: true });
    expect(choose('')).toMatchObject({ familyComposition: '', idProduit: '', valid: false });
  });

  it('has a price of its own once every birth date is given, and none is asked with half a date', () => {
    const form = fieldsOf(['E01']);
    form.patchValue({ childrenCount: 2 });
    changeChildrenCount(form);
    const second = form.controls.children.at(1).controls.birthdate;
    // A blank date still gives a family to price, though not a whole one. A half-typed date or one
    // in the future gives none, and the last date completes the family.
    const states = ['', '12/0', '2999-01-01', '2018-07-30'].map((date) => {
      second.setValue(date);
      const value = form.getRawValue();
      return [pricedFamily(value)?.children, isWholeFamily(value)];
    });
    expect(states).toEqual([
      [['2014-03-21', ''], false],
      [undefined, false],
      [undefined, false],
      [['2014-03-21', '2018-07-30'], true],
    ]);
  });

  it('is asked what it needs alone, and a reason again when its own is not accepted', () => {
    const form = fieldsOf([], '310');
    form.patchValue({ familyComposition: 'partner', idProduit: '310', idSelectedMotif: 21 });
    askFamily(form, [{ id: 21, motif: 'Sans mutuelle' }]);
    expect(form.value.idSelectedMotif).toBe(21);
    // The reason is accepted, but nothing has been filled in about the partner.
    expect(form.valid).toBe(false);

    // 21 is not in this list, so the answer is emptied instead of being kept unseen.
    askFamily(form, [{ id: 41, motif: 'À ma charge' }]);
    expect(form.value.idSelectedMotif).toBe('');

    form.patchValue({ familyComposition: 'nobody' });
    askFamily(form, []);
    expect(form.valid).toBe(true);
  });
});
