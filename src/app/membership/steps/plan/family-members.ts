/*
 * Gives the template the partner and children of a plan form that the parent owns. The chosen
 * composition decides who is covered, and the changes to the children are left to functions of
 * `plan-fields`, which work on the form itself.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { childOrdinals } from '@app/core/reference/code-lists';
import { type Composition, compositions } from '@app/records/enrolment/family-compositions';
import { Birthdate } from '@app/ui/birthdate/birthdate';
import { Field } from '@app/ui/field/field';
import { type PlanFields, changeChildrenCount, removeChild } from './plan-fields';

/** The partner and the children whom the enrolment covers. */
@Component({
  selector: 'quorvane-family-members',
  imports: [Birthdate, Field, ReactiveFormsModule, TranslatePipe],
  templateUrl: './family-members.html',
  styleUrl: './family-members.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FamilyMembers {
  readonly form = input.required<PlanFields>();
  readonly familyComposition = input.required<Composition | ''>();
  /** In the words of HR, which speaks of somebody else's family. */
  readonly isHr = input(false);

  /**
   * No choice yet is looked up as 'nobody', so that there is an entry to read in either case.
   */
  protected readonly covered = computed(() => compositions[this.familyComposition() || 'nobody']);
  protected readonly ordinals = childOrdinals;
  /**
   * A template reaches members of the class alone, so the imported functions are passed on as
   * fields.
   */
  protected readonly changeChildrenCount = changeChildrenCount;
  protected readonly removeBeneficiary = removeChild;
}
