/*
 * Sends an email address, a message and files about the claim that the page's address holds.
 * claimLoad gives the record and its details, attachmentBody joins them with the form's values,
 * and the service sends the result. Until the form counts as sent, changes in it make the page ask
 * before it is left.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { OtherCompany } from '@app/frame/other-company/other-company';
import { Field } from '@app/ui/field/field';
import { FileInput } from '@app/ui/file-input/file-input';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { FormSent } from '@app/ui/form-sent/form-sent';
import { SendForm } from '@app/ui/forms/send-form';
import { ListState } from '@app/ui/list-state/list-state';
import { askBeforeUnload } from '@app/ui/page/ask-before-unload';
import { Page } from '@app/ui/page/page';
import { emailRule } from '@app/ui/validators/custom-email-validator';
import { DrhSinisterService } from '../drh-sinister-service';
import { attachmentBody } from './attachment-body';
import { claimLoad } from './claim-load';
import { RhSinisterInfos } from './rh-sinister-infos';

/** `/mon-espace-drh/prevoyance/fiche-sinistre/joindre-justificatif/…`: sends the documents that a claim waits for. */
@Component({
  selector: 'quorvane-justificatif-sinistre',
  imports: [
    Field,
    FileInput,
    FormSent,
    ListState,
    OtherCompany,
    Page,
    ReactiveFormsModule,
    RhSinisterInfos,
    RouterLink,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './justificatif-sinistre.html',
  styleUrls: ['./claim-page.scss', './justificatif-sinistre.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class JustificatifSinistre {
  readonly sinisterHash = input.required<string>();

  private readonly service = inject(DrhSinisterService);
  private readonly errors = inject(ErrorService);

  /**
   * Has to be a field, as claimLoad calls inject(), which works only while the component is built.
   * It gets the input itself and not its value: a required input can't be read this early.
   */
  protected readonly load = claimLoad(this.sinisterHash);
  protected readonly details = this.load.answer;
  protected readonly attachmentForm = inject(NonNullableFormBuilder).group({
    email: ['', [Validators.required, emailRule]],
    message: ['', Validators.required],
    files: [[] as RequestAttachment[]],
  });
  protected readonly formIsCorrectlySent = signal(false);

  constructor() {
    // The answer is turned round: canDeactivate() is true when nothing would be lost, and the
    // question is needed when something would.
    askBeforeUnload(() => !this.canDeactivate());
  }

  /** Whether nothing would be lost. */
  canDeactivate(): boolean {
    // The form may still be dirty after it was sent, so the flag has to count first.
    return this.formIsCorrectlySent() || !this.attachmentForm.dirty;
  }

  /**
   * An arrow function keeps its "this" when it is handed on as a value. It gives true only when
   * isDone() accepts the service's answer.
   */
  protected readonly sendAttachmentForm = async (): Promise<boolean> => {
    const { files, ...texts } = this.attachmentForm.getRawValue();
    const [record, details] = [this.load.record(), this.details()];
    // An address that can't be read gives no record, and the details may not have come yet; in
    // both cases nothing is sent.
    if (!record || !details) return false;
    const body = attachmentBody(record, details, texts, files);
    return this.errors.isDone(await this.service.sendAttachment(body));
  };
}
