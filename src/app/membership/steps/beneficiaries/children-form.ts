/*
 * Shows one child's form and keeps the set of visible questions in step with what is filled in.
 * Each change of the form's value runs askChild, whose result lands in the asked signal for the
 * template. Presses on the attachment boxes go through changeAttachmentSecuChildren first and are
 * then copied back to the box. Changes of status and of rank are passed on to the parent through
 * outputs.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith } from 'rxjs';
import {
  childrenAttachments,
  childrenCivilities,
  childrenStatuses,
} from '@app/core/reference/code-lists';
import type { Attachment } from '@app/records/enrolment/membership-record';
import type { MembershipChild } from '@app/records/enrolment/membership-user';
import { Field } from '@app/ui/field/field';
import { SocialSecurityNumberField } from '@app/ui/forms/social-security-number-field';
import { PhoneForm } from '@app/ui/phone/phone-form';
import { OrganizationCode } from '../../organization-code/organization-code';
import { SocialScheme } from '../../organization-code/social-scheme';
import { readerWords } from '../../step/reader-words';
import { BeneficiaryAddress } from './beneficiary-address';
import {
  type ChildFamily,
  type ChildFields,
  askChild,
  changeAttachmentSecuChildren,
  dropForbiddenAttachment,
} from './child-fields';

const attachmentCodes = ['A', 'C', 'M', 'NULL'] as const;

/** What is asked about a child. */
@Component({
  selector: 'quorvane-children-form',
  imports: [
    BeneficiaryAddress,
    Field,
    OrganizationCode,
    PhoneForm,
    ReactiveFormsModule,
    SocialScheme,
    SocialSecurityNumberField,
    TranslatePipe,
  ],
  templateUrl: './children-form.html',
  styleUrl: './beneficiary-parts.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChildrenForm implements OnInit {
  readonly form = input.required<ChildFields>();
  readonly beneficiary = input.required<MembershipChild>();
  readonly family = input.required<ChildFamily>();
  readonly hasDefaultFund = input(false);
  readonly statusChanged = output();
  /** One of twins has another place among them. */
  readonly rankChanged = output();

  private readonly destroyRef = inject(DestroyRef);

  protected readonly words = readerWords();
  protected readonly civilities = childrenCivilities;
  protected readonly genders: Record<string, string> = { M: 'male', MME: 'female' };
  /**
   * The pairs are sorted by their text, which begins with the code, so the order follows the codes
   * and not the labels.
   */
  protected readonly statuses = Object.entries(childrenStatuses).sort();
  protected readonly attachments = attachmentCodes.map((code) => ({
    code,
    name: childrenAttachments[code],
  }));
  /**
   * Empty until ngOnInit has run, so each question reads as not asked before that.
   */
  protected readonly asked = signal<Partial<ReturnType<typeof askChild>>>({});

  ngOnInit(): void {
    // Required inputs cannot be read in the constructor, hence ngOnInit. startWith(null) brings
    // the first computation without waiting for an edit, and destroyRef is passed because there is
    // no injection context here.
    this.form()
      .valueChanges.pipe(startWith(null), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.asked.set(askChild(this.form(), this.beneficiary(), this.family())));
  }

  protected get id(): string {
    return this.beneficiary().type;
  }

  protected chosen(): Attachment {
    return this.form().controls.socialSecurity.controls.attachment.value;
  }

  /** Two others are chosen, and there can be no more. */
  protected isThird(code: keyof Attachment): boolean {
    const { A, C, M } = this.chosen();
    // With A and C on, M gives true, while A and C give false and can still be switched off.
    return code !== 'NULL' && !this.chosen()[code] && [A, C, M].filter(Boolean).length > 1;
  }

  protected isChoiceMissing(): boolean {
    // Pressing M while it is the sole choice leaves all four false, and the choice then counts as
    // missing. Before a first press nothing is reported.
    const isChosen = Object.values(this.chosen()).some(Boolean);
    return this.form().controls.anyAttachmentTouched.value && !isChosen;
  }

  protected choose(code: keyof Attachment, box: HTMLInputElement): void {
    changeAttachmentSecuChildren(this.form(), code, this.family());
    // Setting a value from code does not make a control dirty, and the step's question before
    // leaving depends on dirty forms.
    this.form().controls.socialSecurity.controls.attachment.markAsDirty();
    // The last choice cannot be taken back, whatever the press did to its box.
    box.checked = this.chosen()[code];
  }

  protected changeStatus(): void {
    // Comes before the event, so that listeners find the attachment already settled. A child of 17
    // who goes from status A to one outside the earning statuses loses the choice NULL here.
    dropForbiddenAttachment(this.form(), this.beneficiary());
    this.statusChanged.emit();
  }
}
