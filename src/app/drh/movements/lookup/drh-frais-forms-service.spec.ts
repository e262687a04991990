/*
 * Drives the employee lookup against a simulated gateway reply and checks the request that goes
 * out, the outcome that each status leads to, and the employee read from a successful record. The
 * company comes from local storage, which is filled before each test.
 */
import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { DrhFraisFormsService } from './drh-frais-forms-service';
import { addressLines } from './found-employee';

describe('the lookup of an employee', () => {
  beforeEach(() => {
    localStorage.clear();
    TestBed.configureTestingModule({ providers: serviceProviders });
    TestBed.inject(LocalStorageService).saveData('DrhCurrentHierarchy', { id: '0412' });
  });

  // The search is not awaited at once: its promise settles only after the reply has been given.
  const search = async (reply: object | null) => {
    const criteria = {
      socialSecurityNumber: '',
      lastname: 'Roy',
      firstname: '',
      birthdate: '1985-03-07',
    };
    const result = TestBed.inject(DrhFraisFormsService).search(criteria);
    const { body } = await answer('/zeph/drh-recherche-informations-radiation', reply);
    // The empty number and first name must be absent from the body, not sent as empty texts.
    expect(body).toEqual({
      idHierarchie: '0412',
      nomUtilisateur: 'Roy',
      dateNaissance: '1985-03-07',
    });
    return result;
  };
  const refused = (status: string, errorLabel = '') => ({ context: { status, errorLabel } });

  // Status 01 means nobody even though it brings a label, because it is not among the refusals.
  // Status 51 succeeds with its label and fails without one. Status 05 shows the service's own
  // sentence in place of 'ERR'.
  it.each([
    ['nobody', refused('01', 'Inconnu'), { success: true, data: { found: undefined } }],
    [
      'a reason',
      refused('51', 'Déjà radié'),
      { success: true, data: { errorLabel: 'Déjà radié' } },
    ],
    [
      'a closed site',
      refused('05', 'ERR'),
      { success: true, data: { errorLabel: expect.stringContaining('indisponible') } },
    ],
    ['a refusal without a reason', refused('51'), { success: false }],
    ['no outcome', {}, { success: false }],
    ['nothing', null, { success: false }],
  ])('finds %s', async (_, reply, expected) => {
    expect(await search(reply)).toMatchObject(expected);
  });

  // Only a number that opens the address gets a comma: the 11 in 'RUE DU 11 NOVEMBRE' stays as it
  // is.
  it.each([
    ['12 RUE DES LILAS', '12, RUE DES LILAS'],
    ['1 RUE DU 11 NOVEMBRE', '1, RUE DU 11 NOVEMBRE'],
    ['LE BOURG', 'LE BOURG'],
  ])('reads the address "%s"', async (voie, line) => {
    // With an empty `nomMarital`, the last name has to come from `nomPatronyme`.
    const names = { nomMarital: '', nomPatronyme: 'ROY', dateNaissance: '1985-03-07' };
    const town = { codePostal: '59000', bureauDistributeur: 'LILLE', pays: 'FRANCE' };
    const result = await search({ context: { status: '00' }, ...names, ...town, voie });
    // `expect.fail` throws, so what follows can rely on a found employee.
    const { user, companyId } =
      (result.success && result.data.found) || expect.fail('Nobody found');
    expect(user).toMatchObject({ lastname: 'ROY', birthdateFormatted: '07/03/1985' });
    expect(user.dispense).toBe(false);
    expect(companyId).toBe('0412');
    expect(addressLines(user)).toEqual([line, '59000 LILLE, FRANCE']);
  });
});
