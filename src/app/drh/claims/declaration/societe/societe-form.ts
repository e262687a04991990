/*
 * Asks which firm declares the claim and who can be reached about it, and passes the answers to
 * the function given as `onSubmit`. The contact's name and email are requested as soon as the
 * component is made, and fill only fields that nobody has changed by then. The firm comes from the
 * hierarchy picker through `onRhFirmeSelection`, and `readSociete` shapes the result.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { type HierarchyPathEntry, firmIdOf } from '@app/records/company/drh-hierarchy';
import { toManagerName } from '@app/records/company/manager-name';
import { ManagerNameField } from '@app/records/company/manager-name-field';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { InfoBulle } from '@app/ui/info-bulle/info-bulle';
import { HierarchyFilter } from '../../../hierarchy/hierarchy-filter';
import type { SocieteValues } from '../declaration-sinistre';
import { DeclarationSinistreService } from '../declaration-sinistre-service';
import { readSociete, societeFields } from './societe-fields';
import { TenDigits } from './ten-digits';

/** The firm that declares the claim, and whom to ask about it. */
@Component({
  selector: 'quorvane-societe-form',
  imports: [
    Field,
    HierarchyFilter,
    InfoBulle,
    ManagerNameField,
    ReactiveFormsModule,
    SendForm,
    TenDigits,
    TranslatePipe,
  ],
  templateUrl: './societe-form.html',
  styleUrls: ['../step-form.scss', './societe-form.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SocieteForm {
  readonly onSubmit = input.required<(values: SocieteValues) => Promise<unknown>>();

  private readonly service = inject(DeclarationSinistreService);
  protected readonly form = societeFields();

  constructor() {
    // Not awaited: the form can be used at once, which is why the answer has to look out for typed
    // text.
    void this.fillDrhInformation();
  }

  protected readonly validateForm = () => this.onSubmit()(readSociete(this.form));

  /** Only a firm declares claims: any other level is refused at once. */
  protected onRhFirmeSelection(level: HierarchyPathEntry): void {
    const { employer } = this.form.controls;
    // Null also drops a firm that was chosen before, so the required rule holds the form back
    // until another is picked.
    employer.setValue(firmIdOf(level) ? level : null);
    // A value set from code does not count as a visit to the field.
    employer.markAsTouched();
  }

  private async fillDrhInformation(): Promise<void> {
    const { success, data } = await this.service.getDrhInformations();
    // Without an answer the fields stay empty, to be filled in by hand.
    if (!success || !data) return;
    const { gestionnaireRh, emailRh } = this.form.controls;
    // What somebody has typed meanwhile stays.
    if (gestionnaireRh.pristine) {
      gestionnaireRh.setValue(toManagerName(`${data.firstName ?? ''} ${data.lastName ?? ''}`));
    }
    // Checked apart from the name: somebody may have typed only one of the two.
    if (emailRh.pristine) emailRh.setValue(data.email ?? '');
  }
}
