import { HttpErrorResponse } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { AddressService } from '@app/core/address/address-service';
import type { Country } from '@app/core/address/country';
import { BackOffice, CALL } from '@app/core/http/back-office';
import { SessionOver } from '@app/core/http/session-over';
import { PhoneBridge } from '@app/core/platform/phone-bridge';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { SessionRecord } from '@app/core/session/session-record';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { settings } from '../../../environments/settings';
import { answer } from '../../../testing/answer';
import { serviceProviders } from '../../../testing/service-providers';
import { selectUser, setUser } from '../store/user-slice';
import { EmployeeAreaUserService } from './employee-area-user-service';
import { countryOf } from './member-address-update';
import type { MemberSession } from './member-session';
import type { MemberContact, PostalAddress, UserStoreEntry } from './member-user';

const adherent = {
  context: { status: '00' },
  idAdherent: 'A1',
  numeroInsee: '2850375123456 42',
  beneficiaires: [{ prenom: 'CLAIRE', nom: 'MARTIN', situationFamilialle: 'M' }],
  envoiSMS: 'N',
};

const address: PostalAddress = {
  number: '12',
  street: 'RUE DES LILAS',
  street2: '',
  label: '',
  city: 'NANTES',
  zipcode: '44000',
  country: 'GRDE BRETAGNE',
};
const contact: MemberContact = { email: 'claire@exemple.fr', mobile: '+33612345678', phone: '' };

const countries = [
  { name: 'Royaume uni', slug: 'GRDE BRETAGNE', code: 'GB' },
  { name: 'France', slug: 'FRANCE', code: 'F' },
] as Country[];

it.each([
  ['FRANCE', 'France', 'F'],
  ['FR', 'France', 'F'],
  ['GB', 'Royaume uni', 'GB'],
  ['GRDE BRETAGNE', 'GRDE BRETAGNE', 'GB'],
  ['ATLANTIDE', '', ''],
])('the kept country "%s" goes out as "%s", code "%s"', (kept, name, code) => {
  expect(countryOf(kept, countries)).toEqual({ name, code });
});

