import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { selectUser } from '../store/user-slice';
import { ClosedHierarchiesService } from './closed-hierarchies-service';
import { isOutOfTurn, nextStep } from './membership-steps';
import type { MembershipUser } from './membership-user';
import { MembershipUserService } from './membership-user-service';

describe('an enrolment', () => {
  const record = {
    beneficiaires: [],
    demande: { idHierarchie: '0000412', niveau: 'N1' },
    misc: { state: 2 },
  };
  let users: MembershipUserService;
  let storage: LocalStorageService;

  beforeEach(() => {
    localStorage.clear();
    TestBed.configureTestingModule({ providers: serviceProviders });
    users = TestBed.inject(MembershipUserService);
    storage = TestBed.inject(LocalStorageService);
  });

  const stored = async () => (await firstValueFrom(TestBed.inject(Store).select(selectUser))).user;

  it('is kept as received, and in the store with the name of the company', async () => {
    const load = firstValueFrom(users.getUser('2850375123456', true));
    await answer('/backoffice/api/membership/2850375123456', record);
    await answer(
      '/backoffice/api/hierarchy/entreprise/nom/hierarchy/0000412/structure/N1',
      'Atelier',
    );
    expect(await load).toMatchObject({
      success: true,
      user: { step: 2, isDispense: false, contract: { company: 'Atelier' } },
    });
    expect(await stored()).toEqual(await load);
    expect(JSON.parse(storage.getData('middlewareMembershipUser'))).toEqual(record);
  });

  it('without a record changes nothing, without a company name lacks only that', async () => {
    const unknown = firstValueFrom(users.getUser('nobody', false));
    await answer('/backoffice/api/membership/nobody', {});
    expect(await unknown).toMatchObject({ success: false });
    expect(await stored()).toBeNull();

    const nameless = firstValueFrom(users.getUser('claire', true));
    await answer('/backoffice/api/membership/claire', record);
    await answer('/backoffice/api/hierarchy/', null, 500);
    expect(await nameless).toMatchObject({ user: { step: 2, contract: { company: '' } } });
    expect(await stored()).toEqual(await nameless);
  });

  it('that nobody waits for any more stays out of the store', async () => {
    const left = users.getUser('claire', false).subscribe();
    const call = answer('/backoffice/api/membership/claire', record);
    left.unsubscribe();
    await call;
    await new Promise((done) => setTimeout(done));
    expect(await stored()).toBeNull();
    expect(storage.getData('middlewareMembershipUser')).toBe('');
  });

  it('keeps the words of the company, if it has any', async () => {
    const own = users.getConsoleCms();
    await answer('/backoffice/api/customize/hierarchy', { membershipWelcomeMsg: 'Bonjour' });
    await own;
    expect(storage.getData('welcomeMessage')).toBe('Bonjour');

    const none = users.getConsoleCms();
    await answer('/backoffice/api/customize/hierarchy', null, 500);
    await none;
    expect(storage.getData('welcomeMessage')).toBe('');
    expect(JSON.parse(storage.getData('monthlyDebitInfos'))).toEqual({
      show: false,
      title: '',
      message: '',
    });
  });

  it.each([
    [undefined, false, '/espace-adhesion/etape/ma-mutuelle', 'contract'],
    [1, false, '/espace-adhesion/etape/mon-identite', 'information'],
    [4, false, '/espace-adhesion/etape/validation', 'validation'],
    [5, false, '/espace-adhesion/etape/validation', 'validation'],
    [6, false, '/espace-adhesion/etape/ma-mutuelle', 'contract'],
    [2, true, '/dispense/mes-informations', 'beneficiary'],
    [3, true, '/espace-adhesion/etape/ma-mutuelle', 'bank'],
  ])('left at step %s (exemption: %s) resumes at %s', (step, isDispense, member, hr) => {
    const user = { employeeId: 'claire', step, isDispense } as MembershipUser;
    expect(nextStep(user, false)).toBe(member);
    expect(nextStep(user, true)).toBe(`/mon-espace-drh/adhesion/claire/${hr}`);
  });

  it.each([
    [2, 1, true, '/dispense/mes-informations', false],
    [2, 1, false, '/dispense/mes-informations', true],
    [4, 2, false, '/espace-adhesion/etape/mes-coordonnees-bancaires', true],
    [4, 3, false, '/espace-adhesion/etape/mes-coordonnees-bancaires', false],
    [2, 1, true, '/espace-adhesion/etape/mon-identite', true],
  ])(
    'step %i after step %i (exemption: %s) at %s is out of turn: %s',
    (opened, step, isDispense, path, expected) => {
      const user = { employeeId: 'claire', step, isDispense } as MembershipUser;
      expect(isOutOfTurn(opened, user, false, path)).toBe(expected);
    },
  );

  it('is closed for a company whose number is listed, with or without its zeros', () => {
    const closed = TestBed.inject(ClosedHierarchiesService);
    vi.spyOn(closed, 'getClosedHierarchies').mockReturnValue({ '00001234': 'Closed' });
    expect(['1234', '000001234', '12345', ''].map((id) => closed.getClosedMessage(id))).toEqual([
      'Closed',
      'Closed',
      null,
      null,
    ]);
  });
});
