/*
 * Collects the certificates wanted, the people concerned, the language, the place and the dates of
 * a mission, and sends them as one request. Ticked boxes are kept as records of id and boolean,
 * while the language is kept as an object whose translated text is sent. Saving unwraps these
 * values and passes them through certificateRequest to the service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, output } from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import type { PickedDay } from '@app/core/reference/dates';
import { selectMember } from '@app/records/store/user-slice';
import { DateField } from '@app/ui/date-field/date-field';
import { Field } from '@app/ui/field/field';
import { SendForm } from '@app/ui/forms/send-form';
import { isPickedDay } from '@app/ui/validators/parse-date-value';
import { getCertificateTypeList } from '../request-lists';
import { coveredPeople } from '../request-parts';
import { certificateRequest } from '../request-payloads';
import { RequestService } from '../request-service';
import { RequestSubmit } from '../request-submit';
import { TickBoxes, type Ticks, ticksRule } from './tick-boxes';

interface Language {
  id: string;
  /** Its name in the language of the page, which is what the back office gets. */
  text: string;
}

const { required, maxLength } = Validators;

/** Asks for a certificate of what an expatriate is covered for on a mission. */
@Component({
  selector: 'quorvane-coverage-certificate',
  imports: [DateField, Field, ReactiveFormsModule, RequestSubmit, SendForm, TickBoxes],
  templateUrl: './coverage-certificate.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CoverageCertificate {
  readonly sent = output();

  private readonly requests = inject(RequestService);
  private readonly errors = inject(ErrorService);
  private readonly translate = inject(TranslateService);
  /**
   * Read once, at creation: the member has to be in the store by then, and later changes are not
   * followed.
   */
  private readonly member = inject(Store).selectSignal(selectMember)()!;

  protected readonly types = getCertificateTypeList();
  /**
   * The first name serves as id, so it becomes the key under which activeBeneficiary records a
   * tick.
   */
  protected readonly people = coveredPeople(this.member).map(({ civility }) => ({
    id: civility.firstname,
    name: `${civility.firstname} ${civility.lastname}`,
  }));
  /**
   * Reading currentLang makes this list depend on the language. Each switch builds new objects
   * with the same ids and newly translated texts.
   */
  protected readonly languages = computed((): Language[] => {
    this.translate.currentLang();
    return ['french', 'english'].map((id) => ({
      id,
      text: this.translate.instant(`employeeArea.message.coveragecertificate.language.item.${id}`),
    }));
  });
  /**
   * Both tick lists start as an empty record, which holds no true value, so ticksRule refuses them
   * until a box is ticked.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    typeList: [{} as Ticks, ticksRule],
    language: [null as Language | null, required],
    activeBeneficiary: [{} as Ticks, ticksRule],
    companyName: ['', maxLength(70)],
    location: ['', [required, maxLength(70)]],
    startAt: [null as PickedDay | null, required],
    endAt: [null as PickedDay | null, required],
  });

  /**
   * Compares ids, because after a change of language the chosen object is no longer one of those
   * in the list. Two nulls count as the same.
   */
  protected isSameLanguage(one: Language | null, other: Language | null): boolean {
    return one?.id === other?.id;
  }

  /** A date that is still being typed bounds nothing. */
  protected departure(): PickedDay | undefined {
    // The control can hold something other than a complete day while somebody types, whatever its
    // declared type says.
    const { value } = this.form.controls.startAt;
    return isPickedDay(value) ? value : undefined;
  }

  /**
   * The non-null assertions rely on the required validators, so this must run on a valid form. It
   * resolves to what isDone makes of the answer.
   */
  protected readonly save = async (): Promise<boolean> => {
    const value = this.form.getRawValue();
    const request = certificateRequest({
      ...value,
      language: value.language!.text,
      startAt: value.startAt!,
      endAt: value.endAt!,
    });
    return this.errors.isDone(await this.requests.sendCoverageCertificate(request));
  };
}
