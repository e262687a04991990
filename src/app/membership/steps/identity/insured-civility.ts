/*
 * Shows a civility form that the parent owns, and keeps it consistent with the civility type. A
 * single subscription, opened on init, tells the template whether there is a maiden name, switches
 * that question through `ask`, and has the birth date validated again.
 */
import { KeyValuePipe } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith } from 'rxjs';
import { AppConstants } from '@app/core/reference/app-constants';
import { civilities } from '@app/core/reference/code-lists';
import { Birthdate } from '@app/ui/birthdate/birthdate';
import { Field } from '@app/ui/field/field';
import { ask } from '@app/ui/forms/ask';
import type { CivilityFields } from './insured-fields';

/** Who the employee is. `situations` holds the family situations to choose from, if that is asked. */
@Component({
  selector: 'quorvane-insured-civility',
  imports: [Birthdate, Field, KeyValuePipe, ReactiveFormsModule, TranslatePipe],
  templateUrl: './insured-civility.html',
  styleUrl: './insured-civility.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InsuredCivility implements OnInit {
  readonly civility = input.required<CivilityFields>();
  readonly situations = input<Record<string, string>>();

  private readonly destroyRef = inject(DestroyRef);
  protected readonly civilities = civilities;
  protected readonly hasMaidenName = signal(false);

  /**
   * A required input cannot be read in the constructor, so the subscription waits until here. That
   * is outside the injection context, hence the explicit `destroyRef`.
   */
  ngOnInit(): void {
    const { type, maindenname, birthdate } = this.civility().controls;
    // `valueChanges` stays silent until the first change: `startWith` applies the stored type at
    // once.
    type.valueChanges
      .pipe(startWith(type.value), takeUntilDestroyed(this.destroyRef))
      .subscribe((code) => {
        // Any code but the male one counts, an unanswered type included.
        this.hasMaidenName.set(code !== AppConstants.CIVILITY_TYPE_MALE);
        ask(maindenname, this.hasMaidenName());
        // The social-security number has to agree with both.
        birthdate.updateValueAndValidity();
      });
  }
}