describe('EmployeeAreaUserService', () => {
  const authentification = {
    clearSession: vi.fn(),
    logoutEmployeeArea: vi.fn(async () => ({ success: true })),
    login: vi.fn(),
    getAccessToken: () => 'token',
    passwordGrantForm: () => ({ username: 'domain/claire' }),
  };
  const getCountries = async () => ({ success: true, data: countries });
  let member: EmployeeAreaUserService;
  let session: SessionRecord;
  let backend: HttpTestingController;

  beforeEach(() => {
    vi.clearAllMocks();
    localStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        ...serviceProviders,
        { provide: AuthentificationService, useValue: authentification },
        { provide: AddressService, useValue: { getCountries } },
        { provide: PlatformService, useValue: { isSandrel: () => true } },
        { provide: ErrorService, useValue: { httpError: vi.fn() } },
      ],
    });
    member = TestBed.inject(EmployeeAreaUserService);
    session = TestBed.inject(SessionRecord);
    backend = TestBed.inject(HttpTestingController);
    session.openSession({ access_token: 'token', password: 'secret', alertSms: true });
  });

  const storedUser = async () =>
    (await firstValueFrom(TestBed.inject(Store).select(selectUser))).user?.user;

  describe('loading the member', () => {
    it('answers everybody who waits with one load, and keeps the rest of the session', async () => {
      const loads = [firstValueFrom(member.getUser()), firstValueFrom(member.getUser())];
      await answer('/zeph/adherent', adherent);
      await answer('/backoffice/api/beneficiaires', null, 503);
      expect(await loads[0]).toBe(await loads[1]);
      await answer('/backoffice/api/cleReconciliationUtilisateur', 'key');

      expect(await storedUser()).toMatchObject({ inseeNumber: '2850375123456', isInsured: false });
      await vi.waitFor(() =>
        expect(session.readSession()).toMatchObject({
          password: 'secret',
          idAdherent: 'A1',
          alertSms: false,
          cleReconciliationUtilisateur: 'key',
        }),
      );
    });

    it('signs out a member whom the gateway does not give', async () => {
      const load = firstValueFrom(member.getUser());
      await answer('/zeph/adherent', { context: { status: '01' } });
      expect(await load).toEqual({ success: false });
      expect(authentification.logoutEmployeeArea).toHaveBeenCalledOnce();
      expect(await storedUser()).toBeUndefined();
    });

    it('writes nothing once somebody else has signed in', async () => {
      const data = new SessionOver();
      vi.spyOn(TestBed.inject(BackOffice), 'get').mockResolvedValue({
        success: false,
        data,
        status: 0,
      });
      const load = firstValueFrom(member.getUser());
      await answer('/zeph/adherent', adherent);
      expect(await load).toEqual({ success: false, data });
      expect(await storedUser()).toBeUndefined();
      expect(session.readSession().idAdherent).toBeUndefined();
    });
  });

  describe('changing address and alerts', () => {
    const path = '/zeph/update-adress';
    const before = { address, contact, bank: 'old' };
    const answerMember = async (localite: string) => {
      const home = { voie: '12 RUE DES LILAS', codePostal: '44000', pays: 'GRDE BRETAGNE' };
      const alerts = { mail: contact.email, envoiSMS: 'O', topEnvoiDecompteMail: 'O' };
      const record = { ...adherent, ...home, localite, ...alerts };
      await answer('/zeph/adherent', record);
      await answer('/backoffice/api/beneficiaires', []);
    };

    beforeEach(() => {
      const user = { address, contact: { ...contact, alertSms: true } };
      TestBed.inject(Store).dispatch(setUser({ user: { user } as UserStoreEntry }));
      session.patchSession<MemberSession>({ ...user, alertDecompteMail: true });
    });

    it('sends nothing when only the accounts differ', async () => {
      const result = await member.updateAddress(before, { ...before, bank: 'new' });
      expect(result).toEqual({ success: true });
      backend.expectNone(path);
    });

    it('lets the next change start from the last one', async () => {
      // Saved in another tab, after this form was opened.
      session.patchSession<MemberSession>({ contact: { ...contact, phone: '+339' } });
      const secondAddress = { ...address, country: '' };
      const moved = { ...before, address: { ...address, city: 'REZE' }, secondAddress };
      const move = member.updateAddress(before, moved);
      expect((await answer(path, { context: { status: '00' } })).body).toMatchObject({
        localite: 'REZE',
        voie: '12 RUE DES LILAS',
        codePostale: '44000',
        codePostal2nd: '44000',
        codePays2nd: 'FR',
        numTelPrivee: '+339',
        envoiSmsBeneficiaire: 'O',
        decomptesMail: 'O',
      });
      expect((await move).success).toBe(true);
      expect(await storedUser()).toMatchObject({ contact: { alertSms: true } });

      // From a form that was opened before.
      const write = member.updateAddress(before, {
        ...before,
        contact: { ...contact, phone: '+331' },
      });
      const { body } = await answer(path, { context: { status: '00' } });
      expect(body).toMatchObject({ localite: 'REZE', numTelPrivee: '+331' });
      expect((await write).success).toBe(true);

      const alerts = member.changeAlertSMS(false);
      // Moved again, on another device.
      await answerMember('BREST');
      expect((await answer(path, { context: { status: '00' } })).body).toMatchObject({
        localite: 'BREST',
        libellePays: 'GRDE BRETAGNE',
        codePays: 'GB',
        envoiSmsBeneficiaire: 'N',
        decomptesMail: 'O',
      });
      expect((await alerts).success).toBe(true);
      expect(await storedUser()).toMatchObject({ contact: { alertSms: false } });
      expect(session.readSession()).toMatchObject({
        alertSms: false,
        contact: { alertSms: false, email: 'claire@exemple.fr' },
      });
    });

    it('keeps what was there when the gateway refuses', async () => {
      const move = member.updateAddress(before, { ...before, address: { ...address, city: '?' } });
      await answer(path, { context: { status: '05' } });
      const alerts = member.changeAlertSMS(false);
      await answerMember('NANTES');
      await answer(path, { context: { status: '05' } });
      expect([(await move).success, (await alerts).success]).toEqual([false, false]);
      expect(await storedUser()).toMatchObject({ address, contact: { alertSms: true } });
      expect(session.readSession()).toMatchObject({ address, alertSms: true });
    });
  });

  describe('changing identifiers', () => {
    it.each([
      [200, {}, true],
      [200, { context: { status: '05' } }, false],
      [409, {}, false],
    ])('answered %i %o, a new login is accepted: %s', async (status, body, accepted) => {
      const storage = TestBed.inject(LocalStorageService);
      const remembered = 'rememberMe.emailAddress';
      storage.saveData(remembered, 'old@exemple.fr');
      const change = member.newLogin('new@exemple.fr');
      await answer('/zeph/maj-ident', body, status);
      expect((await change).success).toBe(accepted);
      expect(authentification.clearSession).toHaveBeenCalledTimes(accepted ? 1 : 0);
      expect(storage.getData(remembered)).toBe(accepted ? 'new@exemple.fr' : 'old@exemple.fr');
    });

    it.each([
      ['login', () => member.newLogin('New@exemple.fr'), { username: 'new@exemple.fr' }],
      ['password', () => member.setNewPassword('Neuf-2027'), { password: 'Neuf-2027' }],
    ])('lets the face sign in with the new %s', async (_what, change, expected) => {
      const record = { username: 'old@exemple.fr', password: 'Soleil-26', biometricAllowed: true };
      session.patchSession({ id: record.username });
      const phone = TestBed.inject(PhoneBridge);
      vi.spyOn(phone, 'getSecret').mockResolvedValue(JSON.stringify(record));
      const keep = vi.spyOn(phone, 'setSecret');
      const changed = change();
      await answer('/zeph/maj-ident', {});
      await changed;
      expect(JSON.parse(keep.mock.lastCall![1])).toEqual({ ...record, ...expected });
    });

    it.each([
      [409, { success: true }, false, 0],
      [502, { success: true }, true, 1],
      [502, { success: false, response: { error: 'invalid_grant' } }, false, 1],
    ])(
      'answered %i, the first new login counts if it signs in (%o): %s',
      async (status, signIn, counts, asked) => {
        authentification.login.mockResolvedValue(signIn);
        const change = member.updateLogin('new@exemple.fr', 'secret', '');
        await answer('/backoffice/api/maj-ident', {}, status);
        expect(await change).toMatchObject(
          counts ? { success: true } : { success: false, data: { status } },
        );
        expect(authentification.login).toHaveBeenCalledTimes(asked);
      },
    );

    const lost = { message: 'lost' };
    it.each([
      [200, { error: 'bad captcha' }, { error: 'bad captcha' }],
      [400, { error: 'bad captcha' }, { error: 'bad captcha' }],
      [401, { error: 'invalid_grant' }, { error: 'invalid_grant' }],
      [200, { access_token: 'another' }, { error: 'invalid_grant' }],
      [502, lost, { data: { error: lost } }],
    ])('changes no password when its proof is answered %i %o', async (status, body, expected) => {
      const change = member.updatePassword('claire', 'old', 'new', '');
      await answer('/zeph/token-recaptcha', body, status);
      expect(await change).toMatchObject({ success: false, ...expected });
      backend.expectNone('/backoffice/api/maj-ident');
    });

    it('changes the password for the token of the session', async () => {
      const accepted = member.updatePassword('claire', 'old', 'new', '');
      const proof = await answer('/zeph/token-recaptcha', { access_token: 'token' });
      // Otherwise it would be a sign-in, for which many members are sent a code.
      expect(proof.context.get(CALL).authorization).toBe('Basic');
      expect((await answer('/backoffice/api/maj-ident', 'done')).body).toEqual({
        newPassword: 'new',
      });
      expect(await accepted).toMatchObject({ success: true, data: 'done' });
    });
  });

  it('tells a running chat who the member is, and leaves it able to start', async () => {
    const chat = { init: vi.fn(), settings: { language: 'fr' } };
    vi.stubGlobal('embedded_svc', chat);
    session.patchSession({ login: 'claire@exemple.fr', inseeNumber: '2850375123456' });
    const load = member.getCleDeReconciliation();
    await answer('/backoffice/api/cleReconciliationUtilisateur', 'key');
    await load;
    vi.unstubAllGlobals();
    expect(chat).toMatchObject({
      init: chat.init,
      settings: {
        language: 'fr',
        extraPrechatFormDetails: [
          {},
          {},
          { value: 'claire@exemple.fr' },
          { value: '2850375123456' },
          { value: 'key' },
        ],
      },
    });
  });

  it('takes a refused flag for a failure that says why', async () => {
    const refusal = { context: { status: '05', errorLabel: 'Plus tard <1 h' } };
    const change = member.setMfaSms(true);
    await answer('/backoffice/api/userInfo', { idBeneficiaire: 'B1' });
    expect((await answer('/zeph/person-boolean-flags', refusal)).body).toEqual({
      idPerson: 'B1',
      typeAppel: 2,
      typeBooleen: 'MFASMS',
      valeurBooleen: 'O',
    });
    expect(await change).toMatchObject({ success: false, message: 'Plus tard &lt;1 h' });
  });

  it('sends a new refund account in capitals, and shows it once accepted', async () => {
    const refund = {
      bankNumber: 'fr76',
      accountFullname: 'C MARTIN',
      country: 'F',
      institution: 'BANQUE',
      bic: 'BIC',
      currency: 'EUR',
    };
    const user = { bank: { refund } };
    TestBed.inject(Store).dispatch(setUser({ user: { user } as UserStoreEntry }));
    session.patchSession({ inseeNumber: '2850375123456', idAdherent: 'A1' });
    const path = '/backoffice/api/mesEchanges/rib/remboursement';

    const refused = member.updateIBAN(refund, { ...refund, bankNumber: 'be68' });
    await answer(path, { message: 'IBAN' }, 400);
    expect((await refused).data).toBeInstanceOf(HttpErrorResponse);
    expect(await storedUser()).toEqual(user);

    const accepted = member.updateIBAN(refund, { ...refund, bankNumber: 'be68' });
    expect((await answer(path, null)).body).toEqual({
      idSS: '2850375123456',
      updateType: '2',
      accountOwner: 'C MARTIN',
      titulaireCompte: 'C MARTIN',
      bankDomiciliation: 'BANQUE',
      iban: 'BE68',
      codePaysBanque: 'F',
      codeBic: 'BIC',
      codeMonnaie: 'EUR',
    });
    expect((await accepted).success).toBe(true);
    expect(await storedUser()).toEqual({ bank: { refund: { ...refund, bankNumber: 'BE68' } } });
  });

  it("names the second brand's own customer service, whatever the back office answers", async () => {
    const info = member.getContactInfo();
    const site = { afficherHistogramme: true };
    await answer('/backoffice/api/contact/site/', [{ adresse: 'A', telephone: '1', site }]);
    const { headOffice, customerService } = settings.company;
    expect((await info).data).toMatchObject({
      address: expect.stringMatching(`^${headOffice.street}<br>.*${headOffice.city}$`),
      phone: customerService.phone,
      hasHistogram: true,
    });
  });
});
