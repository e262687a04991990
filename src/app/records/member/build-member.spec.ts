import { buildMember } from './build-member';
import { writeAddress } from './member-address';
import type { BeneficiaryDetail, ZephAdherentRecord } from './zeph-adherent-record';

const person = (prenom: string, situationFamilialle: string, numeroInsee = '') => ({
  prenom,
  nom: 'MARTIN',
  situationFamilialle,
  numeroInsee,
  dateNaissance: '05/03/1985',
});

const record = {
  loginN70: 'Claire@Exemple.fr',
  numeroInsee: '2850375123456 42',
  beneficiaires: [
    person('CLAIRE', 'M', '2850375123456 42'),
    person('HUGO', 'C', '1840675123456 11'),
    person('JADE', 'E'),
  ],
  voie: '12 RUE DES LILAS',
  numeroTelephonePortable: '33612345678',
  numeroTelephonePrive: 'UNDEFINED',
  envoiSMS: 'O',
  topEnvoiDecompteMail: 'N',
} as ZephAdherentRecord;

const detail = (prenom: string, more: Partial<BeneficiaryDetail> = {}): BeneficiaryDetail => ({
  prenom,
  nom: 'MARTIN',
  qualite: '2',
  numeroInsee: '',
  teletransmission: '1',
  typeCarte: 'TP',
  isIsante: 'N',
  ...more,
});

const build = (
  changes: Partial<ZephAdherentRecord> = {},
  details: BeneficiaryDetail[] = [],
  isBenefitsUser = false,
) => buildMember({ ...record, ...changes }, details, isBenefitsUser);

describe('the member', () => {
  it('comes from the gateway alone when the details are missing', () => {
    const { user, beneficiaryList } = build();
    expect(user).toMatchObject({
      login: 'claire@exemple.fr',
      inseeNumber: '2850375123456',
      isInsured: false,
      label: 'employeeArea.user.label.children',
      civility: { firstname: 'CLAIRE', birthdateFormatted: '05/03/1985', situation: 'M' },
      contact: { mobile: '+33612345678', phone: '', alertSms: true, alertDecompteMail: false },
      socialSecurity: { number: '285037512345642', numberFormatted: '2 85 03 75 123 456 42 ' },
      bank: { refund: { bankNumber: '' } },
    });
    expect(user).not.toHaveProperty('isAlmerys');
    expect(beneficiaryList.map(({ isAttached }) => isAttached)).toEqual([false, true]);
  });

  it('takes from the details what is said of the same person', () => {
    const { user, beneficiaryList } = build({}, [
      detail('HUGO', { typeCarte: '', numeroInsee: '1840675123456', isIsante: 'O' }),
      detail('CLAIRE', { qualite: '1', numeroInsee: '2850375123456', teletransmission: '4' }),
      detail('JADE'),
    ]);
    expect(user).toMatchObject({
      isInsured: true,
      label: 'employeeArea.user.label.insured',
      isAlmerys: false,
      teletransmission: '4',
    });
    expect(beneficiaryList).toMatchObject([
      {
        inseeNumber: '1840675123456',
        labelType: 'employeeArea.beneficiary.type.partner',
        isIsante: true,
      },
      { inseeNumber: '2850375123456', labelType: 'employeeArea.beneficiary.type.children' },
    ]);
  });

  it.each([
    ['', false, true],
    ['', true, false],
    ['TP', false, false],
  ])('with the card "%s", benefits %s, goes without card: %s', (typeCarte, benefits, expected) => {
    const { user } = build({}, [detail('CLAIRE', { typeCarte })], benefits);
    expect(user.isAlmerys).toBe(expected);
  });

  it.each([
    ['12 RUE DES LILAS', '12', 'RUE DES LILAS'],
    ['PLACE DU MARCHE', 'PLACE', 'DU MARCHE'],
    ['BOURG', 'BOURG', 'BOURG'],
    [' BOURG', '', ' BOURG'],
    ['', '', ''],
  ])('with the street line "%s" has the same one when it goes back', (voie, number, street) => {
    const { address } = build({ voie }).user;
    expect(address).toMatchObject({ number, street });
    expect(writeAddress(address)['voie']).toBe(voie);
  });

  it('lives in France and in its post-office town unless told otherwise', () => {
    const { address, secondAddress } = build({
      bureauDistributeur: 'NANTES',
      paysSecondaire: 'Belgique',
      localiteSecondaire: 'REZE',
      bureauDistributeurSecondaire: 'NANTES CEDEX',
    }).user;
    expect(address).toMatchObject({ country: 'FRANCE', city: 'NANTES' });
    expect(secondAddress).toMatchObject({ country: 'BELGIQUE', city: 'REZE' });
    expect(build().user.secondAddress.country).toBe('FR');
  });
});
