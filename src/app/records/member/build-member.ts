import { AppConstants } from '@app/core/reference/app-constants';
import { convertDate, convertInDateObject } from '@app/core/reference/dates';
import { formatSecuNumber } from '@app/core/reference/social-security-number';
import { readAddress } from './member-address';
import type { MemberBeneficiary, MemberCivility, MemberUser, UserStoreEntry } from './member-user';
import type {
  BeneficiaryDetail,
  ZephAdherentRecord,
  ZephBeneficiary,
} from './zeph-adherent-record';

const partner = AppConstants.BENEFICIARY_TYPE_PARTNER;
const child = AppConstants.BENEFICIARY_TYPE_CHILDREN;

/** The member and the others of the contract, as the screens read them from the store. */
export function buildMember(
  record: ZephAdherentRecord,
  details: BeneficiaryDetail[],
  isBenefitsUser: boolean,
): UserStoreEntry {
  const [self, ...others] = record.beneficiaires;
  const user = buildUser(record, self, details, isBenefitsUser);
  const beneficiaryList = others.map((person) =>
    buildBeneficiary(person, record.numeroInsee, user.inseeNumber, details),
  );
  return { success: true, user, beneficiaryList };
}

function buildUser(
  record: ZephAdherentRecord,
  self: ZephBeneficiary,
  details: BeneficiaryDetail[],
  isBenefitsUser: boolean,
): MemberUser {
  const inseeNumber = (record.numeroInsee || '').split(' ')[0];
  const isInsured =
    !!inseeNumber &&
    details.some(({ qualite, numeroInsee }) => qualite === '1' && numeroInsee === inseeNumber);
  const situation = self.situationFamilialle;
  const role = isInsured ? 'insured' : situation === partner ? 'partner' : 'children';
  const number = (record.numeroInsee || '').replace(' ', '');
  const detail = detailOf(self, details);
  return {
    loginN9: record.loginN9,
    login: (record.loginN70 || '').toLowerCase(),
    partnerId: record.partenaire,
    dateDebutContrat: convertInDateObject(record.dateDebut, 'DD/MM/YYYY'),
    inseeNumber,
    isInsured,
    type: situation,
    label: `employeeArea.user.label.${role}`,
    civility: { type: '', ...civilityOf(self), situation },
    address: readAddress(record, '', AppConstants.COUNTRY_SLUG_FR),
    secondAddress: readAddress(record, 'Secondaire', AppConstants.COUNTRY_CODE_FR),
    contact: {
      email: record.mail,
      mobile: internationalNumber(record.numeroTelephonePortable),
      phone: internationalNumber(record.numeroTelephonePrive),
      alertSms: record.envoiSMS === 'O',
      alertDecompteMail: record.topEnvoiDecompteMail === 'O',
    },
    socialSecurity: { number, numberFormatted: formatSecuNumber(number) },
    bank: {
      levy: {
        bankNumber: record.ibanCotisation,
        accountFullname: record.titulaireCompteBanqueCotisation,
      },
      refund: {
        bankNumber: record.iban || '',
        accountFullname: record.titulaireCompte,
        country: record.vipCodePaysBanque,
        institution: record.domiciliationBanque,
        bic: record.vipBic,
        currency: record.vipCodeMonnaie,
      },
    },
    ...(details.length > 0 && { isAlmerys: !isBenefitsUser && detail?.typeCarte === '' }),
    ...(detail && {
      teletransmission: detail.teletransmission,
      isIsante: detail.isIsante === 'O',
    }),
  };
}

function buildBeneficiary(
  person: ZephBeneficiary,
  memberNumber: string,
  memberInseeNumber: string,
  details: BeneficiaryDetail[],
): MemberBeneficiary {
  const type = person.situationFamilialle;
  const detail = detailOf(person, details);
  return {
    type,
    civility: civilityOf(person),
    isAttached: type === child || !person.numeroInsee || person.numeroInsee === memberNumber,
    ...(detail && {
      teletransmission: detail.teletransmission,
      inseeNumber: detail.numeroInsee || memberInseeNumber,
      labelType: `employeeArea.beneficiary.type.${type === child ? 'children' : 'partner'}`,
      isIsante: detail.isIsante === 'O',
    }),
  };
}

/** The back office names its rows by person alone; of several rows for one, the last holds. */
function detailOf(
  { prenom, nom }: ZephBeneficiary,
  details: BeneficiaryDetail[],
): BeneficiaryDetail | undefined {
  return details.findLast((detail) => detail.prenom === prenom && detail.nom === nom);
}

function civilityOf({ prenom, nom, dateNaissance }: ZephBeneficiary): MemberCivility {
  const birthdate = convertInDateObject(dateNaissance, 'DD/MM/YYYY');
  return {
    firstname: prenom,
    lastname: nom,
    birthdate,
    birthdateFormatted: convertDate(birthdate, 'DD-MM-YYYY', '/'),
  };
}

function internationalNumber(number: string): string {
  if (!number || number.includes('UNDEFINED')) return '';
  return number.startsWith('+') ? number : `+${number}`;
}
