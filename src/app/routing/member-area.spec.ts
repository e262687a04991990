/*
 * Runs the member area's real resolvers against a faked backend, with blank screens in place of
 * the pages. Each test starts a navigation, answers the requests in the order in which they are
 * awaited, and then looks at the outcome, the address, the store or the session. The real browser
 * location is used, so the address bar can be checked too.
 */
import { BrowserPlatformLocation, PlatformLocation } from '@angular/common';
import { HttpTestingController } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { ErrorService } from '@app/core/popup/error-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { selectUserRight } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { answer } from '../../testing/answer';
import { serviceProviders } from '../../testing/service-providers';
import employeeArea from './employee-area.routes';
import { stepResolver } from './enrolment-resolver';
import { routerFeatures } from './router-features';

@Component({ template: '', changeDetection: ChangeDetectionStrategy.OnPush })
class Blank {}

const screen = (path: string) => ({ path, component: Blank });
/**
 * Takes the resolvers from the first exported route, so they have to stay on that one.
 */
const [{ resolve }] = employeeArea;
/**
 * The enrolment route has no requiredAccountType in its data, so stepResolver takes the login from
 * the session and not from the address.
 */
const routes = [
  { path: 'mon-espace', resolve, children: [screen('tableau-de-bord'), screen('mes-documents')] },
  {
    path: 'espace-adhesion',
    resolve: { user: stepResolver(1) },
    children: [screen('etape')],
  },
  screen('login'),
  screen('terms'),
];

const dashboard = '/mon-espace/tableau-de-bord';
/**
 * The status '00' is what lets the member through; the sign-out test sends '01'.
 */
const adherent = {
  context: { status: '00' },
  idAdherent: 'A1',
  beneficiaires: [{ prenom: 'EMMA', nom: 'WILSON' }],
};

describe('entering the member area', () => {
  const httpError = vi.fn();
  // Hands back the success flag of the result that it is given, and records the call.
  const isDone = vi.fn(({ success }: { success: boolean }) => success);
  let router: Router;

  beforeEach(() => {
    // This forgets the calls but keeps what isDone returns.
    vi.clearAllMocks();
    localStorage.clear();
    // The address outlives a test, as it belongs to the browser and not to TestBed.
    location.hash = '';
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        provideRouter(routes, ...routerFeatures),
        { provide: PlatformLocation, useClass: BrowserPlatformLocation },
        { provide: ErrorService, useValue: { httpError, isDone } },
      ],
    });
    // A stored account type and token make the member signed in before the first navigation.
    const storage = TestBed.inject(LocalStorageService);
    storage.saveData('accountType', 'employee');
    storage.saveData('login', { access_token: 'token', isBenefitsUser: true });
    router = TestBed.inject(Router);
  });

  it('knows a benefits user from the start, and asks for the rights once it has the member', async () => {
    await router.navigateByUrl('/login');
    // The promise is not awaited yet: it settles only after the requests below are answered.
    const entry = router.navigateByUrl(dashboard);
    await answer('/zeph/reimbursementsV2', {});
    await answer('/zeph/adherent', adherent);
    await answer('/backoffice/api/beneficiaires', [
      { prenom: 'EMMA', nom: 'WILSON', typeCarte: '' },
    ]);
    await answer('/backoffice/api/regime', { idProduitRegime: '310' });
    const rights = await answer('/zeph/user-rights', { portabilite: 'O' });
    // The regime comes from one answer and the member's id from another, so the rights cannot be
    // asked for before both are there.
    expect(rights.body).toEqual({ regime: '310', idAdherent: 'A1' });
    expect(await entry).toBe(true);

    const store = TestBed.inject(Store);
    expect((await firstValueFrom(store.select(selectMember)))?.user.isAlmerys).toBe(false);
    // The answer has portabilite 'O' and the store still holds false, so the right is not a plain
    // copy of the answer.
    expect((await firstValueFrom(store.select(selectUserRight))).userRight?.data).toMatchObject({
      isPortability: false,
    });

    await router.navigateByUrl('/mon-espace/mes-documents');
    // Moving between two children does not run the area's resolvers again.
    TestBed.inject(HttpTestingController).expectNone('/zeph/adherent');
  });

  it('opens without the rights that could not be had, and says so', async () => {
    const entry = router.navigateByUrl(dashboard);
    await answer('/zeph/adherent', adherent);
    await answer('/backoffice/api/beneficiaires', []);
    // The refused regime leaves the rights without their input; the entry still succeeds, and the
    // failure goes to isDone.
    await answer('/backoffice/api/regime', null, 403);
    expect(await entry).toBe(true);
    expect(isDone).toHaveBeenCalledExactlyOnceWith(
      expect.objectContaining({ success: false, message: 'error.message.forbidden' }),
    );
  });

  it('ends on the login page when the gateway does not give the member', async () => {
    const entry = router.navigateByUrl(dashboard);
    // The request itself succeeds here; it is the status inside the body that refuses the member.
    await answer('/zeph/adherent', { context: { status: '01' } });
    await answer('/zeph/deconnexion-salarie', {});
    await entry;
    // The move to the login page may still be under way when the first navigation settles, hence
    // the wait.
    await vi.waitFor(() => expect(router.url).toBe('/login'));
    expect(localStorage.getItem('login')).toBeNull();
    expect(httpError).toHaveBeenCalledOnce();
  });

  it('keeps the screen when the load fails, and the session when there is none', async () => {
    const start = router.navigateByUrl(dashboard);
    // Unlike a refusal in the body, a 503 neither ends the session nor calls httpError.
    await answer('/zeph/adherent', {}, 503);
    await start;
    expect(localStorage.getItem('login')).not.toBeNull();
    expect(httpError).not.toHaveBeenCalled();

    await router.navigateByUrl('/terms');
    const entry = router.navigateByUrl(dashboard);
    await answer('/zeph/adherent', {}, 503);
    expect(await entry).toBe(false);
    expect(router.url).toBe('/terms');
    // The address bar has to agree with the router once the entry is given up.
    expect(location.hash).toBe('#/terms');
  });

  it('opens no step of an enrolment that the answer lacks', async () => {
    const storage = TestBed.inject(LocalStorageService);
    // Replaces the session from the setup, which has no login; '123' then appears in the address
    // of the request.
    storage.saveData('login', { access_token: 'token', login: '123' });
    const entry = router.navigateByUrl('/espace-adhesion/etape');
    await answer('/backoffice/api/membership/123', {});
    expect(await entry).toBe(false);
  });
});
