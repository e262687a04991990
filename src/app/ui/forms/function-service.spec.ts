/*
 * Calls the service's methods directly, with a made-up key event, plain form groups and frames
 * added to the test document. Results are read from the form control or the frame's address.
 */
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup } from '@angular/forms';
import { provideTranslateService } from '@ngx-translate/core';
import { FunctionService } from './function-service';

const service = (lang = 'fr') => {
  TestBed.configureTestingModule({ providers: [provideTranslateService({ lang })] });
  return TestBed.inject(FunctionService);
};

// For "15/03/19a", the digits are 150319; Backspace drops the 9, and once 15031 is used up, the
// mask fills the rest: "15/03/1aaa". Digits beyond the eight places are left over.
it.each([
  ['', '1', 'jj/mm/aaaa'],
  ['1', '1', '1j/mm/aaaa'],
  ['1x', 'x', '1j/mm/aaaa'],
  ['15/03/aaaa1', '1', '15/03/1aaa'],
  ['15/03/19809', '9', '15/03/1980'],
  ['15/03/19a', 'Backspace', '15/03/1aaa'],
  ['15/03/198', 'Backspace', '15/03/19aa'],
])('masks the date "%s" after %s as %s', (text, key, expected) => {
  const target = Object.assign(document.createElement('input'), { value: text });
  Object.assign(target.dataset, { format: '**/**/****', mask: 'jj/mm/aaaa' });
  const form = new FormGroup({ birthdate: new FormControl('') });
  service().dateFormatMask({ target, key } as unknown as KeyboardEvent, 'birthdate', form);
  expect(form.value.birthdate).toBe(expected);
});

it('cuts a picked year to four digits', () => {
  const form = new FormGroup({ date: new FormControl<unknown>({ year: 20245, month: 3, day: 5 }) });
  service().correctYearInputDate('date', form);
  expect(form.value.date).toEqual({ year: 2024, month: 3, day: 5 });
});

describe('captcha frames', () => {
  // The service looks every 200 ms, ten times at most: a frame added at 500 ms is found at 600,
  // one added at 2500 comes after the last look at 2000.
  const frameAfter = (delay: number) => {
    const frame = Object.assign(document.createElement('iframe'), { title: 'reCAPTCHA' });
    frame.src = 'https://captcha.example/frame?hl=fr&k=1';
    setTimeout(() => document.body.append(frame), delay);
    return frame;
  };

  // Has to come before the frame's timeout and the service's timer are set, or advancing the clock
  // would move neither.
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => {
    vi.useRealTimers();
    // A frame left behind would be found by the next row's search.
    document.body.replaceChildren();
  });

  it.each([
    ['en', 500, 'en-GB'],
    ['en', 2500, 'fr'],
    ['fr', 500, 'fr'],
  ])('in %s, a frame that comes after %i ms speaks %s', (lang, delay, expected) => {
    const frame = frameAfter(delay);
    service(lang).changeCaptchaLang();
    vi.advanceTimersByTime(3000);
    expect(frame.src).toContain(`hl=${expected}&`);
  });
});
