import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from '@app/shell/forms/send-form';
import type { RequestAttachment } from '@app/shell/file-input/request-attachment';
import type { ArretTravailValues, SalairesValues } from '../declaration-sinistre';

/** The salaries that the benefits are counted from, then the declaration is sent. */
@Component({
  selector: 'quorvane-salaires-form',
  imports: [ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './salaires-form.html',
  styleUrl: '../step-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SalairesForm {
  readonly arretTravail = input<ArretTravailValues>();
  readonly onSubmit =
    input.required<
      (values: SalairesValues, files: readonly RequestAttachment[]) => Promise<unknown>
    >();
  readonly goBack = output();

  protected readonly form = new FormGroup({});
  protected readonly validateForm = async () => undefined;
}
