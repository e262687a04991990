import { TestBed } from '@angular/core/testing';
import { LoadingController } from '@ionic/angular';
import { provideTranslateService } from '@ngx-translate/core';
import { LoaderService } from './loader-service';

/** Overlays as the toolkit keeps them: in the page from their presentation to their dismissal. */
class FakeOverlays {
  readonly shown: HTMLElement[] = [];

  create() {
    const overlay = Object.assign(document.createElement('div'), {
      className: 'loading-wrapper',
      present: async () => {
        document.body.append(overlay);
        this.shown.push(overlay);
      },
      dismiss: async () => {
        overlay.remove();
        this.shown.pop();
      },
    });
    return Promise.resolve(overlay);
  }

  getTop = () => Promise.resolve(this.shown.at(-1));
}

describe('LoaderService', () => {
  let overlays: FakeOverlays;
  let loader: LoaderService;

  beforeEach(() => {
    vi.useFakeTimers();
    overlays = new FakeOverlays();
    TestBed.configureTestingModule({
      providers: [provideTranslateService(), { provide: LoadingController, useValue: overlays }],
    });
    loader = TestBed.inject(LoaderService);
  });

  afterEach(() => vi.useRealTimers());

  it('removes every spinner, also one asked for in the same turn, then stops looking', async () => {
    void loader.show();
    void loader.show();
    loader.hide();
    await vi.advanceTimersByTimeAsync(299);
    expect(overlays.shown).toHaveLength(2);
    await vi.advanceTimersByTimeAsync(601);
    expect(overlays.shown).toHaveLength(0);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('takes the spinner away from failed work too, and hands the failure on', async () => {
    const work = loader.withLoader(() => Promise.reject(new Error('refused')));
    await expect(work).rejects.toThrow('refused');
    await vi.advanceTimersByTimeAsync(600);
    expect(overlays.shown).toHaveLength(0);
  });
});
