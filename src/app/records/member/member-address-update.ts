import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { AddressService } from '@app/core/address/address-service';
import type { Country } from '@app/core/address/country';
import { BackOffice, JSON_UTF8 } from '@app/core/http/back-office';
import type { ServiceResult } from '@app/core/http/service-result';
import { type ZephAnswer, isZephRefusal } from '@app/core/http/zeph-context';
import { AppConstants } from '@app/core/reference/app-constants';
import { SessionRecord } from '@app/core/session/session-record';
import { updateContact, updateUser } from '../store/user-slice';
import { writeAddress } from './member-address';
import { MemberLoader } from './member-loader';
import type { MemberSession } from './member-session';
import type { MemberContact, PostalAddress } from './member-user';

/** The member as the identity form edits it, with further groups beside these. */
export interface MemberEdit {
  address: PostalAddress;
  secondAddress?: PostalAddress;
  contact: MemberContact;
  bank?: unknown;
}

/** Changes of address, contact and SMS alerts: one call of the gateway takes them all together. */
@Injectable({ providedIn: 'root' })
export class MemberAddressUpdate {
  private readonly backOffice = inject(BackOffice);
  private readonly addressService = inject(AddressService);
  private readonly session = inject(SessionRecord);
  private readonly store = inject(Store);
  private readonly loader = inject(MemberLoader);

  /** `data` is what is saved now; a member whom nobody changed succeeds without. */
  async updateAddress(oldValue: MemberEdit, newValue: MemberEdit): Promise<ServiceResult> {
    const before = withoutBank(oldValue);
    const after = withoutBank(newValue);
    if (after.secondAddress?.country === '') {
      after.secondAddress = { ...after.secondAddress, country: AppConstants.COUNTRY_CODE_FR };
    }
    if (JSON.stringify(before) === JSON.stringify(after)) return { success: true };

    const session = this.session.readSession<MemberSession>();
    // The call takes them all: what this tab leaves as it was may have been changed in another.
    const isLeft = (part: 'address' | 'contact') =>
      JSON.stringify(before[part]) === JSON.stringify(after[part]);
    if (isLeft('address')) after.address = session.address ?? after.address;
    if (isLeft('contact')) after.contact = session.contact ?? after.contact;

    const { alertSms = false, alertDecompteMail = false } = session;
    const contact = { alertSms, alertDecompteMail, ...after.contact };
    const result = await this.backOffice.post<ZephAnswer | null>('/zeph/update-adress', {
      ...writeAddress(after.address),
      ...(after.secondAddress && writeAddress(after.secondAddress, '2nd')),
      ...contactFields(after.contact),
      ...alertFields(alertSms, alertDecompteMail),
      blocageMAJ: 'N',
    });
    if (!result.success) return result;
    if (isZephRefusal(result.data)) return { success: false, data: result.data };
    // The next change is built from the session record, and must not undo this one.
    this.session.patchSession<MemberSession>({ address: after.address, contact });
    this.store.dispatch(updateUser({ data: { ...after, contact } }));
    return { success: true, data: after };
  }

  /** The gateway wants the whole record again: as it is by now, for another device may have changed it. */
  async changeAlertSMS(alertSms: boolean): Promise<ServiceResult> {
    const countries = await this.addressService.getCountries();
    if (!countries.success) return countries;
    const member = await firstValueFrom(this.loader.getUser());
    if (!member.success) return member;
    const { address, contact, civility } = member.user;
    const result = await this.backOffice.post<ZephAnswer | null>(
      '/zeph/update-adress',
      {
        ...writeAddress(address, '', countryOf(address.country, countries.data)),
        ...contactFields(contact),
        ...alertFields(alertSms, contact.alertDecompteMail),
        blocageMAJ: civility.situation ? 'B' : 'N',
      },
      { contentType: JSON_UTF8 },
    );
    if (!result.success) return result;
    if (isZephRefusal(result.data)) return { success: false, data: result.data };
    this.session.patchSession<MemberSession>({ alertSms, contact: { ...contact, alertSms } });
    this.store.dispatch(updateContact({ data: { alertSms } }));
    return result;
  }
}

/** The accounts have updates of their own. */
function withoutBank(value: MemberEdit): MemberEdit {
  const rest = { ...value };
  delete rest.bank;
  return rest;
}

function contactFields({ email, mobile, phone }: MemberContact) {
  return { adressInternet: email, numTelPortable: mobile || '', numTelPrivee: phone || '' };
}

function alertFields(alertSms: boolean, alertDecompteMail = false) {
  return {
    envoiSmsBeneficiaire: alertSms ? 'O' : 'N',
    decomptesMail: alertDecompteMail ? 'O' : 'N',
  };
}

/** The kept country is a code, a name or the back office's own label, which differ at times. */
export function countryOf(kept: string, countries: Country[]): { name: string; code: string } {
  const label = kept === AppConstants.COUNTRY_CODE_FR ? AppConstants.COUNTRY_SLUG_FR : kept;
  const named = countries.findLast(
    ({ code, name }) => code === label || name.toUpperCase() === label,
  );
  if (named) return { name: named.name, code: named.code };
  const labelled = countries.find(({ slug }) => slug === label);
  return { name: labelled?.slug ?? '', code: labelled?.code ?? '' };
}
