/*
 * Runs PopupService against a fake overlay kit to check that requests with the same texts share
 * one popup, while each caller still gets its own button and closing effects. The fake `create`
 * records the buttons and a `dismiss` for each popup it builds, so the test can press and close by
 * hand.
 */
import { TestBed } from '@angular/core/testing';
import { Overlays } from './overlays';
import { PopupService } from './popup-service';

interface Button {
  text: string;
  handler(): void;
}

describe('a popup whose texts are on screen already', () => {
  const created: { buttons: Button[]; dismiss(): void }[] = [];
  let popups: PopupService;

  async function create({ buttons }: { buttons: Button[] }) {
    let dismiss = () => {};
    // The executor runs at once, so `dismiss` already holds the resolver when it is recorded
    // below.
    const dismissed = new Promise<void>((resolve) => (dismiss = resolve));
    created.push({ buttons, dismiss });
    return Object.assign(document.createElement('ion-alert'), {
      present: () => Promise.resolve(),
      onWillDismiss: () => dismissed,
      onDidDismiss: () => dismissed,
    });
  }

  beforeEach(() => {
    created.length = 0;
    TestBed.configureTestingModule({
      providers: [
        { provide: Overlays, useValue: { load: () => Promise.resolve({ alerts: { create } }) } },
      ],
    });
    popups = TestBed.inject(PopupService);
  });

  it('does not open, but what was to follow it does', async () => {
    const done: string[] = [];
    const show = (message: string, name: string) =>
      popups.showPopup(
        'Erreur',
        message,
        '',
        [{ text: 'OK', handler: () => void done.push(`pressed ${name}`) }],
        () => done.push(`closed ${name}`),
      );
    // The second request arrives before the first popup is up and has to join it: three requests,
    // two popups.
    await Promise.all([show('Réessayez', 'first'), show('Réessayez', 'second')]);
    await show('Autre chose', 'third');
    expect(created).toHaveLength(2);

    created[0].buttons[0].handler();
    created[0].dismiss();
    await vi.waitFor(() =>
      expect(done).toEqual(['pressed first', 'pressed second', 'closed first', 'closed second']),
    );
    // The first popup has gone, so its texts open a new one: two and one make three.
    await show('Réessayez', 'again');
    expect(created).toHaveLength(3);
  });
});
