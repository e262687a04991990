/*
 * Chooses the translation key of the confirmation: 'employeeArea.message.formSaved', with
 * '.santeclair' added only when the category is 'sendquote' and isWithSanteclair holds for the
 * member.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectMember } from '@app/records/store/user-slice';
import { FormSent } from '@app/ui/form-sent/form-sent';
import { isWithSanteclair } from './is-with-santeclair';
import type { RequestCategoryId } from './request-lists';

/** Says in place of a form that its request has arrived. */
@Component({
  selector: 'quorvane-success',
  imports: [FormSent],
  template: '<quorvane-form-sent [text]="text()" />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Success {
  readonly currentCategoryId = input.required<RequestCategoryId>();

  /**
   * Needs a member in the store at creation and keeps that one; the category is an input and is
   * read anew at each drawing.
   */
  private readonly member = inject(Store).selectSignal(selectMember)()!.user;

  protected text(): string {
    const isForwarded = this.currentCategoryId() === 'sendquote' && isWithSanteclair(this.member);
    return `employeeArea.message.formSaved${isForwarded ? '.santeclair' : ''}`;
  }
}
