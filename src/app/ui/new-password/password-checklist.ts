/*
 * Turns the value of a password control into a list of conditions, each marked as met or not. The
 * control's changes become a signal, `checkNewPassword` judges the text, and the template draws
 * one row for each flag. It only displays: whether the form is valid is decided by the control's
 * own validators.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FormControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { startWith, switchMap } from 'rxjs';
import { checkNewPassword } from '../validators/new-password-rule';

/**
 * Pairs of a flag in the result of `checkNewPassword` and the key of its sentence, in the order
 * shown. `as const` keeps the flag names literal, so that they can index that result; the labels
 * must differ, since the template tracks rows by them.
 */
const rows = [
  ['verifyMinimum', 'employeeArea.account.settings.minimum'],
  ['verifyMaximum', 'employeeArea.account.settings.maximum'],
  ['verifyMajuscule', 'employeeArea.account.settings.majuscule'],
  ['verifyMinuscule', 'employeeArea.account.settings.minuscule'],
  ['verifyChiffre', 'employeeArea.account.settings.chiffre'],
  ['verifySpecial', 'employeeArea.account.settings.special'],
] as const;

/** What a new password still lacks, row by row while it is typed. */
@Component({
  selector: 'quorvane-password-checklist',
  imports: [TranslatePipe],
  template: `
    <p>{{ 'employeeArea.account.settings.verify' | translate }}</p>
    <ul>
      @for (row of checked(); track row.label) {
        <li [class.met]="row.met">
          <span [class]="row.met ? 'im-check' : 'im-fermer'" aria-hidden="true"></span>
          {{ row.label | translate }}
          @if (row.met) {
            <span class="visually-hidden">✓</span>
          }
        </li>
      }
    </ul>
  `,
  styleUrl: './password-checklist.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordChecklist {
  readonly control = input.required<FormControl<string>>();
  /**
   * `valueChanges` tells only of later changes, hence `startWith` for what the control already
   * holds. `switchMap` lets go of the former control when the host passes another. The empty text
   * serves until the observable first emits.
   */
  private readonly text = toSignal(
    toObservable(this.control).pipe(
      switchMap((control) => control.valueChanges.pipe(startWith(control.value))),
    ),
    { initialValue: '' },
  );
  protected readonly checked = computed(() => {
    const flags = checkNewPassword(this.text());
    return rows.map(([flag, label]) => ({ label, met: flags[flag] }));
  });
}
