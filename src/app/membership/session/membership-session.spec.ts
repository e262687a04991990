/*
 * Checks how an enrolment is loaded, kept and resumed, with the real user service, store and
 * storage over faked HTTP. Loading leaves two results that are checked apart: the raw record in
 * storage, and the payload derived from it in the store. The promise of a call is taken first, its
 * requests are answered next, and the call is awaited last, as it cannot finish before its
 * answers. The resume table needs no requests, because `nextStep` is a plain function.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectUser } from '@app/core/store/user-slice';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import type { MembershipUser } from './membership-user';
import { nextStep } from './membership-authentification-service';
import { MembershipUserService } from './membership-user-service';

describe('an enrolment', () => {
  const httpError = vi.fn();
  // The empty list is enough to make this an enrolment, since the service tests whether the list
  // is there, not its length.
  const record = {
    beneficiaires: [],
    demande: { idHierarchie: '0000412', niveau: 'N1' },
    misc: { state: 2 },
  };
  let users: MembershipUserService;
  let storage: LocalStorageService;

  beforeEach(() => {
    // Resets the count of `httpError`, on which `toHaveBeenCalledOnce` depends.
    vi.clearAllMocks();
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [...serviceProviders, { provide: ErrorService, useValue: { httpError } }],
    });
    users = TestBed.inject(MembershipUserService);
    storage = TestBed.inject(LocalStorageService);
  });

  // Null as long as no enrolment has been dispatched.
  const stored = async () => (await firstValueFrom(TestBed.inject(Store).select(selectUser))).user;

  it('is kept as received, and in the store with the name of the company', async () => {
    const load = firstValueFrom(users.getUser('2850375123456', true));
    await answer('/backoffice/api/membership/2850375123456', record);
    // The address is built from `idHierarchie` and `niveau` of the record, so this request follows
    // the first answer.
    await answer(
      '/backoffice/api/hierarchy/entreprise/nom/hierarchy/0000412/structure/N1',
      'Atelier',
    );
    expect(await load).toMatchObject({
      success: true,
      user: { step: 2, isDispense: false, contract: { company: 'Atelier' } },
    });
    // The very same object is expected, not an equal one: what the caller receives is what was
    // dispatched.
    expect(await stored()).toBe(await load);
    // The company name goes into the payload alone; the stored record stays as it came.
    expect(JSON.parse(storage.getData('middlewareMembershipUser'))).toEqual(record);
  });

  it('without a record or a company name changes nothing in the store', async () => {
    const unknown = firstValueFrom(users.getUser('nobody', false));
    await answer('/backoffice/api/membership/nobody', {});
    expect(await unknown).toEqual({ success: false, data: {} });

    const nameless = firstValueFrom(users.getUser('claire', true));
    await answer('/backoffice/api/membership/claire', record);
    // The name cannot be had: the failure is told once, the caller gets undefined, and the store
    // is left alone.
    await answer('/backoffice/api/hierarchy/', null, 500);
    expect(await nameless).toBeUndefined();
    expect(httpError).toHaveBeenCalledOnce();
    expect(await stored()).toBeNull();
  });

  it('greets with the words of the company, or with those for all', async () => {
    const own = users.getConsoleCms();
    await answer('/backoffice/api/customize/hierarchy', { membershipWelcomeMsg: 'Bonjour' });
    await own;
    expect(storage.getData('welcomeMessage')).toBe('Bonjour');

    // The second call writes to the same keys, so "Bonjour" has to give way to the general text.
    // No translation is loaded here, so the key itself appears.
    const none = users.getConsoleCms();
    await answer('/backoffice/api/customize/hierarchy', null, 500);
    await none;
    expect(storage.getData('welcomeMessage')).toBe('<p>membership.welcomeMessage</p>');
    expect(JSON.parse(storage.getData('monthlyDebitInfos'))).toEqual({
      show: false,
      title: '',
      message: '',
    });
  });

  // The columns are the last step saved, the exemption, the member's address and the last part of
  // the HR address. Step 1 resumes at the second entry; a missing step, or 6, which is past the
  // list, resumes at the first. The exemption changes the member's address only: step 3 sends the
  // member back to the start, but HR on to "bank".
  it.each([
    [undefined, false, '/espace-adhesion/etape/ma-mutuelle', 'contract'],
    [1, false, '/espace-adhesion/etape/mon-identite', 'information'],
    [4, false, '/espace-adhesion/etape/validation', 'validation'],
    [5, false, '/espace-adhesion/etape/validation', 'validation'],
    [6, false, '/espace-adhesion/etape/ma-mutuelle', 'contract'],
    [2, true, '/dispense/mes-informations', 'beneficiary'],
    [3, true, '/espace-adhesion/etape/ma-mutuelle', 'bank'],
  ])('left at step %s (exemption: %s) resumes at %s', (step, isDispense, member, hr) => {
    // The cast allows for the missing contract, which `nextStep` does not read.
    const user = { employeeId: 'claire', step, isDispense } as MembershipUser;
    expect(nextStep(user, false)).toBe(member);
    expect(nextStep(user, true)).toBe(`/mon-espace-drh/adhesion/claire/${hr}`);
  });
});
