/*
 * Gives screens a single injectable entry point that hands each call to one of the injected
 * services and returns its result as it comes. It keeps no member data of its own, so what a
 * change saves lands in the session record, the store or the back office through those services.
 * The fixed flags pass through the two general flag methods, while signing out goes straight to
 * the session.
 */
import { Injectable, inject } from '@angular/core';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { ChatKey } from './chat-key';
import { CustomerServiceInfo } from './customer-service-info';
import { type MemberEdit, MemberAddressUpdate } from './member-address-update';
import { MemberBankUpdate } from './member-bank-update';
import { MemberContract } from './member-contract';
import { MemberIdentifiers } from './member-identifiers';
import { MemberLoader } from './member-loader';
import type { MemberBankRefund } from './member-user';
import { PersonFlags } from './person-flags';

/**
 * Reader and writer of a flag share one constant, so a changed value would move both to another
 * flag type.
 */
const flashInfo = 'FLASH';
const mfa = 'MFA';
const mfaSms = 'MFASMS';
const offlineCardConsent = 'CTPHL';

/**
 * Everything that screens read and change of the signed-in member, under one name. The work is done
 * by the services beside this one, a file for each subject.
 */
@Injectable({ providedIn: 'root' })
export class EmployeeAreaUserService {
  private readonly authentification = inject(AuthentificationService);
  private readonly loader = inject(MemberLoader);
  private readonly contract = inject(MemberContract);
  private readonly customerService = inject(CustomerServiceInfo);
  private readonly address = inject(MemberAddressUpdate);
  private readonly bank = inject(MemberBankUpdate);
  private readonly identifiers = inject(MemberIdentifiers);
  private readonly flags = inject(PersonFlags);
  private readonly chatKey = inject(ChatKey);

  /**
   * An observable, where the changes below give promises: a caller has to subscribe or take its
   * first value.
   */
  getUser() {
    return this.loader.getUser();
  }

  getRegime() {
    return this.contract.getRegime();
  }

  isRadie() {
    return this.contract.isRadie();
  }

  /**
   * On success a reload of the member starts but is not awaited, so the result can arrive before
   * the fresh data.
   */
  updateTeletransmission(form: FormData) {
    return this.contract.updateTeletransmission(form);
  }

  getContactInfo() {
    return this.customerService.getContactInfo();
  }

  getInfluence(day: string) {
    return this.customerService.getInfluence(day);
  }

  /**
   * Accounts are left out of the comparison: an edit of `bank` alone succeeds without a call, and
   * belongs in `updateIBAN`.
   */
  updateAddress(oldValue: MemberEdit, newValue: MemberEdit) {
    return this.address.updateAddress(oldValue, newValue);
  }

  changeAlertSMS(isOn: boolean) {
    return this.address.changeAlertSMS(isOn);
  }

  /**
   * The comparison runs before upper-casing, so going from "FR76" to "fr76" still posts, as
   * "FR76".
   */
  updateIBAN(oldRefund: MemberBankRefund, newRefund: MemberBankRefund) {
    return this.bank.updateIBAN(oldRefund, newRefund);
  }

  sendUpdateBankLevy(currentIban: string, newIban: string) {
    return this.bank.sendUpdateBankLevy(currentIban, newIban);
  }

  /**
   * Success also clears the session, so nothing that needs it can follow; `setNewPassword` leaves
   * it open.
   */
  newLogin(newLogin: string) {
    return this.identifiers.newLogin(newLogin);
  }

  updateLogin(newLogin: string, password: string, captcha: string) {
    return this.identifiers.updateLogin(newLogin, password, captcha);
  }

  setNewPassword(newPassword: string) {
    return this.identifiers.setNewPassword(newPassword);
  }

  /**
   * Equal passwords succeed at once, with the old one unproven; otherwise a failed proof is
   * returned and nothing changes.
   */
  updatePassword(login: string, oldPassword: string, newPassword: string, captcha: string) {
    return this.identifiers.updatePassword(login, oldPassword, newPassword, captcha);
  }

  provePassword(login: string, password: string, captcha: string) {
    return this.identifiers.provePassword(login, password, captcha);
  }

  verifyPoleEmploi(login: string, password: string, zipcode: string, hasConsent: boolean) {
    return this.identifiers.verifyPoleEmploi(login, password, zipcode, hasConsent);
  }

  /**
   * The named getters below all leave `strict` at false.
   */
  getBooleanFlag(type: string, strict = false) {
    return this.flags.getBooleanFlag(type, strict);
  }

  setBooleanFlag(type: string, value: boolean) {
    return this.flags.setBooleanFlag(type, value);
  }

  getFlashInfo() {
    return this.getBooleanFlag(flashInfo);
  }

  setFlashInfo(value: boolean) {
    return this.setBooleanFlag(flashInfo, value);
  }

  getMfa() {
    return this.getBooleanFlag(mfa);
  }

  getMfaSms() {
    return this.getBooleanFlag(mfaSms);
  }

  setMfaSms(value: boolean) {
    return this.setBooleanFlag(mfaSms, value);
  }

  getConsentementCarteTiersPayantHorsLigne() {
    return this.getBooleanFlag(offlineCardConsent);
  }

  setConsentementCarteTiersPayantHorsLigne(value: boolean) {
    return this.setBooleanFlag(offlineCardConsent, value);
  }

  getCleDeReconciliation() {
    return this.chatKey.getCleDeReconciliation();
  }

  disconnect(): void {
    this.authentification.clearSession();
  }
}
