import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { Frame } from '@app/frame/frame/frame';
import { HeaderOnline } from '@app/frame/header-online/header-online';
import { selectMember } from '@app/records/store/user-slice';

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
