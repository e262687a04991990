/*
 * Shows the account that contributions are taken from and lets the member ask for another. `open`
 * fills the form from the current account, and `save` sends the request unless the IBAN is the
 * same. Once accepted, the new IBAN is kept in local storage and in `askedIban`, while `levy`
 * stays what the parent passes in: asking does not change the account shown as current.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import type { MemberBankLevy } from '@app/records/member/member-user';
import { Bank } from '@app/ui/bank/bank';
import { IbanPipe } from '@app/ui/bank/iban-pipe';
import { FormButtons } from '@app/ui/forms/form-buttons';
import { SendForm } from '@app/ui/forms/send-form';
import { SettingCard } from '@app/ui/setting-card/setting-card';

/** Remembers until sign-out which account was asked for: the back office does not tell. */
const askedKey = 'userAskUpdateBankLevyNumber';
const texts = 'employeeArea.account.identity.bank.levy.update';

/** The account that contributions are taken from. Another one is asked for, and comes with a signed mandate. */
@Component({
  selector: 'quorvane-levy-account',
  imports: [Bank, FormButtons, IbanPipe, ReactiveFormsModule, SendForm, SettingCard, TranslatePipe],
  templateUrl: './levy-account.html',
  styles: '.notice { margin: 16px 0 0; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LevyAccount {
  readonly levy = input.required<MemberBankLevy>();
  readonly canChange = input(false);

  private readonly users = inject(EmployeeAreaUserService);
  private readonly storage = inject(LocalStorageService);
  private readonly translate = inject(TranslateService);
  private readonly errors = inject(ErrorService);
  private readonly ui = inject(UIService);

  protected readonly isOpen = signal(false);
  /**
   * Storage is read only here, at creation, so `save` has to update this signal besides the stored
   * value.
   */
  protected readonly askedIban = signal<string>(this.storage.getData(askedKey));
  protected readonly form = new FormGroup({
    bankNumber: new FormControl('', { nonNullable: true }),
  });

  protected open(): void {
    // Each opening starts from the current account and drops what was typed before; a missing IBAN
    // becomes an empty field.
    this.form.reset({ bankNumber: this.levy().bankNumber ?? '' });
    this.isOpen.set(true);
  }

  protected readonly save = async (): Promise<boolean> => {
    const current = this.levy().bankNumber;
    const asked = this.form.getRawValue().bankNumber.toUpperCase();
    // Spaces and case do not count: "fr76 3000" equals "FR763000". The same account ends as a
    // success with no request, no alert and nothing remembered.
    if (stripSpaces(asked) === stripSpaces(current).toUpperCase()) return true;

    // The old IBAN goes along with the new one, which is sent in capitals and without spaces.
    const result = await this.users.sendUpdateBankLevy(current, stripSpaces(asked));
    // On failure nothing is remembered, so an account asked for earlier stays in `askedIban`.
    if (!this.errors.isDone(result)) return false;
    // Keeps the spaces as typed, unlike the request; only the capitals are applied.
    this.storage.saveData(askedKey, asked);
    this.askedIban.set(asked);
    this.ui.showAlert(
      this.translate.instant(`${texts}.title.success`),
      this.translate.instant(`${texts}.description.success`),
    );
    return true;
  };
}
