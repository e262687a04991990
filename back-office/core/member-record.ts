/*
 * Translates a family into the two shapes that the routes send: one flat record for the gateway
 * and one short row per insured person. Both read the family afresh on each call and store
 * nothing, so a change made by the update routes shows in the next answer. They treat numbers
 * differently: the record adds the key and leaves the number empty for situation "E", while the
 * row gives the bare number for everybody.
 */
import type { Account } from '../accounts.ts';
import type { Family, Person, PostalAddress } from '../people.ts';
import { frenchDate } from '../tools/calendar.ts';
import { inseeKey } from '../tools/identifiers.ts';

const yesNo = (value: boolean) => (value ? 'O' : 'N');
const withKey = (number: string) => `${number} ${inseeKey(number)}`;

/**
 * Renames each field, so `voie` becomes `voieSecondaire`. Without the suffix the second address
 * would overwrite the first when both are spread into the same flat record.
 */
const secondary = (address: PostalAddress) =>
  Object.fromEntries(Object.entries(address).map(([name, text]) => [`${name}Secondaire`, text]));

/** The family as the gateway's member record tells it. */
export function memberRecord(family: Family, account: Account) {
  // The order of `people` counts: the first one is the member whose number stands at the top of
  // the record.
  const [member] = family.people;
  const { refundAccount, levyAccount } = family;
  return {
    context: { status: '00', errorLabel: '' },
    idAdherent: family.idAdherent,
    loginN9: family.loginN9,
    loginN70: account.login,
    partenaire: family.partnerNetwork,
    dateDebut: frenchDate(family.contractStart),
    numeroInsee: withKey(member.inseeNumber),
    beneficiaires: family.people.map((person) => ({
      situationFamilialle: person.situation,
      prenom: person.firstname,
      nom: person.lastname,
      dateNaissance: frenchDate(person.birthdate),
      numeroInsee: person.situation === 'E' ? '' : withKey(person.inseeNumber),
    })),
    ...family.address,
    ...secondary(family.secondAddress),
    mail: family.email,
    numeroTelephonePortable: family.mobile,
    numeroTelephonePrive: family.phone,
    envoiSMS: yesNo(family.alertSms),
    topEnvoiDecompteMail: yesNo(family.statementsByMail),
    ibanCotisation: levyAccount.iban,
    titulaireCompteBanqueCotisation: levyAccount.holder,
    iban: refundAccount.iban,
    titulaireCompte: refundAccount.holder,
    vipCodePaysBanque: refundAccount.country,
    domiciliationBanque: refundAccount.bank,
    vipBic: refundAccount.bic,
    vipCodeMonnaie: refundAccount.currency,
  };
}

/** One row of the back office's own list of insured persons. */
export const beneficiaryDetail = (person: Person) => ({
  qualite: { C: '2', E: '3' }[person.situation] ?? '1',
  numeroInsee: person.inseeNumber,
  prenom: person.firstname,
  nom: person.lastname,
  teletransmission: person.teletransmission,
  typeCarte: person.withoutCard ? '' : 'TP',
  isIsante: yesNo(!!person.isIsante),
});
