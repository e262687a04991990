/*
 * Plays the outside captcha service through one whole story: the script fails, the user retries,
 * the widget is drawn, and answers arrive before and after the component is destroyed.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { Captcha } from './captcha';
import type { CaptchaOptions } from './captcha-script';

/**
 * Queried anew at each call, since a failed script is removed and a retry adds another element.
 */
const script = () => document.head.querySelector<HTMLScriptElement>('script[src*=captcha]');

it('says when the service is absent, and hands on its answers once it is there', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService({ lang: 'fr' })] });
  const fixture = TestBed.createComponent(Captcha);
  const page: HTMLElement = fixture.nativeElement;
  const answers: (string | null)[] = [];
  fixture.componentInstance.resolved.subscribe((answer) => answers.push(answer));
  await fixture.whenStable();

  script()?.dispatchEvent(new Event('error'));
  await vi.waitFor(() => expect(page.textContent).toContain('captcha.absent'));
  expect(script()).toBeNull();

  page.querySelector('button')?.click();
  const render = vi.fn<(element: HTMLElement, options: CaptchaOptions) => number>();
  // The service must be in place before the onload callback runs, because the loader reads
  // `grecaptcha` right after it.
  Object.assign(window, { grecaptcha: { render } });
  const onload = new URL(script()?.src ?? '').searchParams.get('onload') as keyof Window;
  (window[onload] as () => void)();
  await vi.waitFor(() => expect(render).toHaveBeenCalledOnce());
  expect(page.querySelector('button')).toBeNull();

  const [, options] = render.mock.calls[0];
  options.callback('solved');
  options['expired-callback']();
  fixture.destroy();
  // An answer after destruction must not be emitted, so the list ends with the expiry's null.
  options.callback('too late');
  expect(answers).toEqual(['solved', null]);
});
