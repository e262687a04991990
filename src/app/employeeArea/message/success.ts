import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
} from '@angular/core';
import { selectMember } from '@app/core/store/user-slice';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { isWithSanteclair } from './is-with-santeclair';
import type { RequestCategoryId } from './request-lists';

/** Says in place of a form that its request has arrived. */
@Component({
  selector: 'quorvane-success',
  imports: [TranslatePipe],
  template: `
    <span class="im-check"></span>
    <p>{{ text() | translate }}</p>
  `,
  styleUrl: './success.scss',
  host: { class: 'card card-body', tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Success {
  readonly currentCategoryId = input.required<RequestCategoryId>();

  private readonly member = inject(Store).selectSignal(selectMember)()!.user;

  constructor() {
    // The button that had the focus is gone with the form.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender({ read: () => host.focus() });
  }

  protected text(): string {
    const isForwarded = this.currentCategoryId() === 'sendquote' && isWithSanteclair(this.member);
    return `employeeArea.message.formSaved${isForwarded ? '.santeclair' : ''}`;
  }
}
