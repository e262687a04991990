/*
 * The content that DialogSample has opened by DialogService. The person comes in as an input, and
 * the answer leaves through closed. The other buttons call up an alert and a loader from within
 * the open dialog, which shows how these lie over each other.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { LoaderService } from '@app/core/popup/loader-service';
import { UIService } from '@app/core/popup/ui-service';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';

@Component({
  selector: 'quorvane-dialog-content-sample',
  imports: [DateField, Field, ReactiveFormsModule],
  template: `
    <p>Le congé de {{ person() }} commence le jour que vous choisissez.</p>
    <quorvane-field label="Date de début">
      <div class="field-box">
        <input [formControl]="date" quorvaneDateField />
        <span class="im-calendrier"></span>
      </div>
    </quorvane-field>
    <div class="btn-row">
      <button type="button" class="btn btn-primary" (click)="closed.emit('Validé')">Valider</button>
      <button type="button" class="btn btn-secondary" (click)="showAlert()">Popup</button>
      <button type="button" class="btn btn-secondary" (click)="loader.show(1500)">Loader</button>
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DialogContentSample {
  /**
   * Required: whoever opens this has to pass it among the inputs, or reading it in the template
   * throws.
   */
  readonly person = input.required<string>();
  readonly closed = output<string>();

  /**
   * Protected, unlike ui, because the template calls it directly.
   */
  protected readonly loader = inject(LoaderService);
  private readonly ui = inject(UIService);
  /**
   * Starts invalid, since required rejects null.
   */
  protected readonly date = new FormControl(null, Validators.required);

  protected showAlert(): void {
    this.ui.showAlert('Une erreur est survenue.', 'Veuillez réessayer.');
  }
}
