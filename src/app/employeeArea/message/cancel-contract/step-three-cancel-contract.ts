/*
 * Sums up the termination confirmed in step two and sends it once the member has agreed. The names
 * and the date are computed from the input, so they follow each new confirmation. Saving reads the
 * same input again and turns it into a request body, or shows an alert if it is null.
 */
import { TitleCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { formatDate, isoDay } from '@app/core/reference/dates';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { getCancelContractMotifList, getCancelContractTypeList, nameOf } from '../request-lists';
import { type Termination, terminationRequest } from '../request-payloads';
import { RequestService } from '../request-service';

/** What will be sent, and the member's consent to it. */
@Component({
  selector: 'quorvane-step-three-cancel-contract',
  imports: [Field, ReactiveFormsModule, SendForm, TitleCasePipe, TranslatePipe],
  templateUrl: './step-three-cancel-contract.html',
  styles: `
    .comment {
      min-height: 92px;
      padding: 8px 12px;
      border: 1px solid var(--line);
      border-radius: var(--field-radius);
      white-space: pre-line;
    }

    form {
      margin-top: 16px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepThreeCancelContract {
  /** Nothing while the step before is not confirmed. */
  readonly stepTwoFormDatas = input.required<Termination | null>();
  readonly sent = output();
  readonly goBack = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly translate = inject(TranslateService);

  protected readonly texts = 'employeeArea.message.cancelcontract.stepthree.';
  protected readonly member = inject(Store).selectSignal(selectMember);
  /**
   * The consent gates the form and is not part of the body. It starts unticked, and requiredTrue
   * accepts true alone, where a plain required would let false pass.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    contract: [false, Validators.requiredTrue],
  });

  /**
   * Step two stores ids, so the name is looked up in the same list that it offered. Without a
   * confirmed termination the id is undefined.
   */
  protected readonly contractName = computed(() =>
    nameOf(this.stepTwoFormDatas()?.contractType, getCancelContractTypeList()),
  );
  protected readonly motifName = computed(() =>
    nameOf(this.stepTwoFormDatas()?.motif, getCancelContractMotifList()),
  );
  /**
   * Stays null without a termination, which keeps isoDay from reading a missing day.
   */
  protected readonly cancelDate = computed(() => {
    const termination = this.stepTwoFormDatas();
    return termination && formatDate(isoDay(termination.cancelDate));
  });

  /**
   * Resolves to what isDone makes of the answer, or to false when there was nothing to send.
   */
  protected readonly save = async (): Promise<boolean> => {
    const termination = this.stepTwoFormDatas();
    if (termination) {
      const body = terminationRequest(termination);
      return this.errors.isDone(await this.requests.saveRequest('resiliation', body));
    }
    // Reached when step two is unconfirmed, for instance because its form was changed after this
    // step had been opened.
    this.ui.showAlert(
      this.translate.instant('Erreur'),
      this.translate.instant(`${this.texts}errorpreviousstep`),
    );
    return false;
  };
}
