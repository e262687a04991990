/*
 * Lets a member ask for a quote. The form's raw value and the member's record go through
 * quoteRequest into a body, which RequestService saves under a category that depends on the
 * edition. Member and edition are read once, at creation, and the legend and the list of types
 * follow from them. A type named in the address is put into the form on top of that, without
 * locking the member's choice.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type OnChanges,
  inject,
  input,
  output,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { SendForm } from '@app/ui/forms/send-form';
import { isWithSanteclair } from '../is-with-santeclair';
import { RequestFiles } from '../request-files';
import { getQuoteTypeList } from '../request-lists';
import type { RequestPerson } from '../request-parts';
import { quoteRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { RequestTypeSelect, typeNamed } from '../request-type-select';

@Component({
  selector: 'quorvane-send-quote',
  imports: [
    Field,
    ReactiveFormsModule,
    RequestFiles,
    RequestPersonSelect,
    RequestSubmit,
    RequestTypeSelect,
    SendForm,
    TranslatePipe,
  ],
  templateUrl: './send-quote.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SendQuote implements OnChanges {
  /** The type that the address names. */
  readonly secondSlug = input<string>();
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  /**
   * The value is taken out of the signal at once, so a member must already be in the store when
   * the component is created. A later change of the store reaches neither the legend nor the
   * request body.
   */
  private readonly member = inject(Store).selectSignal(selectMember)()!.user;
  private readonly isBenefits = inject(PlatformService).isBenefits();

  protected readonly legend = isWithSanteclair(this.member)
    ? 'employeeArea.message.sendquote.legend.santeclair'
    : 'employeeArea.message.sendquote.legend';
  protected readonly types = getQuoteTypeList(this.member.partnerId, this.isBenefits);
  /**
   * In files, the outer brackets are the form builder's notation for a control and its settings,
   * the inner ones its initial value. The casts are needed because null and [] alone would give
   * types too narrow to take a person or attachments later.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    quoteType: '',
    beneficiary: null as RequestPerson | null,
    description: '',
    files: [[] as RequestAttachment[]],
  });

  /**
   * Runs before the first drawing and then only when an input changes, so a type that the member
   * picks by hand is not overwritten. Without a slug the control keeps what it has.
   */
  ngOnChanges(): void {
    const type = this.secondSlug();
    if (type) this.form.controls.quoteType.setValue(typeNamed(type, this.types));
  }

  /**
   * An arrow function, so that `this` holds even when the function is handed on as a value. It
   * resolves to whether ErrorService counts the answer as done.
   */
  protected readonly save = async (): Promise<boolean> => {
    const body = quoteRequest(this.form.getRawValue(), this.member);
    const category = this.isBenefits ? 'sendquotebenefits' : 'sendquote';
    return this.errors.isDone(await this.requests.saveRequest(category, body));
  };
}
