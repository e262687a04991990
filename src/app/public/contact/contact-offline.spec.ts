/*
 * Renders the visitors' contact page with a made-up platform and account type, then looks at its
 * links and at the document. The helper builds the page anew for each case, and the expected
 * contact details come from the real settings. The last test leaves the component and checks what
 * the widget's start leaves behind in the document and the window.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { SETTINGS } from '@app/core/configuration/settings';
import { PlatformService } from '@app/core/platform/platform-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { settings } from '../../../environments/settings';
import { ContactOffline } from './contact-offline';

/**
 * Replaces the configured address, so that the widget has a script to start with and the last test
 * can recognise it.
 */
const clickToCall = 'https://widget.example/sdk.js';

/**
 * Each case names only what differs from a visitor of the first brand without an account.
 */
function open({ isSandrel = false, isBenefitsUrl = false, accountType = '' }) {
  const platform = {
    isSandrel: () => isSandrel,
    isBenefitsUrl: () => isBenefitsUrl,
    isAppMobile: () => false,
  };
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PlatformService, useValue: platform },
      { provide: LocalStorageService, useValue: { getData: () => accountType } },
      {
        provide: SETTINGS,
        useValue: { ...settings, scripts: { ...settings.scripts, clickToCall } },
      },
    ],
  });
  const page = TestBed.createComponent(ContactOffline);
  // Renders at once and lets the callback registered with afterNextRender run, which starts the
  // widget.
  page.autoDetectChanges();
  const element: HTMLElement = page.nativeElement;
  // Relies on the order in the template: the online contact is the first link and the phone the
  // second.
  const [online, phone] = element.querySelectorAll('a');
  return { text: element.textContent, online: online.getAttribute('href'), phone };
}

describe('the contact page of visitors', () => {
  const { company, benefitsEntity } = settings;

  // The last row sets both flags: the second brand wins over the benefits address, and its phone
  // tile does not carry the class that the widget looks for.
  it.each([
    [{}, company.customerService.email, true],
    [{ isBenefitsUrl: true }, benefitsEntity.email, true],
    [{ isSandrel: true, isBenefitsUrl: true }, company.customerService.email, false],
  ])('for %j it names %s', (place, email, hasWidget) => {
    const { text, phone } = open(place);
    expect(text).toContain(email);
    expect(phone.getAttribute('href')).toBe(`tel:${company.customerService.phone}`);
    expect(phone.classList.contains('contact_phone')).toBe(hasWidget);
  });

  // The second column is only a part of the link. For a membership the prefix is enough, since the
  // address behind it depends on the settings.
  it.each([
    ['', '#/login'],
    ['employee', '/poser-une-question'],
    ['drh', '/mon-espace-drh/contact'],
    ['membership', 'mailto:'],
  ])('signs nobody out ("%s")', (accountType, address) => {
    expect(open({ accountType }).online).toContain(address);
  });

  it('starts the click-to-call widget once, however often it opens', () => {
    open({});
    // Destroys the first page and allows a second configuration. The script element sits in the
    // document, outside the component, so it is not removed here.
    TestBed.resetTestingModule();
    open({});
    const scripts = document.querySelectorAll<HTMLScriptElement>('#dialonce-sdk');
    // Exactly one address proves that the second start removed the first script before adding its
    // own.
    expect([...scripts].map(({ src }) => src)).toEqual([clickToCall]);
    expect(window).toHaveProperty('_dialonce.querySelector', '.contact_phone');
  });
});
