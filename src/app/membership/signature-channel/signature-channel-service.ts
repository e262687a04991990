import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import type { ServiceResult } from '@app/core/http/service-result';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { MembershipUserService } from '@app/records/enrolment/membership-user-service';
import { DialogService } from '@app/ui/dialog/dialog-service';
import { SignatureService } from '../signature/signature-service';
import { type SignTypePopupData, StepValidationPopup } from './step-validation-popup';

/** The question that comes before every signature. */
@Injectable({ providedIn: 'root' })
export class SignatureChannelService {
  private readonly users = inject(MembershipUserService);
  private readonly signature = inject(SignatureService);
  private readonly dialogs = inject(DialogService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);

  /**
   * Asks how the code should come, with the contact data as the back office has them now. Whether an
   * answer is stored, so that the signature can follow; a failure is told.
   */
  async choose(login: string, type: SignTypePopupData['type']): Promise<boolean> {
    try {
      const question = await this.loader.withLoader(() => this.prepare(login, type));
      if (!this.errors.isDone(question)) return false;
      const channel = await this.dialogs.open(StepValidationPopup, {
        heading: this.translate.instant('membership.sign.type.choice'),
        inputs: { obj: question.data },
      });
      if (!channel) return false;
      return this.errors.isDone(
        await this.loader.withLoader(() => this.signature.postYousignMethod(login, channel)),
      );
    } catch (failure) {
      // The code of the dialog could not be had.
      this.errors.httpError(failure);
      return false;
    }
  }

  private async prepare(
    login: string,
    type: SignTypePopupData['type'],
  ): Promise<ServiceResult<SignTypePopupData>> {
    const [enrolment, channel] = await Promise.all([
      firstValueFrom(this.users.getUser(login)),
      this.signature.getYousignMethod(login),
    ]);
    if (!enrolment.success) return enrolment;
    if (!channel.success) return channel;
    const { contact } = enrolment.user;
    return { success: true, data: { contact, type, signType: channel.data } };
  }
}
