import { TestBed } from '@angular/core/testing';
import { SETTINGS } from '../configuration/settings';
import { ConsentService } from './consent-service';

describe('ConsentService', () => {
  const manager = { added: {}, load: vi.fn(), userInterface: { openPanel: vi.fn() } };
  const page = window as unknown as Record<string, unknown>;
  let consent: ConsentService;

  beforeEach(() => {
    vi.clearAllMocks();
    // Window globals outlive a test; a language left over from one would make the switch in the
    // next return early.
    page['tarteaucitron'] = undefined;
    page['tarteaucitronForceLanguage'] = undefined;
    document.body.innerHTML = '<button>Cookies</button><div id="tarteaucitronRoot"></div>';
    consent = TestBed.inject(ConsentService);
  });

  it('hands the manager the host of the analytics with a slash, as it puts none before its paths', async () => {
    const analytics = {
      host: 'https://analytics.example',
      script: 'https://analytics.example/a.js',
    };
    // The service made in `beforeEach` has already read its settings, so the module is reset
    // before the override.
    TestBed.resetTestingModule().overrideProvider(SETTINGS, { useValue: { analytics } });
    const user: Record<string, string> = {};
    page['tarteaucitron'] = { ...manager, user, init: vi.fn() };
    const started = TestBed.inject(ConsentService).start('5');
    // The script tag appears only after the application is stable, hence the wait; the test then
    // fires `load` itself to let `start` go on.
    const script = await vi.waitUntil(() =>
      document.querySelector('script[src$="tarteaucitron.min.js"]'),
    );
    script.dispatchEvent(new Event('load'));
    await started;
    expect(user['matomoHost']).toBe('https://analytics.example/');
  });

  it('draws the manager anew when the language has changed, and only then', () => {
    // With no manager yet, this only records the language, so the second 'fr' finds nothing to
    // change.
    consent.changeConsentManagerLang('fr');
    page['tarteaucitron'] = manager;
    manager.added = { matomocloud: true };
    consent.changeConsentManagerLang('fr');
    expect(manager.load).not.toHaveBeenCalled();

    consent.changeConsentManagerLang('en');
    expect(manager.load).toHaveBeenCalledOnce();
    expect(manager.added).toEqual({});
    expect(page['tarteaucitronForceLanguage']).toBe('en');
    expect(document.getElementById('tarteaucitronRoot')).toBeNull();
  });

  it('gives the focus back when the panel closes', () => {
    page['tarteaucitron'] = manager;
    const opener = document.querySelector('button')!;
    opener.focus();
    consent.openPanel();
    // Takes the focus away, so that only the close event can bring it back.
    opener.blur();
    dispatchEvent(new Event('tac.close_panel'));
    expect(manager.userInterface.openPanel).toHaveBeenCalledOnce();
    expect(document.activeElement).toBe(opener);
  });
});
