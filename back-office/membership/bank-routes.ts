/*
 * Saves the bank step of an enrolment. It checks the account numbers in the request, then copies
 * each account onto the beneficiary of the same type and the levy account onto the insured.
 */
import type { FastifyInstance } from 'fastify';
import type { saveBank } from '../../src/app/records/enrolment/save-bank.ts';
import { findAccount } from '../samples.ts';
import { isIban } from '../tools/identifiers.ts';
import { Refusal } from '../tools/refusal.ts';
import { type ForLogin, enrolmentOf } from './enrolment-access.ts';

export function bankRoutes(app: FastifyInstance): void {
  app.post<ForLogin & { Body: ReturnType<typeof saveBank> }>(
    '/backoffice/api/membership/:login/bankAccount',
    (request) => {
      const record = enrolmentOf(request);
      const { misc, infosBancaires, infosBancairesCotisation } = request.body;
      const { ibanPrelevement, titulairePrelevement } = infosBancairesCotisation;
      // Some countries have no IBANs.
      const ibans = infosBancaires.filter(({ codePays }) => codePays !== 'AUTRE');
      // Empty numbers are dropped, so leaving an account out is allowed.
      const numbers = [...ibans.map(({ iban }) => iban), ibanPrelevement].filter(Boolean);
      // Checked before the first write, so a refusal leaves the record untouched.
      if (!numbers.every(isIban)) throw new Refusal(400, { message: 'Not an IBAN' });

      const isBenefits = findAccount(request.params.login)?.benefits;
      record.misc = misc;
      for (const entry of record.beneficiaires) {
        const account = infosBancaires.find(({ type }) => type === entry.type);
        // A beneficiary without an account in the request keeps the bank details already saved.
        if (!account) continue;
        const { iban, titulaire, codeBic, domiciliationBancaire, monnaie } = account;
        // An empty IBAN clears the saved account.
        entry.banque = iban ? { iban, titulaire, codeBic: codeBic ?? '' } : {};
        if (isBenefits) {
          const details = { iban, codeBic: codeBic ?? '', domiciliationBancaire, monnaie };
          // Spread over the old values, so other `vip` fields stay.
          entry.vip = { ...entry.vip, ...details };
        }
        if (entry.type === 'A') {
          const codBicCot = infosBancairesCotisation.codBicCot ?? '';
          entry.cotisation = { ibanPrelevement, titulairePrelevement, codBicCot };
        }
      }
      return {};
    },
  );
}
