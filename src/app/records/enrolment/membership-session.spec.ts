/*
 * Checks how an enrolment is loaded into the store, where an interrupted one resumes and which
 * steps may be opened. The first three tests start a service call, then feed it a reply through
 * `answer`, and look at the store or at local storage afterwards. The two tables need no replies:
 * they pass plain objects to `nextStep` and `isOutOfTurn`. The last test puts its own list of
 * closed companies in place.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { openEnrolment } from '../store/slices';
import { ClosedHierarchiesService } from './closed-hierarchies-service';
import { MembershipAuthentificationService } from './membership-authentification-service';
import { isOutOfTurn, nextStep } from './membership-steps';
import type { MembershipUser } from './membership-user';
import { MembershipUserService } from './membership-user-service';

describe('an enrolment', () => {
  // The smallest record that can be read: with no insured in `beneficiaires`, `readEnrolment`
  // falls back on a bare entry of type "A", and `state` 2 becomes `step` 2.
  const record = {
    beneficiaires: [],
    demande: { idHierarchie: '0000412', niveau: 'N1' },
    misc: { state: 2 },
  };
  let users: MembershipUserService;
  let storage: LocalStorageService;

  beforeEach(() => {
    // Browser storage outlives a test, unlike the injected services, so it is emptied by hand.
    localStorage.clear();
    TestBed.configureTestingModule({ providers: serviceProviders });
    users = TestBed.inject(MembershipUserService);
    storage = TestBed.inject(LocalStorageService);
  });

  // A function, since the store can be injected only after `beforeEach` has configured the test
  // bed.
  const stored = () => TestBed.inject(Store).selectSignal(openEnrolment.select)().openEnrolment;

  it('stands in the store as received, and the one before stays after a failure', async () => {
    // `getUser` sends nothing until it is subscribed to; `firstValueFrom` does that at once, so
    // the request is out before the answer comes.
    const load = firstValueFrom(users.getUser('2850375123456'));
    await answer('/backoffice/api/membership/2850375123456', record);
    expect(await load).toMatchObject({ success: true, user: { step: 2, isDispense: false } });
    expect(stored()).toMatchObject({ record, employeeId: '2850375123456' });

    const unknown = firstValueFrom(users.getUser('nobody'));
    // Without `beneficiaires`, `readEnrolment` would throw before the dispatch, and `catchError`
    // makes a failure of that.
    await answer('/backoffice/api/membership/nobody', {});
    expect(await unknown).toMatchObject({ success: false });
    expect(stored()).toMatchObject({ record });
  });

  it('that nobody waits for any more stays out of the store', async () => {
    const left = users.getUser('claire').subscribe();
    const call = answer('/backoffice/api/membership/claire', record);
    left.unsubscribe();
    await call;
    // Lets callbacks still pending run first; otherwise the store could look empty merely because
    // it was read too early.
    await new Promise((done) => setTimeout(done));
    expect(stored()).toBeNull();
  });

  it('keeps the words of the company, if it has any', async () => {
    const own = users.getConsoleCms();
    await answer('/backoffice/api/customize/hierarchy', {
      membershipWelcomeMsg: 'Bonjour',
      displayMonthlyDebitInfos: true,
      monthlyDebitMsg1: 'Le 5',
      monthlyDebitMsg2: 'Chaque mois',
    });
    await own;
    expect(storage.getData('welcomeMessage')).toBe('Bonjour');
    expect(JSON.parse(storage.getData('monthlyDebitInfos'))).toEqual({
      show: true,
      title: 'Le 5',
      message: 'Chaque mois',
    });

    // The words saved above are still there, so this also shows that a failed call overwrites them
    // with empty ones.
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

  // Columns: last step done, exemption, the employee's page, HR's page, account still to give.
  // Step 4 leads to 5, step 5 stays there, and 6 is out of range and starts again at 1. In the
  // last row the missing account caps the employee at 3, hence the bank step, while HR goes on
  // from 4 to 5.
  it.each<[number | undefined, boolean, string, string, boolean?]>([
    [undefined, false, '/espace-adhesion/etape/ma-mutuelle', 'contract'],
    [1, false, '/espace-adhesion/etape/mon-identite', 'information'],
    [4, false, '/espace-adhesion/etape/validation', 'validation'],
    [5, false, '/espace-adhesion/etape/validation', 'validation'],
    [6, false, '/espace-adhesion/etape/ma-mutuelle', 'contract'],
    [2, true, '/dispense/mes-informations', 'beneficiary'],
    [3, true, '/espace-adhesion/etape/ma-mutuelle', 'bank'],
    // HR has filled in the accounts, as far as it is asked.
    [4, false, '/espace-adhesion/etape/mes-coordonnees-bancaires', 'validation', true],
  ])(
    'left at step %s (exemption: %s) resumes at %s',
    (step, isDispense, member, hr, hasToGiveAccount = false) => {
      const user = { employeeId: 'claire', step, isDispense, hasToGiveAccount };
      expect(nextStep(user, false)).toBe(member);
      expect(nextStep(user, true)).toBe(`/mon-espace-drh/adhesion/claire/${hr}`);
    },
  );

  // Columns: step opened, last step done, exemption, address, result. Opening 4 after 2 fails
  // because 4 - 1 is more than 2; after 3 it passes. The last row is not too far ahead, 5 - 1
  // being 4, but an exempted employee may open only the first step of the enrolment area.
  it.each([
    [2, 1, true, '/dispense/mes-informations', false],
    [2, 1, false, '/dispense/mes-informations', true],
    [4, 2, false, '/espace-adhesion/etape/mes-coordonnees-bancaires', true],
    [4, 3, false, '/espace-adhesion/etape/mes-coordonnees-bancaires', false],
    [2, 1, true, '/espace-adhesion/etape/mon-identite', true],
    [1, 0, false, '/espace-adhesion/etape/ma-mutuelle', false],
    [5, 4, true, '/espace-adhesion/etape/validation', true],
  ])(
    'step %i after step %i (exemption: %s) at %s is out of turn: %s',
    (opened, step, isDispense, path, expected) => {
      const user = { employeeId: 'claire', step, isDispense, hasToGiveAccount: false };
      expect(isOutOfTurn(opened, user, false, path)).toBe(expected);
    },
  );

  it('is closed for a company whose number is listed, with or without its zeros', () => {
    const closed = TestBed.inject(ClosedHierarchiesService);
    vi.spyOn(closed, 'getClosedHierarchies').mockReturnValue({ '00001234': 'Closed' });
    // Leading zeros do not count in the comparison, but a longer number is another company, and an
    // empty one matches nothing.
    expect(['1234', '000001234', '12345', ''].map((id) => closed.getClosedMessage(id))).toEqual([
      'Closed',
      'Closed',
      null,
      null,
    ]);

    // HR goes on: there is no other way for new employees.
    const user = { step: 0, contract: { idHierarchy: '1234' } } as MembershipUser;
    const steps = TestBed.inject(MembershipAuthentificationService);
    // Step 1 is never ahead of step 0 and the address is in the enrolment area, so only the closed
    // company can turn the employee away.
    const pageOf = (isHr: boolean) => steps.checkStep(1, user, isHr, '/espace-adhesion/etape');
    expect([pageOf(false), pageOf(true)]).toEqual(['/espace-adhesion/closed-hierarchy', undefined]);
  });
});
