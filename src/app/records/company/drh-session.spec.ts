import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { CompanyRecord } from '@app/core/session/company-record';
import { UserService } from '@app/core/session/user-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import type { DrhHierarchy } from './drh-hierarchy';
import { DrhHierarchyService } from './drh-hierarchy-service';
import { DrhService } from './drh-service';
import { DrhUserService } from './drh-user-service';
import { PrevoyanceService } from './prevoyance-service';

/**
 * The leading zeros show where the id travels as text and where as a number, and the apostrophe,
 * spaces and ampersand show how the name is encoded in an address. The cast is needed because the
 * folder and the benefits mark are left out.
 */
const company = {
  id: '0000412',
  nom: "L'Atelier & Fils",
  motcleHierarchie: 'WEB-VIP',
  idSweb: 'S1',
  nomSweb: 'Siège',
  type: '87',
} as DrhHierarchy;

describe('an HR session', () => {
  const httpError = vi.fn();
  // Judges by the success flag alone, so a failed answer from the back office keeps `open` from
  // storing the company.
  const isDone = ({ success }: ServiceResult) => success;
  const clearSession = vi.fn();
  const login = vi.fn();
  const navigateByUrl = vi.fn();
  let storage: LocalStorageService;

  // The router stands at `/login`, so opening a company goes through `enterArea` to the dashboard
  // and does not reload the page. The loader simply runs the work it is given.
  beforeEach(() => {
    vi.clearAllMocks();
    localStorage.clear();
    sessionStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        { provide: ErrorService, useValue: { httpError, isDone } },
        { provide: LoaderService, useValue: { withLoader: (work: () => unknown) => work() } },
        { provide: AuthentificationService, useValue: { clearSession, login } },
        { provide: Router, useValue: { navigateByUrl, url: '/login' } },
      ],
    });
    storage = TestBed.inject(LocalStorageService);
    storage.saveData('login', { access_token: 'token', idUweb: 'U1' });
    // Runs the work at once under any lock name, so no test depends on the locks of the
    // environment.
    vi.stubGlobal('navigator', {
      locks: { request: (_name: string, tell: () => unknown) => tell() },
    });
  });

  // The answer carries no `isBenefits`, so the `true` in the expected list has to be worked out by
  // the service.
  it('marks the companies of the benefits edition', async () => {
    const list = TestBed.inject(DrhHierarchyService).getUserList();
    await answer('/backoffice/api/drh/hierarchies', { hierarchies: [company], idUweb: 'U1' });
    const hierarchies = [{ ...company, isBenefits: true }];
    expect(await list).toEqual({ success: true, data: { hierarchies, idUweb: 'U1' } });
  });

  // Opens the company and plays both calls. `openCompany` sends the settings request and the
  // selection side by side, so leaving out `status` leaves the selection unanswered: the result
  // must then come from the settings alone, or the test would hang.
  const told = '/backoffice/api/dashboard-rh/selected/';
  const select = async (settings: object, status?: number) => {
    const opened = TestBed.inject(DrhService).openCompany(company);
    const { body } = await answer('/zeph/recherche-ni-pd-hwe', settings);
    // The session's `idUweb` goes out as `idRh`, and the id as a number: "0000412" becomes 412.
    expect(body).toEqual({ idRh: 'U1', idHwe: 412 });
    // The apostrophe has to arrive as %27, which `encodeURIComponent` alone would leave as it is.
    if (status) await answer(`${told}0000412/L%27Atelier%20%26%20Fils/WEB-VIP`, {}, status);
    return opened;
  };

  it('opens the dashboard of the chosen company', async () => {
    // Both domain flags together give "ALL", "N" turns the approval of enrolments off, and "O"
    // puts `dispense: true` on the top node of the tree.
    const settings = { 'top-survalid': 'N', isPrev: true, isFm: true, dispenseActive: 'O' };
    expect(await select(settings, 200)).toBe(true);
    expect(navigateByUrl).toHaveBeenCalledWith('/mon-espace-drh/tableau-de-bord', {
      replaceUrl: true,
    });
    // This key holds the number without its zeros, while the stored company below keeps "0000412".
    expect(storage.getData('hierarchyId')).toBe('412');
    expect(storage.getData('DrhHierarchyPermissions')).toBe('ALL');
    expect(JSON.parse(storage.getData('DrhCurrentHierarchy'))).toMatchObject({
      id: '0000412',
      isSurvalidation: false,
    });
    // The path starts with one entry, made from the company's `nomSweb`, `idSweb` and `type`. The
    // present and the initial tree begin equal.
    const tree = [{ name: 'Siège', value: 'S1', dispense: true, type: '87' }];
    expect(JSON.parse(storage.getData('DrhHierarchyTree'))).toEqual(tree);
    expect(JSON.parse(storage.getData('DrhInitialHierarchyTree'))).toEqual(tree);
  });

  // Without `top-survalid` the answer is turned down before anything is stored, and one popup
  // tells so. The same `isFm` together with "O" does open the company in a later test.
  it('stays on the page for a company without any domain', async () => {
    expect(await select({ isFm: true })).toBe(false);
    expect(httpError).toHaveBeenCalledOnce();
    expect(navigateByUrl).not.toHaveBeenCalled();
  });

  // The two rows stop at different steps: the first at the settings, with the selection still
  // pending, the second at the selection, after good settings. Neither may reach `storeCompany`.
  it.each([
    ['is closed', { isPrev: true, isFm: true }, undefined],
    ['is not taken up by the back office', { 'top-survalid': 'O', isFm: true }, 503],
  ])('stays with the present company when the new one %s', async (_why, settings, status) => {
    storage.saveData('DrhCurrentHierarchy', { ...company, id: '0000413' });
    storage.saveData('DrhHierarchyPermissions', 'ALL');
    // The raw text of the login entry may change, so any string will do here; its value, as the
    // storage service reads it, is compared separately at the end.
    const stored = { ...localStorage, login: expect.any(String) };
    const session = storage.getData('login');
    expect(await select(settings, status)).toBe(false);
    expect({ ...localStorage }).toEqual(stored);
    expect(storage.getData('login')).toEqual(session);
  });

  // Reading before a company is chosen must not fix the empty result, since the company opened
  // next has to show up. From then on the page holds to 0000412, even when another tab writes
  // 0000413 into the shared storage, and `putBack` restores its own.
  it('keeps its company for the whole life of a page', async () => {
    const record = TestBed.inject(CompanyRecord);
    const present = () => record.readCompany<DrhHierarchy>()?.id;
    expect(present()).toBeUndefined();
    await select({ 'top-survalid': 'O', isFm: true }, 200);
    const ofAnotherTab = JSON.stringify({ ...company, id: '0000413' });
    storage.saveData('DrhCurrentHierarchy', ofAnotherTab);
    expect(present()).toBe('0000412');
    record.putBack();
    expect(JSON.parse(storage.getData('DrhCurrentHierarchy'))).toMatchObject({ id: '0000412' });

    // Under somebody else's session, the company is theirs.
    storage.saveData('login', { access_token: 'another' });
    // Stored after the new login, so a `putBack` that overlooked the change of session would
    // overwrite it with 0000412.
    storage.saveData('DrhCurrentHierarchy', ofAnotherTab);
    record.putBack();
    expect(storage.getData('DrhCurrentHierarchy')).toBe(ofAnotherTab);
    TestBed.inject(UserService).logout();
    expect(present()).toBeUndefined();
  });

  // Ids are compared by number, so "412" and "0000412" are the same company. A missing id does not
  // count as another one.
  it('knows its company by the number, with or without its zeros', () => {
    storage.saveData('DrhCurrentHierarchy', company);
    const hierarchies = TestBed.inject(DrhHierarchyService);
    const others = ['0000412', '412', '413', undefined].filter((id) =>
      hierarchies.isOfOtherCompany(id),
    );
    expect(others).toEqual(['413']);
  });

  // Two questions at the same moment share one request, so a single answer settles both.
  it('asks once a company whether it has disability and death alone', async () => {
    const path = '/backoffice/api/hierarchy/prevoyanceOnly';
    const prevoyance = TestBed.inject(PrevoyanceService);
    const ask = () => Promise.all([prevoyance.isPrevoyanceOnly(), prevoyance.isPrevoyanceOnly()]);
    let answers = ask();
    await answer(path, {}, 503);
    expect(await answers).toMatchObject([{ success: false }, { success: false }]);
    // A failure is not kept: after the 503 the same question goes out again.
    answers = ask();
    await answer(path, true);
    expect(await answers).toMatchObject([{ data: true }, { data: true }]);

    // The `true` just received belongs to the state before this company was stored, so a new
    // request has to follow.
    storage.saveData('DrhCurrentHierarchy', company);
    answers = ask();
    await answer(path, false);
    expect(await answers).toMatchObject([{ data: false }, { data: false }]);
  });

  // A domain counts by its key being present, even with an empty object as value. An empty `rub`
  // is a successful answer with no domain, whereas a missing `right` is a failure that hands back
  // the answer itself.
  it.each([
    [{ right: { rub: { 'Frais de santé': {}, Prévoyance: {} } } }, { success: true, data: 'ALL' }],
    [{ right: { rub: { Prévoyance: {} } } }, { success: true, data: '12' }],
    [{ right: { rub: {} } }, { success: true, data: undefined }],
    [{}, { success: false, data: {} }],
  ])('reads the rights %o', async (rights, expected) => {
    const settings = TestBed.inject(DrhUserService).getSettings('U1');
    await answer('/zeph/drh-rights', rights);
    expect(await settings).toEqual(expected);
  });

  // The narrower side wins over "ALL". Where the sides name different domains, as "11" and "12",
  // only the first is asked for. The benefits row passes only if the company's own permissions
  // come back as "11", although "ALL" is stored.
  it.each([
    ['ALL', 'ALL', false, ['11', '12']],
    ['ALL', 'ALL', true, ['11']],
    ['11', '12', false, ['11']],
    ['12', 'ALL', false, ['12']],
    ['ALL', undefined, false, []],
  ])(
    'company %s and manager %s (benefits: %s) ask for %o',
    (companyCode, userCode, isBenefits, expected) => {
      storage.saveData('DrhCurrentHierarchy', { ...company, isBenefits });
      storage.saveData('DrhHierarchyPermissions', companyCode);
      // The whole result is stored, not the bare code. With an undefined code the `data` key
      // vanishes from the JSON, and the manager has no domain.
      storage.saveData('DrhUserPermissions', { success: true, data: userCode });
      expect(TestBed.inject(DrhUserService).getUserHierarchyPermissions()).toEqual(expected);
    },
  );

  it.each([{}, { poste: '12' }])(
    'saves the profile (%o) with the house number once, and signs in anew',
    async (extension) => {
      login.mockResolvedValue({ success: true });
      const users = TestBed.inject(DrhUserService);
      const record = {
        dnewLogin: 'marc@rh.fr',
        password: 'secret',
        voie: ' 12bis RUE X',
        sigle: 'M',
        mail: 'marc@rh.fr',
        ...extension,
      };
      const read = users.getProfil();
      await answer('/zeph/drh-restitution-profil', record);
      const profile = await read;
      if (!profile.success) throw new Error('not read');

      const typed = { phone: '0601020304', email: 'm.roy@rh.fr' };
      const saved = users.saveProfil({ ...profile.data, ...typed }, 'solved');
      // `saveProfil` reads the record again before it writes, so the same request needs a second
      // answer.
      await answer('/zeph/drh-restitution-profil', record);
      const { body } = await answer('/zeph/drh-maj-profil', { context: { status: '00' } });
      // The street line " 12bis RUE X" is split and joined again, which drops the leading space
      // and sets "bis" apart without repeating the 12.
      expect(body).toMatchObject({
        voie: '12 bis RUE X',
        telNumPrive: '0601020304',
        mail: 'm.roy@rh.fr',
        sigle: 'M',
        ...extension,
      });
      // `toMatchObject` overlooks additional fields, so the absence of `poste` needs its own
      // check.
      expect('poste' in body).toBe('poste' in extension);
      expect(await saved).toMatchObject({ success: true });
      // The sign-in uses the login in use and the password from the record; the newly typed email
      // does not replace the login.
      expect(login).toHaveBeenCalledWith('marc@rh.fr', 'secret', 'solved');
    },
  );

  // The request itself succeeds here; the status inside the answer makes it a failure.
  it('takes a refusal of the gateway for a failure', async () => {
    const profile = TestBed.inject(DrhUserService).getProfil();
    await answer('/zeph/drh-restitution-profil', { context: { status: '51' } });
    expect(await profile).toMatchObject({ success: false });
  });

  it('changes the login first, then the password with the rights that this gives', async () => {
    const change = TestBed.inject(DrhUserService).updateLoginAndPassword('new@rh.fr', 'New', '');
    await answer('/zeph/drh-restitution-profil', {
      loginN9: '000000007',
      dnewLogin: '7',
      oldLogin: 'old',
      password: 'secret',
      nom: 'ROY',
      context: { status: '00' },
    });
    // The password is needed for the two updates below, yet the stored copy of the record must not
    // hold it.
    expect(storage.getData('DrhUser')).not.toContain('secret');

    // These fields go out in both updates; `nom` and `dnewLogin` are passed on just as they were
    // read.
    const common = { nom: 'ROY', dnewLogin: '7', oldLoginN9: '000000007', oldLoginAN: 'old' };
    const path = '/zeph/drh-maj-profil';
    const first = await answer(path, { context: { login: 'L', password: 'P', token: 'T' } });
    expect(first.body).toEqual({
      ...common,
      newLogin70: 'new@rh.fr',
      oldLogin70: '',
      oldPassword: 'secret',
    });
    const second = await answer(path, { done: true });
    // `oldLogin70` is now the login set a moment ago. `login`, `password` and `token` come from
    // the context of the first answer, while `oldPassword` is still the one from the record.
    expect(second.body).toEqual({
      ...common,
      oldLogin70: 'new@rh.fr',
      oldPassword: 'secret',
      newPassword: 'New',
      login: 'L',
      password: 'P',
      token: 'T',
      emitter: 'BO',
    });
    expect(await change).toMatchObject({ success: true, data: { done: true } });
    expect(clearSession).toHaveBeenCalledOnce();
  });

  // Both updates are sent even when only one thing changes; without a new password the second
  // carries null.
  it.each([
    ['new@rh.fr', ''],
    ['', 'New'],
  ])('changes the login (%j) or the password (%j) alone', async (newLogin, newPassword) => {
    const users = TestBed.inject(DrhUserService);
    const change = users.updateLoginAndPassword(newLogin, newPassword, '');
    await answer('/zeph/drh-restitution-profil', { dnewLogin: 'old@rh.fr' });
    await answer('/zeph/drh-maj-profil', { context: { status: '00' } });
    const { body } = await answer('/zeph/drh-maj-profil', { context: { status: '00' } });
    expect(body).toHaveProperty('newPassword', newPassword || null);
    expect(await change).toMatchObject({ success: true });
    expect(clearSession).toHaveBeenCalledOnce();
  });

  // With a new login, the session ends and the new address is remembered although the password
  // failed. Without one, nothing has changed, so the session and the remembered address stay.
  it.each([
    ['new@rh.fr', { data: 'back-login', error: { status: 400 } }, 1, 'new@rh.fr'],
    ['', { data: { status: 400 } }, 0, 'old@rh.fr'],
  ])(
    'keeps the new login "%s" when the password is refused',
    async (newLogin, refusal, ended, remembered) => {
      storage.saveData('rememberMe.emailAddress', 'old@rh.fr');
      const change = TestBed.inject(DrhUserService).updateLoginAndPassword(newLogin, 'New', '');
      await answer('/zeph/drh-restitution-profil', { dnewLogin: 'old@rh.fr' });
      await answer('/zeph/drh-maj-profil', { context: { status: '00' } });
      await answer('/zeph/drh-maj-profil', {}, 400);
      expect(await change).toMatchObject({ success: false, ...refusal });
      expect(clearSession).toHaveBeenCalledTimes(ended);
      expect(storage.getData('rememberMe.emailAddress')).toBe(remembered);
    },
  );
});
