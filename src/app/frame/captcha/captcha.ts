import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  inject,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { CaptchaScript } from './captcha-script';

/** The outside captcha service's widget. Without its script it says so and offers another try. */
@Component({
  selector: 'quorvane-captcha',
  imports: [TranslatePipe],
  template: `
    <div #widget class="widget"></div>
    @if (isAbsent()) {
      <div class="notice notice-warn" role="alert">
        <p>{{ 'captcha.absent' | translate }}</p>
        <button type="button" class="btn btn-link" (click)="draw()">
          {{ 'captcha.retry' | translate }}
        </button>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
      min-height: 78px;
      margin-bottom: 20px;
    }

    // The widget is always 304 px wide.
    @container (width < 304px) {
      .widget {
        zoom: 0.83;
      }
    }

    .btn {
      justify-self: start;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Captcha implements AfterViewInit {
  /** The answer to send along, or null when it has expired. */
  readonly resolved = output<string | null>();

  private readonly siteKey = inject(ENVIRONMENT).reCaptchaKey;
  private readonly script = inject(CaptchaScript);
  private readonly translate = inject(TranslateService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly widget = viewChild.required<ElementRef<HTMLElement>>('widget');
  protected readonly isAbsent = signal(false);

  ngAfterViewInit(): void {
    void this.draw();
  }

  protected async draw(): Promise<void> {
    // The language switcher looks for these two in the address of the service's frame.
    const hl = this.translate.getCurrentLang() === 'en' ? 'en-GB' : 'fr';
    this.isAbsent.set(false);
    try {
      const service = await this.script.load(hl);
      if (this.destroyRef.destroyed) return;
      service.render(this.widget().nativeElement, {
        sitekey: this.siteKey,
        hl,
        callback: (answer) => this.answer(answer),
        'expired-callback': () => this.answer(null),
      });
    } catch {
      this.isAbsent.set(true);
    }
  }

  private answer(answer: string | null): void {
    // The service may answer after its form was left.
    if (!this.destroyRef.destroyed) this.resolved.emit(answer);
  }
}
