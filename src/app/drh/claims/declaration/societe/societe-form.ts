import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from '@app/shell/forms/send-form';
import type { SocieteValues } from '../declaration-sinistre';

/** The firm that declares the claim, and whom to ask about it. */
@Component({
  selector: 'quorvane-societe-form',
  imports: [ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './societe-form.html',
  styleUrl: '../step-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SocieteForm {
  readonly onSubmit = input.required<(values: SocieteValues) => Promise<unknown>>();

  protected readonly form = new FormGroup({});
  protected readonly validateForm = async () => undefined;
}
