/*
 * Sends the presence form and deals with the outcome. save passes the form to the employee
 * service, lets the error service judge the result, then either saves the file or confirms that
 * the request was taken for later. The form is the host's own object, so what is typed here is
 * still there after the dialog closes.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { SaveFile } from '@app/core/platform/save-file';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { DrhEmployeeService } from './drh-employee-service';
import type { PresenceForm } from './presence-request';

const periods = ['annually', 'monthly', 'quarterly', 'semesterly'];

/** Asks for the list of employees with their cover: as a file at once, or later by e-mail. */
@Component({
  selector: 'quorvane-export-modal',
  imports: [DateField, Field, ReactiveFormsModule, SendForm, TranslatePipe],
  templateUrl: './export-modal.html',
  styleUrl: './export-modal.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExportModal {
  /** The host keeps what was typed, for the next opening. */
  readonly form = input.required<PresenceForm>();
  /** The request went through. */
  readonly closed = output<true>();

  private readonly employees = inject(DrhEmployeeService);
  private readonly errors = inject(ErrorService);
  private readonly files = inject(SaveFile);
  private readonly translate = inject(TranslateService);
  private readonly ui = inject(UIService);

  protected readonly company = inject(DrhHierarchyService).getCurrentHierarchy();
  /**
   * Translated once, at construction: a change of language while the dialog is open does not
   * relabel the periods.
   */
  protected readonly periods = periods.map(
    (period) => this.translate.instant(`drh.dashboard.export.period.${period}`) as string,
  );

  /**
   * An arrow function, so that `this` still holds when the function is handed over as a value.
   */
  protected readonly save = async () => {
    const result = await this.employees.exportKtb(this.form());
    // Stops before any file or alert; false reports that the request did not go through.
    if (!this.errors.isDone(result)) return false;
    // Waits for the file to be saved, so true is not returned before that has ended.
    if (result.blob) await this.files.save(result.blob, result.filename);
    else {
      this.ui.showAlert(
        this.translate.instant('Demande état de présence') as string,
        this.translate.instant('Votre demande a bien été prise en compte.') as string,
      );
    }
    return true;
  };
}
