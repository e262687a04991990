/*
 * Drives HelpButton with mocks of the two vendors' globals and a clock moved by hand. The
 * component looks for scripts and buttons first after 2000 ms and then every 1000 ms until it
 * finds a button to drag, and the times in the tests follow that rhythm. Buttons and the
 * assistant's marker live in the document's body, beyond any one component, so the body is emptied
 * after each test.
 */
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { Subject } from 'rxjs';
import { ENVIRONMENT, type Environment } from '@app/core/configuration/environment';
import { PlatformService } from '@app/core/platform/platform-service';
import type { LoginRecord } from '@app/core/session/login-record';
import { SessionRecord } from '@app/core/session/session-record';
import { livret } from '@app/records/store/slices';
import { environment } from '../../../environments/environment';
import { settings } from '../../../environments/settings';
import { serviceProviders } from '../../../testing/service-providers';
import { HelpButton } from './help-button';

/** The vendors' scripts: they draw their buttons when they are started. */
const draw = (className: string) =>
  document.body.append(Object.assign(document.createElement('button'), { className }));
/**
 * A plain function, because the component calls it with `new`, which an arrow function does not
 * allow.
 */
const Assistant = vi.fn(function () {
  // Both classes are needed: the chat looks up the first to show or hide the button, the dragging
  // looks up the second, and finding it ends the polling.
  draw('LivingActorACallButton LA_EmbedCallAreaA');
});
/**
 * One object serves all tests. What the chat assigns to `settings` stays in it, and `beforeEach`
 * clears the calls of `init` alone.
 */
const chat = { settings: {}, init: vi.fn(), liveAgentAPI: { clearSession: vi.fn() } };
let left: Subject<void>;
let session: LoginRecord;
const callButtons = () => document.querySelectorAll<HTMLElement>('.LivingActorACallButton');

function open({ isDrhPlatform = false, isAppMobile = false } = {}) {
  const platform = {
    isDrhPlatform: () => isDrhPlatform,
    isAppMobile: () => isAppMobile,
    isSandrel: () => false,
  };
  // `readSession` reads the variable at each call, so a test can change the session later; `left`
  // is taken once, so its Subject must exist before `open` runs. The environment 'rec' selects the
  // chat account that the tests expect.
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      { provide: PlatformService, useValue: platform },
      { provide: SessionRecord, useValue: { readSession: () => session, left } },
      { provide: ENVIRONMENT, useValue: { ...environment, env: 'rec' } satisfies Environment },
    ],
  });
  // Each call is a new component on the same injector, as when the route changes: the services and
  // what they remember stay.
  const createButton = () => {
    const fixture = TestBed.createComponent(HelpButton);
    fixture.detectChanges();
    return fixture;
  };
  return { createButton, translate: TestBed.inject(TranslateService) };
}

beforeEach(() => {
  // Must come before a button is created, since its first timer starts on initialisation.
  vi.useFakeTimers();
  session = {};
  left = new Subject();
  Assistant.mockClear();
  chat.init.mockClear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // A marker left in the body would tell the next test's component that the assistant is already
  // there in its language.
  document.body.replaceChildren();
});

it('starts an assistant whose script comes late, once for all pages', () => {
  const { createButton } = open();
  const first = createButton();
  vi.advanceTimersByTime(5000);
  first.destroy();
  // Destroying the button stops its polling, which would otherwise go on for as long as no script
  // comes.
  expect(vi.getTimerCount()).toBe(0);

  createButton();
  vi.advanceTimersByTime(5000);
  vi.stubGlobal('LivingActor', { Assistant });
  // The second button has looked at 2000, 3000, 4000 and 5000 ms in vain. Its look at 6000 ms
  // finds the script, starts the assistant and makes the new button draggable.
  vi.advanceTimersByTime(1000);
  // The third button finds the marker in its language, so it starts nothing; its look after 2000
  // ms finds the button to drag and sets no further timer.
  createButton();
  vi.advanceTimersByTime(2000);
  expect(Assistant).toHaveBeenCalledOnce();
  expect(vi.getTimerCount()).toBe(0);
});

