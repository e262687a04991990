/*
 * Takes the changes that members make to their address, bank account, teletransmission, job-centre
 * credentials and yes-or-no flags. Handlers change the family, person or account object in place,
 * and the read routes give the new values back from those same objects. Input is checked before
 * anything is assigned, so a refused change leaves the old data whole. Refusals come in two forms:
 * the `/zeph` routes return a gateway refusal, the bank routes throw a Refusal with status 400.
 */
import type { FastifyInstance } from 'fastify';
import type { Account } from '../accounts.ts';
import { receivedRequests } from '../employeeArea/message/received-requests.ts';
import { accountOf, familyOf } from '../login/sessions.ts';
import type { PostalAddress } from '../people.ts';
import { gatewayOk, gatewayRefusal } from '../tools/gateway.ts';
import { isIban } from '../tools/identifiers.ts';
import { kept } from '../tools/kept.ts';
import { readMultipart } from '../tools/multipart.ts';
import { Refusal } from '../tools/refusal.ts';
import { countryLabel } from './country-label.ts';

/**
 * Form fields by their sent names. A field that was not sent is `undefined` at run time, whatever
 * this type says.
 */
type Texts = Record<string, string>;

/** The second address has the same fields with "2nd" behind them, but for its postcode. */
const sentAddress = (body: Texts, suffix: '' | '2nd'): PostalAddress => ({
  voie: body[`voie${suffix}`],
  complementAdresse: body[`complementIdenticationAdresse${suffix}`],
  mentionSupAdresse: body[`mentionSuplAdresse${suffix}`],
  codePostal: suffix ? body['codePostal2nd'] : body['codePostale'],
  localite: body[`localite${suffix}`],
  bureauDistributeur: body[`bureauDistributeur${suffix}`],
  pays: countryLabel(body[`codePays${suffix}`]),
});

/** Answers to yes-or-no questions that decide nothing here, by person and type. */
const flags = kept(() => new Map<string, string>());

/** "MFA" and "MFASMS" tell whether a one-time code is asked for at sign-in, and how it goes out. */
const flagValue = (account: Account, type: string) =>
  ({
    MFA: account.code ? 'O' : 'N',
    MFASMS: account.code === 'SMS' ? 'O' : 'N',
  })[type] ??
  flags.now.get(`${account.loginN9} ${type}`) ??
  ' ';

/** What members change about themselves; the next load gives it back. */
export function memberUpdateRoutes(app: FastifyInstance): void {
  app.post<{ Body: Texts }>('/zeph/update-adress', (request) => {
    const family = familyOf(request);
    const { body } = request;
    // A street of spaces counts as missing because of the trim. The first postcode is called
    // `codePostale`, with a final "e", unlike `codePostal2nd`.
    if (!body['voie']?.trim() || !body['codePostale'] || !body['localite']) {
      return gatewayRefusal('L’adresse est incomplète');
    }
    // The numbers are kept without their plus sign, so "+33612345678" becomes "33612345678". For
    // the two flags, anything other than "O" means no.
    Object.assign(family, {
      address: sentAddress(body, ''),
      email: body['adressInternet'],
      mobile: body['numTelPortable'].replace('+', ''),
      phone: body['numTelPrivee'].replace('+', ''),
      alertSms: body['envoiSmsBeneficiaire'] === 'O',
      statementsByMail: body['decomptesMail'] === 'O',
    });
    // The presence of the field decides, not its content: an empty `voie2nd` replaces the second
    // address, while a form without the field leaves it alone.
    if ('voie2nd' in body) family.secondAddress = sentAddress(body, '2nd');
    return gatewayOk;
  });

  app.post<{ Body: Texts }>('/backoffice/api/mesEchanges/rib/remboursement', (request) => {
    const { refundAccount } = familyOf(request);
    const { body } = request;
    // Spaces go first, so that an IBAN typed in groups of four is checked and stored in one piece.
    const iban = body['iban'].replace(/\s/g, '');
    if (!isIban(iban)) throw new Refusal(400, { message: 'Cet IBAN n’existe pas' });
    Object.assign(refundAccount, {
      iban,
      holder: body['accountOwner'],
      bank: body['bankDomiciliation'],
      country: body['codePaysBanque'],
      bic: body['codeBic'],
      currency: body['codeMonnaie'],
    });
    return {};
  });

  // The levy account stays until the signed mandate has come by post.
  app.put<{ Body: Texts }>('/backoffice/api/mesEchanges/rib/cotisation', (request) => {
    familyOf(request);
    if (!isIban(request.body['nouvelIban'])) {
      throw new Refusal(400, { message: 'Cet IBAN n’existe pas' });
    }
    return {};
  });

  app.post('/backoffice/api/mesEchanges/activer/teletransmission', async (request) => {
    const { people } = familyOf(request);
    const parts = await readMultipart(request);
    // Recorded before the person is looked up, so the request is kept even if the first name
    // matches nobody in the family.
    receivedRequests.now.push({ path: 'activer/teletransmission', parts });
    const change = parts.find(({ json }) => json)?.json as {
      data: { prenom: string };
      activerTeletransmission: boolean;
    };
    const person = people.find(({ firstname }) => firstname === change.data.prenom);
    if (person) person.teletransmission = change.activerTeletransmission ? '14' : '13';
    return {};
  });

  app.post<{ Body: Texts }>('/zeph/update-identifiants-pole-emploi', (request) => {
    const family = familyOf(request);
    const { loginPoleEmploi: login, passwordPoleEmploi: password } = request.body;
    if (!login || !password || !/^\d{5}$/.test(request.body['codePostalePoleEmploi'])) {
      return gatewayRefusal('Vos identifiants n’ont pas été reconnus');
    }
    // The login "REFUS" withdraws the credentials and still gets an OK; the other two fields must
    // be valid all the same. Afterwards user-rights answers "N" for `consentement`.
    family.jobCentre = login === 'REFUS' ? undefined : { login, password };
    return gatewayOk;
  });

  app.post<{
    Body: { idPerson: string; typeAppel: 1 | 2; typeBooleen: string; valeurBooleen: string };
  }>('/zeph/person-boolean-flags', (request) => {
    const account = accountOf(request);
    const { idPerson, typeAppel, typeBooleen, valeurBooleen } = request.body;
    if (idPerson !== account.loginN9) return gatewayRefusal('Personne inconnue', '01');
    // Type 2 writes one flag; any other value reads the whole list.
    if (typeAppel === 2) {
      // This switches the channel of an existing code and never adds or removes one. An account
      // with "MAIL" that sends "O" gets "SMS", and the next read gives "O" for both MFA and
      // MFASMS.
      if (typeBooleen === 'MFASMS' && account.code) {
        account.code = valeurBooleen === 'O' ? 'SMS' : 'MAIL';
      } else flags.now.set(`${idPerson} ${typeBooleen}`, valeurBooleen);
      return gatewayOk;
    }
    return {
      ...gatewayOk,
      lignes: ['FLASH', 'MFA', 'MFASMS', 'CTPHL'].map((type) => ({
        typeBooleen: type,
        valeurBooleen: flagValue(account, type),
      })),
    };
  });
}
