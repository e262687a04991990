/*
 * Four services run against a mocked HTTP backend, so no request leaves the test. A test starts
 * the call, answers the expected request by hand, and only then awaits the result; awaiting
 * earlier would hang. What matters is which requests go out, with which path or body, and how
 * answers and failures become results.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { serviceProviders } from '../../../testing/service-providers';
import { SessionRecord } from '../session/session-record';
import { ContractService } from './contract-service';
import { DocumentService } from './document-service';
import { PropertyService } from './property-service';
import { SocialSecurityService } from './social-security-service';

let http: HttpTestingController;

beforeEach(() => {
  // The browser's storage outlives a test, and what one leaves there could reach the next.
  localStorage.clear();
  TestBed.configureTestingModule({ providers: serviceProviders });
  http = TestBed.inject(HttpTestingController);
});

// Fails a test that leaves a request unanswered, which is how the tests below notice a request too
// many.
afterEach(() => http.verify());

const failed = { status: 500, statusText: 'failed' };

describe('PropertyService', () => {
  const url = '/backoffice/api/property/ora';

  // False and 0 are settings in their own right; an empty text and null leave the default in
  // place.
  it.each([
    [false, false],
    [0, 0],
    ['36.11.02', '36.11.02'],
    ['', true],
    [null, true],
  ])('published as %s, a setting that is true by default is %s', async (value, expected) => {
    const properties = TestBed.inject(PropertyService);
    const first = properties.get('ora', true);
    // Asked while the first call still waits: the key already holds the first caller's default, so
    // this gives true, not its own false, and sends nothing.
    const meanwhile = properties.get('ora', false);
    // Fails on two requests as well as on none, so it also proves that the second caller did not
    // ask again.
    const request = http.expectOne(url);
    expect(request.request.withCredentials).toBe(false);
    request.flush({ value });
    expect([await first, await meanwhile, await properties.get('ora')]).toEqual([
      expected,
      true,
      expected,
    ]);
  });

  it('keeps the default when the back office fails', async () => {
    const value = TestBed.inject(PropertyService).get('ora', true);
    http.expectOne(url).flush(null, failed);
    expect(await value).toBe(true);
  });
});

describe('DocumentService', () => {
  const url = '/backoffice/api/documents/hr/000123456/welcome/exist';

  beforeEach(() => TestBed.inject(SessionRecord).openSession({ loginN9: '000123456' }));

  // An empty idHierarchie settles the answer as false without a request for the booklet.
  it.each([
    [{ idHierarchie: '' }, false],
    [{ idHierarchie: '44' }, true],
  ])("looks for the member's own booklet with %o: %s", async (userInfo, asked) => {
    const exists = TestBed.inject(DocumentService).verifierExistenceLivretAccueil('000123456');
    http.expectOne('/backoffice/api/userInfo').flush(userInfo);
    // The service goes on in microtasks after the answer above. A timer runs behind them, so a
    // second request has been sent by the next line.
    await new Promise((resolve) => setTimeout(resolve));
    // match accepts no request at all, as in the first row, where expectOne would throw.
    http.match(url).forEach((request) => request.flush(true));
    expect(await exists).toMatchObject({ success: true, data: asked });
  });

  // For a login other than the session's, userInfo is not asked for; such a request would stay
  // open and fail the check after the test.
  it('looks for the booklet of another login at once', async () => {
    const exists = TestBed.inject(DocumentService).verifierExistenceLivretAccueil('a@b.fr');
    http.expectOne('/backoffice/api/documents/hr/a@b.fr/welcome/exist').flush(true);
    expect(await exists).toMatchObject({ success: true, data: true });
  });
});

describe('ContractService', () => {
  // Months count from 0, so this is 9 May, sent as 1980-05-09.
  const birthDate = new Date(1980, 4, 9);
  const products = [{ idProduit: 7 }, { idProduit: 8 }];

  // The product is found by strict comparison: the text "8" does not match the number 8. An answer
  // without products is a failure too, not an exception.
  it.each([
    [{ produits: products }, 8, { success: true, contract: products[1] }],
    [{ produits: products }, '8', { success: false }],
    [{}, 8, { success: false }],
  ])('finds in %o the product %s', async (answer, id, expected) => {
    const contract = TestBed.inject(ContractService).getById('12', birthDate, '', [], id);
    const request = http.expectOne('/backoffice/api/membership/12/products/prices');
    expect(request.request.body).toEqual({
      dateNaissanceAssure: '1980-05-09',
      dateNaissanceConjoint: '',
    });
    request.flush(answer);
    expect(await contract).toEqual(expected);
  });

  it('sends the dates of a whole family', async () => {
    const family = ['2010-01-02'];
    const list = TestBed.inject(ContractService).getUserContractList(
      '12',
      birthDate,
      '1981-02-03',
      family,
    );
    const request = http.expectOne('/backoffice/api/membership/12/products/prices');
    expect(request.request.body).toMatchObject({
      dateNaissanceConjoint: '1981-02-03',
      dateNaissanceEnfants: family,
    });
    request.flush(null, failed);
    expect(await list).toMatchObject({ success: false, data: failed });
  });

  // A code that is unknown or missing falls back to monthly.
  it.each([
    ['T', 'quaterly'],
    ['X', 'monthly'],
    [undefined, 'monthly'],
  ])('names the frequency %s', (code, name) => {
    expect(TestBed.inject(ContractService).getFrequence(code)).toBe(
      `membership.stepMutuelle.contract.frequence.${name}`,
    );
  });
});

describe('SocialSecurityService', () => {
  // The last two parts share one segment of the path, 123 and 4 giving 1234, and an empty one adds
  // no slash.
  it.each([
    ['01751', '01/751'],
    ['01751123', '01/751/123'],
    ['017511234', '01/751/1234'],
  ])('asks for the fund %s', async (code, path) => {
    const label = TestBed.inject(SocialSecurityService).getLabel(code);
    http.expectOne(`/backoffice/api/ss-references/${path}`).flush({ regime: '01', libelle: 'A' });
    expect(await label).toMatchObject({ success: true, data: { regime: '01', libelle: 'A' } });
  });

  it('asks for no fund by a text that is no code', async () => {
    const funds = TestBed.inject(SocialSecurityService);
    // The text has six characters, a length that no code has. No request is expected, and toEqual
    // overlooks the undefined data.
    expect(await funds.getLabel('017511')).toEqual({ success: true });
  });

  // A fund needs both status 00 and a caisse; 01 is then put before it, so 751 becomes 01751.
  it.each([
    [
      { context: { status: '00' }, caisse: '751' },
      { success: true, data: '01751' },
    ],
    [{ context: { status: '00' } }, { success: false, data: { context: { status: '00' } } }],
    [{ context: { status: '01' }, caisse: '751' }, { success: false }],
  ])('finds the fund of a town in %o', async (answer, expected) => {
    const fund = TestBed.inject(SocialSecurityService).getCamByLocation('PARIS', '75001');
    http.expectOne('/zeph/c2-recherche-cpam').flush(answer);
    expect(await fund).toMatchObject(expected);
  });
});
