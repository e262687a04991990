/*
 * Checks which offers a member sees, depending on language, partner network, edition and brand.
 * Each case names only what differs from a French member without a network.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { SessionRecord } from '@app/core/session/session-record';
import { serviceProviders } from '../../../../testing/service-providers';
import { OffersService } from './offers-service';

/**
 * In the order of the catalogue, which the comparison checks too.
 */
const all = ['assurance-animaux', 'medelune', 'audika'];

it.each([
  ['no network, French', {}, all],
  ['no network, English', { language: 'en' }, ['medelune']],
  ['no network, expatriate edition', { isBenefits: true }, ['medelune']],
  ['a partner network', { partnerId: '1' }, ['medelune']],
  ['the second brand', { isSandrel: true }, []],
])('offers with %s', (_, member, expected) => {
  // `member` is spread last, so that its values win over the defaults.
  const { language, partnerId, isSandrel, isBenefits } = {
    language: 'fr',
    partnerId: '',
    isSandrel: false,
    isBenefits: false,
    ...member,
  };
  // Has to come before the first `inject`, after which the providers are fixed.
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      {
        provide: PlatformService,
        useValue: { isSandrel: () => isSandrel, isBenefits: () => isBenefits },
      },
      { provide: SessionRecord, useValue: { readSession: () => ({ partnerId }) } },
    ],
  });
  // The language must be set before `getAll`, which reads it at the call.
  TestBed.inject(TranslateService).use(language);
  const offers = TestBed.inject(OffersService).getAll();
  expect(offers.map(({ id }) => id)).toEqual(expected);
});
