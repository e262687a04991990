import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from '@app/shell/forms/send-form';
import type { CollaborateurValues } from '../declaration-sinistre';

/** Whom the claim is about. */
@Component({
  selector: 'quorvane-collaborateur-form',
  imports: [ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './collaborateur-form.html',
  styleUrl: '../step-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CollaborateurForm {
  readonly onSubmit = input.required<(values: CollaborateurValues) => Promise<unknown>>();
  readonly goBack = output();

  protected readonly form = new FormGroup({});
  protected readonly validateForm = async () => undefined;
}
