/*
 * Runs the question page against a fake assistant and checks whom each question reaches. `open`
 * builds the page anew for a test, with the scripts that the loader should hand over, or none.
 * Each `Conversation` puts itself in `started`, and what it is asked goes into `asked` with its
 * place there, so a test can tell the page's own conversation from another one. Both lists are
 * shared by the tests, and `open` resets them before the component exists.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { TranslateService } from '@ngx-translate/core';
import { defer } from 'rxjs';
import { PlatformService } from '@app/core/platform/platform-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { UserService } from '@app/core/session/user-service';
import { VirtualAssistant } from '@app/frame/help-button/virtual-assistant';
import { serviceProviders } from '../../../../testing/service-providers';
import { FaqNormal } from './faq-normal';

interface Options {
  config: string;
  flag: string;
}

/**
 * Pairs of a conversation's index in `started` and the text it was sent, in the order of sending.
 */
const asked: unknown[] = [];
let started: Conversation[];

/** The vendor's script, of which the help button may start a conversation of its own. */
class Conversation {
  /**
   * Gives the newest conversation, whoever started it. The page must therefore keep hold of its
   * own instead of asking again later.
   */
  static getInstance = () => started.at(-1);
  destroy = vi.fn();
  constructor(readonly options: Options) {
    started.push(this);
  }
  /**
   * The three ways of asking run into one another, so that each question is recorded once, in
   * `sendAndScrollTo`. The page sends only after awaiting a promise, when an event still has its
   * `target`.
   */
  sendInput = (event: Event) => this.sendSearchInput(event.target as HTMLInputElement);
  sendSearchInput = ({ value }: HTMLInputElement) => this.sendAndScrollTo(value);
  sendAndScrollTo = (question: string) => asked.push([started.indexOf(this), question]);
}

async function open(scripts?: object, isDrhUser = false) {
  started = [];
  // Emptied in place, because the constant is shared with the fake and cannot be replaced.
  asked.length = 0;
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      provideRouter([]),
      { provide: VirtualAssistant, useValue: { load: async () => scripts } },
      { provide: PlatformService, useValue: { isSandrel: () => false, isAppMobile: () => true } },
      { provide: UserService, useValue: { isDrhUser: () => isDrhUser } },
      { provide: LoaderService, useValue: { during: (work: () => Promise<void>) => defer(work) } },
    ],
  });
  const translate = TestBed.inject(TranslateService);
  // Set before the component is created, so that the first conversation begins in French.
  translate.use('fr');
  const fixture = TestBed.createComponent(FaqNormal);
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;
  return { fixture, page, translate };
}

// Another test may have left the page at the login, where the assistant talks to strangers.
beforeEach(() => (location.hash = ''));

it('puts typed questions and topics to its own conversation, anew in each language', async () => {
  const { fixture, page, translate } = await open({ Assistant: Conversation });
  const field = page.querySelector('input')!;
  const press = () =>
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  // The field is still empty here, so this press only puts the focus in it: the expected list has
  // no entry for it.
  press();
  // Takes index 1 and becomes the current instance. The questions below must still go to index 0.
  new Conversation({ config: 'help button', flag: '' });
  field.value = 'lunettes';
  press();
  page.querySelector<HTMLElement>('.btn-primary')!.click();
  page.querySelector<HTMLElement>('quorvane-document-tile button')!.click();
  await fixture.whenStable();
  // One entry each for the Enter key, the button and the first topic. The topic's tag appears as
  // its translation key.
  expect(asked).toEqual([
    [0, 'lunettes'],
    [0, 'lunettes'],
    [0, 'tags:employeeArea.faq.tag.optiqueDentaire'],
  ]);

  // A new language makes the page load again: it destroys its own conversation, index 0, then
  // starts index 2. The help button's, index 1, is not the page's to end.
  translate.use('en');
  await fixture.whenStable();
  expect(started.map(({ destroy }) => destroy.mock.calls.length)).toEqual([1, 0, 0]);
  expect(started[2].options).toMatchObject({
    config: 'itf_Embedded_EN.xml',
    // Nobody has asked yet whether there is a booklet.
    flag: 'Connect;Salarie;Livret;Quorvane;',
  });
});

it.each([
  [false, '/mon-espace/mes-demandes/poser-une-question'],
  [true, '/mon-espace-drh/contact'],
])('leads to somebody else without the assistant, HR %s', async (isDrhUser, address) => {
  const { page } = await open(undefined, isDrhUser);
  // The loading promise may settle after the page is first stable, hence the repeated check until
  // the field has gone.
  await vi.waitFor(() => expect(page.querySelector('input')).toBeNull());
  expect(page.querySelector('a')!.getAttribute('href')).toBe(address);
});

it('lets links of an answer open in the phone app itself', async () => {
  const { page } = await open({ Assistant: Conversation });
  // Before the click, since the wait that it starts must already run on the fake clock.
  vi.useFakeTimers();
  const area = page.querySelector<HTMLElement>('#LAAAssistantCallArea')!;
  area.innerHTML =
    '<div id="div_id"><p class="LAA_FluxGroup"><a href="#/x" target="_blank">X</a></p></div>';
  // The component looks for the links through the document, so the page has to be part of it.
  document.body.append(page);
  area.click();
  // Exactly the time that the component waits before it changes the links.
  vi.advanceTimersByTime(3500);
  expect(area.querySelector('a')!.outerHTML).toBe('<a href="#/x">X</a>');
  vi.useRealTimers();
});
