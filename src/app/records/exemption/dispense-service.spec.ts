import { TestBed } from '@angular/core/testing';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord, signedOut } from '@app/core/session/session-record';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import type { DispenseForm } from './dispense-declaration';
import { DispenseService } from './dispense-service';

describe('the exemption', () => {
  let service: DispenseService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: serviceProviders });
    service = TestBed.inject(DispenseService);
  });

  it.each([
    ['an employee', false, 'N', false],
    ['an HR manager', true, 'O', true],
  ])('is offered to %s as the company has decided', async (_who, isHr, active, hasDispense) => {
    vi.spyOn(TestBed.inject(UserService), 'isDrhUser').mockReturnValue(isHr);
    const result = service.getDispense('12345', 1);
    const { body } = await answer('/zeph/libelles-dispense', { dispense: { active } });
    expect(body).toEqual({ hierarchie: '0000012345', niveau: '0000000001' });
    if (isHr) await answer('/zeph/recherche-ni-pd-hwe', { dispenseActive: 'O' });
    expect(await result).toEqual({ success: true, data: { hasDispense, motifList: [] } });
  });

  it('keeps what was typed for whoever signs in again, until they sign out', () => {
    const session = TestBed.inject(SessionRecord);
    const signIn = (id: string) => {
      localStorage.clear();
      session.openSession({ id, access_token: 'token' });
    };
    const motif = { codeMotif: 'CIE', libelle: '', type: 'D911' };
    const form = { contractReference: 'X-12/7' } as DispenseForm;
    signIn('julie');
    service.keepAnswers(motif, form);
    localStorage.clear();
    service.keepAnswers(motif, { ...form, contractReference: 'late' });
    // The login page forgets whoever was there, after a reload too.
    TestBed.inject(UserService).logout();
    signIn('julie');
    expect(service.getAnswers(motif)).toEqual(form);
    const endings: [string, () => void][] = [
      ['they sign out', () => session.signOut()],
      [
        'somebody else signs in',
        () => {
          signIn('marc');
          expect(service.getAnswers(motif)).toBeUndefined();
        },
      ],
      [
        'they sign out in another tab',
        () => {
          localStorage.clear();
          session.leave();
          TestBed.inject(LocalStorageService).saveData(signedOut, true);
          void TestBed.inject(AuthentificationService).followPerson();
        },
      ],
      ['it is signed', () => service.dropAnswers()],
    ];
    for (const [when, end] of endings) {
      signIn('julie');
      service.keepAnswers(motif, form);
      end();
      signIn('julie');
      expect(service.getAnswers(motif), when).toBeUndefined();
    }
  });

  it('explains a refusal', async () => {
    const result = service.getDispense('12345', 1);
    await answer('/zeph/libelles-dispense', {}, 403);
    expect(await result).toMatchObject({ success: false, message: 'error.message.forbidden' });
  });

  it('remembers what was declared last, even if that was refused', async () => {
    const motif = { codeMotif: 'CMC', libelle: '', type: 'R242' };
    const address = {
      number: '',
      street: '',
      street2: '',
      label: '',
      city: '',
      zipcode: '',
      country: '',
    };
    const employee = { name: '', address };
    const form = { company: '', contractReference: '', coverageEnd: null, employee };
    const user = { socialSecurity: { number: '1', numberFormatted: '' } };
    const result = service.saveDispenseInfos('claire', form, motif, user);
    await answer('/backoffice/api/membership/claire/dispense', {}, 400);
    expect((await result).success).toBe(false);
    expect(service.getDeclaredType()).toBe('R242');
  });

  it('is asked for with the whole record', async () => {
    const record = { beneficiaires: [], misc: { state: 3 }, demande: { niveau: '1' }, autre: 1 };
    void service.saveStepMutuelle('claire');
    await answer('/backoffice/api/membership/claire', record);
    const { body } = await answer('/backoffice/api/membership/claire/setDispense', {});
    expect(body).toEqual({
      ...record,
      misc: { state: 1, isDispense: true },
      demande: { niveau: '1', etat: 'A00' },
    });
  });
});
