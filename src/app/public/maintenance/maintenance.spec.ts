/*
 * Checks the polling of the maintenance page under fake timers, with the platform service and the
 * router replaced by mocks. Each test prepares the replies, opens the page and moves the clock on,
 * then looks at the calls made and at whether the page has navigated.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { Maintenance } from './maintenance';

const answer = (isMaintenance: boolean, message = '') => ({
  success: true,
  status: 200,
  data: { isMaintenance, message },
});

describe('the maintenance page', () => {
  const getMaintenance = vi.fn();
  const navigateByUrl = vi.fn();

  // Call it once the replies are prepared: the component starts its timer in its constructor.
  function open() {
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        {
          provide: PlatformService,
          useValue: { getMaintenance, isDrhPlatform: () => false, isSandrel: () => true },
        },
        { provide: Router, useValue: { navigateByUrl } },
      ],
    });
    const page = TestBed.createComponent(Maintenance);
    // Runs change detection first, so that the text read is that of the latest reply.
    const message = () => {
      page.detectChanges();
      return page.nativeElement.querySelector('.message').textContent;
    };
    return { page, message };
  }

  beforeEach(() => {
    // Also drops replies still queued, so none left by one test answers in the next.
    vi.resetAllMocks();
    vi.useFakeTimers();
  });

  afterEach(() => vi.useRealTimers());

  it('shows the message while it lasts, and tells only the first failure in a row', async () => {
    getMaintenance
      .mockResolvedValueOnce(answer(true, 'Retour à 14 h\n<b>'))
      .mockResolvedValueOnce({ success: false, status: 503 })
      .mockRejectedValueOnce(new Error('Could not find espace.'))
      .mockResolvedValueOnce(answer(true, 'Retour à 15 h'))
      .mockResolvedValue(answer(false));
    const dismiss = vi.fn();
    // A plain element with the tag name of Ionic's alert and a mocked dismiss, put in the document
    // that the component hands to closePopups.
    const popup = Object.assign(document.createElement('ion-alert'), { dismiss });
    document.body.append(popup);
    const { message } = open();
    const messages: string[] = [];
    // The wait of 0 triggers the first check, and each minute after it brings one more.
    for (const wait of [0, 60_000, 60_000, 60_000]) {
      await vi.advanceTimersByTimeAsync(wait);
      messages.push(message());
    }
    expect(messages).toEqual(['Retour à 14 h\n<b>', '', '', 'Retour à 15 h']);
    expect(navigateByUrl).not.toHaveBeenCalled();
    expect(dismiss).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(60_000);
    popup.remove();
    expect(dismiss).toHaveBeenCalledOnce();
    expect(navigateByUrl).toHaveBeenCalledExactlyOnceWith('/login');
    // Each call says whether the check before it failed: false at first and after the first
    // message, true after the 503 and after the rejection, false again after the second message.
    expect(getMaintenance.mock.calls.flat()).toEqual([false, false, true, true, false]);
  });

  it('leads nowhere once it was left', async () => {
    // Keeps the promise's resolver, so that the reply can arrive after the page is destroyed.
    let end = (_answer: unknown) => {};
    getMaintenance.mockReturnValue(new Promise((resolve) => (end = resolve)));
    const { page } = open();
    await vi.advanceTimersByTimeAsync(0);
    page.destroy();
    end(answer(false));
    // Two more pauses would bring two more checks if the timer still ran.
    await vi.advanceTimersByTimeAsync(120_000);
    expect(getMaintenance).toHaveBeenCalledOnce();
    expect(navigateByUrl).not.toHaveBeenCalled();
  });
});
