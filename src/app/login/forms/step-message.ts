import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { loginMessageTexts } from '../page/login-message-texts';
import { LoginPage } from '../page/login-page';

/** Why the last try was refused, read out as soon as it shows. */
@Component({
  selector: 'quorvane-step-message',
  imports: [TranslatePipe],
  template: `
    @if (texts().length) {
      <div class="field-error">
        <div>
          @for (text of texts(); track text) {
            <div>{{ text | translate }}</div>
          }
        </div>
      </div>
    }
  `,
  host: { role: 'alert' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepMessage {
  private readonly page = inject(LoginPage);
  protected readonly texts = computed(() =>
    loginMessageTexts(this.page.message(), this.page.isDrhPlatform, this.page.loginType()),
  );
}
