import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { Overlays } from '@app/core/popup/overlays';
import { DialogFrame } from './dialog-frame';
import { DialogService } from './dialog-service';

@Component({
  template: `<button (click)="closed.emit(holder())">Choose</button>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class Choice {
  readonly holder = input.required<string>();
  readonly closed = output<string>();
}

@Component({ template: '', changeDetection: ChangeDetectionStrategy.OnPush })
class Page {}

interface Options {
  componentProps: Record<string, unknown>;
  canDismiss: (data: unknown, role: string) => Promise<boolean>;
}

describe('DialogService', () => {
  let options: Options;
  const httpError = vi.fn();

  /** Draws the frame into the page, as the kit does. */
  function create(given: Options) {
    options = given;
    const overlay = document.createElement('ion-modal');
    const frame = TestBed.createComponent(DialogFrame);
    Object.entries(given.componentProps).forEach(([name, value]) =>
      frame.componentRef.setInput(name, value),
    );
    let tell: (closing: object) => void;
    const dismissed = new Promise<object>((resolve) => (tell = resolve));
    return Object.assign(overlay, {
      present: async () => {
        document.body.append(overlay);
        overlay.append(frame.nativeElement);
        frame.detectChanges();
      },
      dismiss: async (data?: unknown) => {
        frame.destroy();
        overlay.remove();
        tell({ data });
      },
      onDidDismiss: () => dismissed,
    });
  }

  function open(button?: 'close') {
    return TestBed.inject(DialogService).open(Choice, {
      heading: 'Account',
      button,
      inputs: { holder: 'Claire' },
    });
  }

  const press = (name: string) =>
    vi.waitFor(() => {
      const buttons = [...document.querySelectorAll<HTMLElement>('ion-modal button')];
      buttons.find((button) => (button.ariaLabel ?? button.textContent) === name)!.click();
    });

  beforeEach(() =>
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        provideRouter([{ path: 'page', component: Page }]),
        { provide: Overlays, useValue: { load: async () => ({ modals: { create } }) } },
        { provide: ErrorService, useValue: { httpError } },
      ],
    }),
  );

  it('hands out the answer of its content', async () => {
    const answer = open();
    await press('Choose');
    expect(await answer).toBe('Claire');
    expect(document.body.className).toBe('');
  });

  it('tells of code that cannot be had', async () => {
    const failure = new TypeError('no connection');
    vi.spyOn(TestBed.inject(Overlays), 'load').mockRejectedValue(failure);
    expect(await open()).toBeUndefined();
    expect(httpError).toHaveBeenCalledExactlyOnceWith(failure);
  });

  it('has no answer when it is closed, or its page is left', async () => {
    const closed = open('close');
    await press('login.drh.select.close');
    expect(await closed).toBeUndefined();

    const escaped = open('close');
    await vi.waitFor(() => expect(document.querySelector('ion-modal')).not.toBeNull());
    document
      .querySelector('ion-modal')!
      .dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    expect(await escaped).toBeUndefined();

    const left = open();
    await vi.waitFor(() => expect(document.querySelector('ion-modal')).not.toBeNull());
    await TestBed.inject(Router).navigateByUrl('/page');
    expect(await left).toBeUndefined();
  });

  it('gives the phone’s back button no more power than the screen does', async () => {
    for (const [button, expected] of [
      [undefined, false],
      ['close', true],
    ] as const) {
      const answer = open(button);
      await vi.waitFor(() => expect(document.querySelector('ion-modal')).not.toBeNull());
      expect(await options.canDismiss(undefined, 'back')).toBe(expected);
      await press('Choose');
      await answer;
    }
  });

  it('closes when Back is pressed in a phone’s browser, unless a popup lies over it', async () => {
    const idle = () => {};
    const watcher = { onclose: idle, destroy: vi.fn() };
    vi.stubGlobal('CloseWatcher', function () {
      return watcher;
    });
    const closed = open('close');
    const popup = document.createElement('ion-alert');
    await vi.waitFor(() => document.querySelector('ion-modal')!.after(popup));
    await vi.waitFor(() => expect(watcher.onclose).not.toBe(idle));
    watcher.onclose();
    expect(document.querySelector('ion-modal')).not.toBeNull();
    popup.remove();
    watcher.onclose();
    expect(await closed).toBeUndefined();
    expect(watcher.destroy).toHaveBeenCalled();
    vi.unstubAllGlobals();
  });
});
