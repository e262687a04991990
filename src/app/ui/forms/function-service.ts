import { DOCUMENT, Injectable, inject } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { TranslateService } from '@ngx-translate/core';
import { first, map, take, timer } from 'rxjs';
import { isPickedDay } from '../validators/parse-date-value';
import { fillSlotMask } from './fill-slot-mask';

/** Shapes what is typed into form fields, called from their events. */
@Injectable({ providedIn: 'root' })
export class FunctionService {
  private readonly document = inject(DOCUMENT);
  private readonly translate = inject(TranslateService);

  /** The last key pressed in a social-security-number field was Backspace. */
  back = false;

  /** Rebuilds a typed date from the field's `data-format`, its rest from `data-mask`. */
  dateFormatMask(event: KeyboardEvent, controlName: string, form: FormGroup): void {
    const input = event.target as HTMLInputElement;
    const { format = '', mask = '' } = input.dataset;
    const digits = input.value.match(/\d/g) ?? [];
    if (event.key === 'Backspace') digits.pop();
    const text = [...format]
      .map((place, index) => {
        if (!digits.length) return mask[index] ?? '';
        return place === '*' ? digits.shift() : place;
      })
      .join('');
    form.get(controlName)?.setValue(text);
  }

  /** Cuts the year of a picked date to its first four digits. */
  correctYearInputDate(controlName: string, form: FormGroup): void {
    const control = form.get(controlName);
    const date: unknown = control?.value;
    if (!isPickedDay(date) || date.year <= 9999) return;
    control?.setValue({ ...date, year: Number(String(date.year).slice(0, 4)) });
  }

  keyPressSocialSecurityNumber(event: KeyboardEvent): void {
    this.back = event.key === 'Backspace';
  }

  /** Groups the number as `data-pattern` says; only what the field shows changes, not its control. */
  formatSocialSecurityNumber(input: HTMLInputElement): void {
    const pattern = input.dataset['pattern'] ?? '';
    const accept = new RegExp(input.accept || '[0-9abAB]');
    const fit = (caret: number | null) =>
      fillSlotMask(pattern, accept, input.value, caret ?? input.value.length, this.back);
    const start = fit(input.selectionStart);
    const end = fit(input.selectionEnd);
    input.value = start.text;
    input.setSelectionRange(start.caret, end.caret);
    this.back = false;
  }

  /** The captcha's frames come in French, some time after the page; English needs another address. */
  changeCaptchaLang(): void {
    if (this.translate.getCurrentLang() !== 'en') return;
    timer(200, 200)
      .pipe(
        take(10),
        map(() => this.document.querySelectorAll<HTMLIFrameElement>('[title="reCAPTCHA"]')),
        first((frames) => frames.length > 0, []),
      )
      .subscribe((frames) =>
        frames.forEach((frame) => (frame.src = frame.src.replace('hl=fr', 'hl=en-GB'))),
      );
  }
}
