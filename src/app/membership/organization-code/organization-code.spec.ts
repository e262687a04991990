/*
 * Runs the fund code component against faked HTTP and checks what it leaves in the host's form:
 * number, name, flags and validity. Each test starts the component through `open` and then answers
 * its requests in the order they are made. A search by address sets the number, and the new number
 * sets off the look-up of its name, so those two answers come in that order. Cases where nothing
 * may be asked rest on the check for open requests after each test.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { LoaderService } from '@app/core/popup/loader-service';
import { failure } from '@app/core/reference/failure';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { OrganizationCode } from './organization-code';
import { organizationCodeControls } from './organization-code-form';

const funds = '/backoffice/api/ss-references/';
const byAddress = '/zeph/c2-recherche-cpam';

async function open(stored: string, inputs: Record<string, unknown> = {}) {
  // Stands in for the loader: it runs the work at once and hands back its promise.
  const withLoader = (work: () => Promise<unknown>) => work();
  TestBed.configureTestingModule({
    providers: [...serviceProviders, { provide: LoaderService, useValue: { withLoader } }],
  });
  const form = new FormGroup(organizationCodeControls(stored));
  const address = new FormGroup({
    country: new FormControl('FRANCE'),
    city: new FormControl('LILLE'),
    zipcode: new FormControl('59000'),
  });
  const fixture = TestBed.createComponent(OrganizationCode);
  // Signal inputs cannot be assigned from outside, so they are set by name through the component's
  // reference.
  const setInputs = (values: Record<string, unknown>) =>
    Object.entries(values).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
  setInputs({ form, address, ...inputs });
  // The first change detection runs `ngOnInit`, which reads the required inputs, so they must be
  // set before it.
  fixture.detectChanges();
  return { form, address, fixture, setInputs };
}

describe('the fund code', () => {
  // Throws if a request is still open, so an unexpected look-up fails a test that has no
  // expectation about it.
  afterEach(() => TestBed.inject(HttpTestingController).verify());

  // Five characters make a whole code. Eight do so only for the first code looked at, since a
  // stored one may lack its key. The scheme is put before the name unless the code begins with
  // "01", hence "75 - FLANDRES".
  it.each([
    ['01591', 'FLANDRES'],
    ['75123456', '75 - FLANDRES'],
  ])('%s, stored, is named "%s"', async (code, name) => {
    const { form } = await open(code, { required: true });
    // Whoever goes on at once waits for the answer.
    expect(form.pending).toBe(true);
    await answer(funds, { regime: code.slice(0, 2), libelle: 'FLANDRES' });
    await vi.waitFor(() => expect(form.valid).toBe(true));
    expect(form.value).toMatchObject({ label: name, notfound: false });
  });

  it('is looked up once it is whole, and has to be known only while it is required', async () => {
    const { form, fixture, setInputs } = await open('', { required: true });
    // The empty first value is filtered out, so nothing is marked as unknown yet.
    expect(form.controls.notfound.value).toBe(false);
    // Without its space this has four characters: it is marked as not found without a request. The
    // next value has five and is looked up.
    form.controls.number.setValue('01 59');
    expect(form.value).toMatchObject({ notfound: true });
    form.controls.number.setValue('01 599');
    await answer(funds, null, 404);
    expect(form.valid).toBe(false);
    // The 404 leaves `notfound` set; the form becomes valid because the check that reads it is
    // dropped from the validators.
    setInputs({ required: false });
    fixture.detectChanges();
    expect(form.valid).toBe(true);
  });

  it('is looked up again when its form is sent after the line broke', async () => {
    const { form } = await open('01591', { required: true });
    await answer(funds, null, 503);
    // A 503 does not say that no fund has the code, so the error differs from that of a 404.
    await vi.waitFor(() => expect(form.controls.number.errors).toEqual(failure('lookUpFailed')));
    // The event's target is the document, which contains the component, so it counts as its own
    // form. The repeated code is merged in behind `distinctUntilChanged`, which would otherwise
    // drop it.
    document.dispatchEvent(new Event('submit'));
    expect(form.pending).toBe(true);
    await answer(funds, { regime: '01', libelle: 'FLANDRES' });
    await vi.waitFor(() => expect(form.valid).toBe(true));
  });

  it('is asked for by the address when only a stand-in is stored, and no second time', async () => {
    const { form } = await open('98', { iszephdefaultcam: true });
    const { body } = await answer(byAddress, { context: { status: '00' }, caisse: '591' });
    expect(body).toMatchObject({ localite: 'LILLE', codePostale: '59000' });
    // The 404 switches `auto` on once more, but the place is still LILLE 59000, so no second
    // search starts.
    await answer(funds, null, 404);
    await vi.waitFor(() =>
      expect(form.value).toMatchObject({ number: '01591', auto: true, notfound: true }),
    );
  });

  it('follows the address while it is switched on, until somebody types another code', async () => {
    const { form, address, fixture } = await open('');
    form.controls.auto.setValue(true);
    await answer(byAddress, { context: { status: '00' }, caisse: '591' });
    await answer(funds, { regime: '01', libelle: 'LILLE' });

    // The town follows its zip code, and the form waits for their fund.
    address.controls.zipcode.setValue('75012');
    address.controls.city.setValue('PARIS');
    // This reports the same place again and must not lead to another search.
    address.updateValueAndValidity();
    expect(form.pending).toBe(true);
    const { body } = await answer(byAddress, { context: { status: '00' }, caisse: '751' });
    expect(body).toMatchObject({ localite: 'PARIS', codePostale: '75012' });
    await answer(funds, { regime: '01', libelle: 'PARIS' });
    await vi.waitFor(() => expect(form.value).toMatchObject({ number: '01751', label: 'PARIS' }));

    // An input event stands for typing, which a `setValue` on the control would not. With `auto`
    // off, the move to LYON yields no place and so no request.
    const field = fixture.nativeElement.querySelector('input');
    field.value = '01 59';
    field.dispatchEvent(new InputEvent('input'));
    address.controls.city.setValue('LYON');
    expect(form.value).toMatchObject({ number: '01 59', auto: false });
  });

  it('asks again for a lost name only with its own form, and while it is required', async () => {
    const { fixture, setInputs } = await open('01591', { required: true });
    await answer(funds, null, 503);
    const other = document.body.appendChild(document.createElement('form'));
    // Waits until the failed answer has settled, so that there is a lost code to ask for again.
    await vi.waitFor(() => expect(fixture.componentInstance.form().pending).toBe(false));
    // It has to bubble to reach the listener on the document; its target does not contain the
    // component.
    other.dispatchEvent(new Event('submit', { bubbles: true }));
    setInputs({ required: false });
    fixture.detectChanges();
    document.dispatchEvent(new Event('submit'));
    other.remove();
  });
});