it('waits on the home until it is known whether there is a booklet', () => {
  vi.stubGlobal('LivingActor', { Assistant });
  location.hash = '#/mon-espace/tableau-de-bord';
  open().createButton();
  // Two looks pass, at 2000 and 3000 ms, while the booklet is still null on this address; the one
  // at 4000 ms comes after the dispatch.
  vi.advanceTimersByTime(3000);
  expect(Assistant).not.toHaveBeenCalled();
  TestBed.inject(Store).dispatch(livret.set(true));
  vi.advanceTimersByTime(1000);
  expect(Assistant).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ flag: 'Connect;Salarie;Livret;Quorvane;' }),
  );
  // The address outlasts the test, and later ones would wait for a booklet on it too.
  location.hash = '';
});

it('starts the assistant again in a new language, unless people can chat with an agent', () => {
  vi.stubGlobal('LivingActor', { Assistant });
  const { createButton, translate } = open();
  translate.use('fr');
  createButton();
  translate.use('en');
  expect(Assistant).toHaveBeenLastCalledWith(
    expect.objectContaining({ config: 'itf_Responsive_EN.xml' }),
  );
  // The French button was removed before the English one was drawn.
  expect(callButtons()).toHaveLength(1);

  // An enabled chat button keeps the assistant from starting, both at once on the language change
  // and at the look 2000 ms later, so the count stays at two.
  draw('uiButton helpButtonEnabled');
  translate.use('fr');
  vi.advanceTimersByTime(2000);
  expect(Assistant).toHaveBeenCalledTimes(2);
});

it.each([
  ['helpButtonEnabled', 'none'],
  ['helpButtonDisabled', 'block'],
])('offers either the chat or the assistant: %s', (state, display) => {
  vi.stubGlobal('LivingActor', { Assistant });
  vi.stubGlobal('embedded_svc', chat);
  const { createButton } = open();
  createButton();
  // Drawn after the assistant has started: an enabled chat button already there would have kept it
  // away, with no call button left to hide.
  draw(`uiButton ${state}`);
  // The chat chooses between the two buttons 2000 ms after its `init`.
  vi.advanceTimersByTime(2000);
  expect(callButtons()[0].style.display).toBe(display);

  const { rec, publicServiceAddress } = settings.liveChat;
  // The public service address is passed because the vendor's global was there beforehand; after
  // loading the script itself, the chat leaves that argument undefined.
  expect(chat.init).toHaveBeenCalledExactlyOnceWith(
    rec.salesforce_url,
    rec.salesforce_url_force,
    publicServiceAddress,
    rec.salesforce_code,
    'LiveChat',
    expect.objectContaining({ deploymentId: rec.deploymentId }),
  );
});

it('tells the chat who asks, and forgets a member who signed out', () => {
  vi.stubGlobal('embedded_svc', chat);
  const { createButton } = open();
  const emailIs = (value: string) =>
    expect(chat.settings).toMatchObject({
      defaultMinimizedText: "Besoin d'aide ?",
      extraPrechatFormDetails: [{}, {}, { label: 'Email', value }, {}, {}],
    });
  session = { login: 'claire@exemple.fr' };
  createButton();
  emailIs('claire@exemple.fr');
  session = {};
  // The chat is already started, so this second button just refreshes the member's details; the
  // other settings stay and `init` is not called again.
  createButton();
  emailIs('');
  expect(chat.init).toHaveBeenCalledOnce();
});

it.each([
  [{ isAppMobile: true }, 1],
  [{ isDrhPlatform: true }, 0],
])('starts no chat on %o', (platform, assistants) => {
  // Both globals are present, so the platform alone accounts for what does not start.
  vi.stubGlobal('LivingActor', { Assistant });
  vi.stubGlobal('embedded_svc', chat);
  const { createButton, translate } = open(platform);
  createButton();
  vi.advanceTimersByTime(5000);
  expect(Assistant).toHaveBeenCalledTimes(assistants);
  translate.use('en');
  // The phone app goes from one start to two. The HR platform stays at none, because
  // initialisation returns before it listens for a language change.
  expect(Assistant).toHaveBeenCalledTimes(2 * assistants);
  expect(chat.init).not.toHaveBeenCalled();
});

it('keeps what a member has asked from the next one', () => {
  vi.stubGlobal('LivingActor', { Assistant });
  vi.stubGlobal('embedded_svc', chat);
  open().createButton();
  draw('LivingActor_IWindow');
  // Stands for signing out. Window, call button and chat session are dealt with at once, without
  // moving the clock.
  left.next();
  expect(document.querySelector('.LivingActor_IWindow')).toBeNull();
  expect(callButtons()).toHaveLength(0);
  expect(chat.liveAgentAPI.clearSession).toHaveBeenCalledOnce();
});
