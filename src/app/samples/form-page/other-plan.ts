/*
 * Holds the form group built by `otherPlanFields` and sends it. On save, `readOtherPlan` turns the
 * form into the request, `OtherPlanService` posts it, and `ErrorService` makes a boolean of the
 * outcome.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { Router } from '@angular/router';
import { ErrorService } from '@app/core/popup/error-service';
import { Field } from '@app/ui/field/field';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { Page } from '@app/ui/page/page';
import { otherPlanFields, readOtherPlan } from './other-plan-fields';
import { OtherPlanService } from './other-plan-service';

/** The smallest form with a question that depends on another, to copy. */
@Component({
  selector: 'quorvane-other-plan',
  imports: [Field, FormButtons, Page, ReactiveFormsModule, SendForm],
  templateUrl: './other-plan.html',
  styles: 'form { max-width: var(--column); }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OtherPlan {
  private readonly service = inject(OtherPlanService);
  private readonly errors = inject(ErrorService);
  private readonly router = inject(Router);

  protected readonly form = otherPlanFields();

  /**
   * An arrow function, so that `this` stays the page when the function is handed over as a value.
   * The form is read at the time of the call, so what goes out is its latest state.
   */
  protected readonly save = async (): Promise<boolean> =>
    this.errors.isDone(await this.service.save(readOtherPlan(this.form)));

  protected leave(): void {
    void this.router.navigateByUrl('/samples');
  }
}
