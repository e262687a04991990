import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectMember } from '@app/core/store/user-slice';
import { Frame } from '@app/shell/frame/frame';
import { HeaderOnline } from '@app/shell/header-online/header-online';

/** The frame around a legal text that opens outside the member area in the phone app. */
@Component({
  selector: 'quorvane-phone-text-area',
  imports: [Frame, HeaderOnline],
  template: `
    <quorvane-frame>
      @if (hasHeader()) {
        <quorvane-header-online header />
      } @else {
        <div class="status-bar" header></div>
      }
    </quorvane-frame>
  `,
  styles: `
    .status-bar {
      height: env(safe-area-inset-top);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneTextArea {
  /** Shows the member's header to visitors too. */
  readonly alwaysHeader = input(false);

  private readonly member = inject(Store).selectSignal(selectMember);
  protected readonly hasHeader = computed(() => this.alwaysHeader() || !!this.member());
}
