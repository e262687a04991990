import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from '@app/shell/forms/send-form';
import type { ArretTravailValues, CollaborateurValues } from '../declaration-sinistre';

/** When and why the work stopped, and what the employee is insured by. */
@Component({
  selector: 'quorvane-arret-travail-form',
  imports: [ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './arret-travail-form.html',
  styleUrl: '../step-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ArretTravailForm {
  readonly collaborateur = input<CollaborateurValues>();
  /** First day of the employee's plan (YYYY-MM-DD), when the work stopped before it. */
  readonly dateDebutContrat = input('');
  readonly onSubmit = input.required<(values: ArretTravailValues) => Promise<unknown>>();
  readonly goBack = output();

  protected readonly form = new FormGroup({});
  protected readonly validateForm = async () => undefined;
}
