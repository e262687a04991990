/*
 * Tests the firm step from its fields up to the rendered form: what is read from the answers,
 * which entries are refused, how telephone numbers are cut, and how typing, the server's answer
 * and the choice of a firm work together.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import type { HierarchyPathEntry } from '@app/records/company/drh-hierarchy';
import { answer } from '../../../../../testing/answer';
import { serviceProviders } from '../../../../../testing/service-providers';
import type { SocieteValues } from '../declaration-sinistre';
import { readSociete, societeFields } from './societe-fields';
import { SocieteForm } from './societe-form';
import { tenDigits } from './ten-digits';

/**
 * This type is accepted as a firm. The last test gives the same entry type 31 and sees it refused.
 */
const firm = { name: 'HORIZON PARIS', value: '41310', type: '87' };
/**
 * Accent and apostrophe are there on purpose: the name is expected back as "Zoe L Hote".
 */
const payroll = {
  gestionnairePaie: 'Zoé L’Hôte',
  emailGestionnairePaie: 'paie@mon-groupe.fr',
  telephoneGestionnairePaie: '',
};

/**
 * The least that makes the form valid: a firm and a contact name. The contact's email and
 * telephone may stay empty.
 */
function filledFields() {
  const form = societeFields();
  form.patchValue({ employer: firm, gestionnaireRh: 'Marie-Hélène Roy' });
  return form;
}

it.each([
  [true, { ...payroll, gestionnairePaie: 'Zoe L Hote' }],
  [false, { gestionnairePaie: '', emailGestionnairePaie: '', telephoneGestionnairePaie: '' }],
])('names the payroll manager only while the claim is delegated (%s)', (isDelegated, expected) => {
  const form = filledFields();
  // The payroll answers are filled in while they are asked for, and only then does the last patch
  // decide. With false they must neither be sent nor hold the form back.
  form.patchValue({ isDelegated: true });
  form.patchValue({ payrollManager: payroll });
  form.patchValue({ isDelegated });
  expect(form.valid).toBe(true);
  expect(readSociete(form)).toEqual({
    nomFirmeRh: 'HORIZON PARIS',
    idFirmeRh: '41310',
    gestionnaireRh: 'Marie Helene Roy',
    emailRh: '',
    telephoneRh: '',
    ...expected,
  });
});

// Each case spoils one field of a form that is otherwise valid, so only that field can be the
// cause. The first telephone number has nine digits, the second seven.
it.each([
  ['gestionnaireRh', 'Jean 2'],
  ['gestionnaireRh', '-'],
  ['emailRh', 'jean@exemple'],
  ['telephoneRh', '061234567'],
  ['telephoneRh', '06 12 34 5'],
])('refuses in %s "%s"', (name, text) => {
  const form = filledFields();
  form.patchValue({ [name]: text });
  expect(form.valid).toBe(false);
});

// "+33 (0)6 12 34 56 78" first becomes "+330612345678", then its prefix gives way to a single 0.
// The Belgian number keeps its plus and is cut to ten characters, which the rule of ten digits
// refuses.
it.each([
  ['06 12.34-56 78', '0612345678'],
  ['+33 (0)6 12 34 56 78', '0612345678'],
  ['0033612345678', '0612345678'],
  ['+32 470 12 34 56', '+324701234'],
  ['0032 470 12 34 56', '+324701234'],
])('takes the telephone number %s', (typed, digits) => {
  expect(tenDigits(typed)).toBe(digits);
  // Key by key, the field holds what the keys before have left.
  expect([...typed].reduce((text, key) => tenDigits(text + key), '')).toBe(digits);
});

it('takes a firm alone, and leaves what was typed before the answer came', async () => {
  TestBed.configureTestingModule({ providers: serviceProviders });
  TestBed.inject(LocalStorageService).saveData('DrhCurrentHierarchy', { id: '0413' });
  const onSubmit = vi.fn((_values: SocieteValues) => Promise.resolve());
  const fixture = TestBed.createComponent(SocieteForm);
  fixture.componentRef.setInput('onSubmit', onSubmit);
  fixture.detectChanges();
  const page: HTMLElement = fixture.nativeElement;
  const field = (name: string) =>
    page.querySelector<HTMLInputElement>(`[formControlName=${name}]`)!;

  // Typed before the answer arrives, so the control is no longer pristine and "Sophie Leroy" must
  // not replace it. The email is left alone and does get filled.
  field('gestionnaireRh').value = 'Jean Roy';
  field('gestionnaireRh').dispatchEvent(new InputEvent('input'));
  await answer('/backoffice/api/declarationSinistre/drh', {
    firstName: 'Sophie',
    lastName: 'Leroy',
    email: 'sophie.leroy@exemple.fr',
  });
  await vi.waitFor(() => expect(field('emailRh').value).toBe('sophie.leroy@exemple.fr'));

  // Fires the picker's output directly, so its own lists need not be loaded or clicked through.
  const submitWith = async (level: HierarchyPathEntry) => {
    const picker = fixture.debugElement.query(By.css('quorvane-hierarchy-filter'));
    picker.triggerEventHandler('changeHierarchy', level);
    page.querySelector('form')!.dispatchEvent(new SubmitEvent('submit'));
    await fixture.whenStable();
  };
  // With type 31 the employer becomes null, the required rule fails, and nothing is sent.
  await submitWith({ ...firm, type: '31' });
  expect(onSubmit).not.toHaveBeenCalled();
  await submitWith(firm);
  // The same form goes through once a firm is chosen, still with the name that was typed first.
  expect(onSubmit.mock.lastCall?.[0]).toMatchObject({
    idFirmeRh: '41310',
    gestionnaireRh: 'Jean Roy',
  });
});
