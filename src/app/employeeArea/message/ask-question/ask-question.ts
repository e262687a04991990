/*
 * Collects a question with its type, subject, text, person and files, and sends it as one request.
 * The list of types depends on the platform and is fixed at construction; a type named by the
 * secondSlug input is then preselected from that list. save builds the body from the form and from
 * the member in the store, and its result tells whether the request went through.
 */
import {
  ChangeDetectionStrategy,
  Component,
  type OnChanges,
  inject,
  input,
  output,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { selectMember } from '@app/records/store/user-slice';
import { Field } from '@app/ui/field/field';
import type { RequestAttachment } from '@app/ui/file-input/request-attachment';
import { SendForm } from '@app/ui/forms/send-form';
import { RequestFiles } from '../request-files';
import { getAskQuestionTypeList } from '../request-lists';
import type { RequestPerson } from '../request-parts';
import { questionRequest } from '../request-payloads';
import { RequestPersonSelect } from '../request-person-select';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { RequestTypeSelect, typeNamed } from '../request-type-select';

const { required } = Validators;

@Component({
  selector: 'quorvane-ask-question',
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
  templateUrl: './ask-question.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AskQuestion implements OnChanges {
  /** The type that the address names. */
  readonly secondSlug = input<string>();
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  /**
   * Kept as a signal and read when the question is sent, so the body carries the member as the
   * store holds it at that moment. A member must be there by then.
   */
  private readonly member = inject(Store).selectSignal(selectMember);

  protected readonly types = getAskQuestionTypeList(inject(PlatformService).isBenefits());
  /**
   * Subject and description are the two required entries. Type, person and files may stay at their
   * initial values as far as the form's own rules go.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    questionType: '',
    object: ['', required],
    beneficiary: null as RequestPerson | null,
    description: ['', required],
    files: [[] as RequestAttachment[]],
  });

  /**
   * Angular calls this before the first render and again whenever the slug changes, when types and
   * form already exist. Without a slug the current selection stays; a new slug replaces even a
   * type that the user picked.
   */
  ngOnChanges(): void {
    const type = this.secondSlug();
    if (type) this.form.controls.questionType.setValue(typeNamed(type, this.types));
  }

  /**
   * Resolves to false when isDone rejects the result. The form is not cleared, so its content
   * remains for another attempt.
   */
  protected readonly save = async (): Promise<boolean> => {
    const body = questionRequest(this.form.getRawValue(), this.member()!.user);
    return this.errors.isDone(await this.requests.saveRequest('askquestion', body));
  };
}
