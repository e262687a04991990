/*
 * Collects a claim with person, care, country, currency, amount and files, and sends it as one
 * request. Lists of deeds and countries depend on the language and are renewed with it, while the
 * chosen currency sets the number of decimals. save turns the form into the request body and sorts
 * the failures: two kinds that concern mails get their own alert, and the others go to the error
 * service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import {
  NonNullableFormBuilder,
  ReactiveFormsModule,
  type ValidatorFn,
  Validators,
} from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AddressService } from '@app/core/address/address-service';
import { readAnswer } from '@app/core/http/read-answer';
import { serverErrorBody } from '@app/core/http/server-error-body';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { CurrencyTable, currencyDecimals } from '@app/core/reference/currency-table';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { AmountField, type AmountFieldValue } from '@app/ui/forms/amount-field';
import { SendForm } from '@app/ui/forms/send-form';
import { ListState } from '@app/ui/list-state/list-state';
import { RefundService } from '../../refund/refund-service';
import { RequestFiles } from '../request-files';
import type { RequestPerson } from '../request-parts';
import { refundRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { countriesOfCare } from './countries-of-care';
import { RefundLegend } from './refund-legend';

const { required } = Validators;

/** 0 is no expense. */
const amountRule: ValidatorFn = ({ value }) => (value > 0 ? null : { required: true });

/** An expatriate's claim for the refund of a medical expense. */
@Component({
  selector: 'quorvane-ask-refund',
  imports: [
    AmountField,
    Field,
    ListState,
    ReactiveFormsModule,
    RefundLegend,
    RequestFiles,
    RequestPersonSelect,
    RequestSubmit,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './ask-refund.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AskRefund {
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);
  private readonly addresses = inject(AddressService);
  private readonly refunds = inject(RefundService);
  private readonly translate = inject(TranslateService);
  private readonly language = this.translate.currentLang;

  protected readonly isApple = inject(PlatformService).isApple();
  protected readonly currencies = Object.values(CurrencyTable);
  /**
   * The language is read just to tie this computed to it. Without that line the list would be
   * built once and keep the texts of the first language.
   */
  protected readonly deeds = computed(() => {
    this.language();
    return this.refunds.getQbDeedList();
  });
  /**
   * The language signal itself serves as the request function. countriesOfCare puts the answer in
   * order before the template gets it.
   */
  protected readonly countries = screenLoad(
    this.language,
    () => readAnswer(this.addresses.getCountries(), countriesOfCare),
    { spinner: false },
  );

  /**
   * The amount has two rules: null fails both of them, while 0 and negative amounts pass required
   * and are stopped by amountRule.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    beneficiary: null as RequestPerson | null,
    reason: '',
    refundType: '',
    careDeliveryCountryCode: ['', required],
    currency: ['', required],
    amount: [null as AmountFieldValue, [required, amountRule]],
    description: '',
    files: [[] as RequestAttachment[]],
  });

  /**
   * valueChanges does not emit the value that a control starts with, so the initial value repeats
   * the form's empty currency. The form must be declared above this field.
   */
  private readonly currency = toSignal(this.form.controls.currency.valueChanges, {
    initialValue: '',
  });
  protected readonly decimals = computed(() => currencyDecimals(this.currency()));

  protected readonly save = async (): Promise<boolean> => {
    const value = this.form.getRawValue();
    // The assertions rely on the form having been checked first: the amount rules exclude null,
    // and a person must have been picked, which no rule of this form demands.
    const body = refundRequest({
      ...value,
      beneficiary: value.beneficiary!,
      amount: value.amount as number,
    });
    const result = await this.requests.saveRequest('askrefund', body);
    if (result.success) return true;
    // The request has failed here, but the type in the error body can still mean that the claim
    // itself went through.
    switch (serverErrorBody(result.data).typeErreur) {
      case 'INSURED_MAIL_ERROR':
        // The claim is registered: only its acknowledgment was not sent.
        this.explain('insured');
        return true;
      case 'MANAGEMENT_MAIL_ERROR':
        // This mail failure counts as not sent: the user gets the explanation, and the form
        // remains open for another attempt.
        this.explain('management');
        return false;
      default:
        // The result is a failure at this point, so isDone has the last word on reporting it and
        // on what save returns.
        return this.errors.isDone(result);
    }
  };

  private explain(mail: 'insured' | 'management'): void {
    // The two arguments complete a translation key: 'insured' with 'title' gives
    // employeeArea.message.askrefund.mail.insured.error.title. Each mail therefore needs a title
    // and a body under its name in the translations.
    const text = (part: string): string =>
      this.translate.instant(`employeeArea.message.askrefund.mail.${mail}.error.${part}`);
    this.ui.showAlert(text('title'), text('body'));
  }
}
