/*
 * Queues the notices of the home page so that each waits for the promise of the one before. Every
 * public method decides whether and what to show, then hands an opening function to openNext. The
 * queue belongs to a root service and so outlives a single visit to the page. Its order is that of
 * the calls to openNext, which for the SMS notice comes only after its requests.
 */
import { type DestroyRef, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslateService } from '@ngx-translate/core';
import { ModalService } from '@app/core/modal/modal-service';
import { PopupService } from '@app/core/popup/popup-service';
import { UIService } from '@app/core/popup/ui-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { withTexts } from '@app/core/translation/with-texts';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';

/** Outlasts a sign-out: the notice is due once on a device. */
const smsNoticeShown = 'showPopupMfaSms';

/** What members are told when they arrive at their home, each notice above the one before. */
@Injectable({ providedIn: 'root' })
export class ArrivalNotices {
  private readonly modals = inject(ModalService);
  private readonly popups = inject(PopupService);
  private readonly ui = inject(UIService);
  private readonly storage = inject(LocalStorageService);
  private readonly translate = inject(TranslateService);
  private readonly router = inject(Router);
  private readonly users = inject(EmployeeAreaUserService);
  private readonly member = inject(Store).selectSignal(selectMember);
  /**
   * The queue starts with a promise that withTexts resolves. Before the translations are there,
   * instant would return the bare keys.
   */
  private opened = new Promise<void>((resolve) => withTexts(this.translate, resolve));

  /** The insured person sends a proof of the account; others type it themselves. */
  askForRefundAccount(isInsured: boolean): void {
    const screen = isInsured ? 'mes-demandes/transmettre-un-justificatif/RIB' : 'edit-identite';
    this.openNext(() =>
      this.modals.showModal({
        modalId: 'modal-iban',
        modalClass: 'drh-place modal-portability',
        modalTitle: 'employeeArea.collect-iban.popup.title',
        modalContent: 'employeeArea.collect-iban.popup.text',
        modalBtns: [
          { text: 'apprate.popup.later', class: 'btn btn-secondary', func: () => undefined },
          {
            text: 'Ok',
            class: 'btn btn-primary',
            func: () => this.router.navigateByUrl(`/mon-espace/${screen}`),
          },
        ],
      }),
    );
  }

  /** Codes can come by SMS as well. The settings let those choose who sign in with one, and have a mobile number. */
  async showPopupMfaSms(page: DestroyRef): Promise<void> {
    // Leaving here stores nothing, so a member who adds a number later is still considered.
    if (this.storage.getData(smsNoticeShown) || !this.member()?.user.contact.mobile) return;
    const mfa = await this.users.getMfa();
    // Without a code, or when the first request fails, its own result stands in for the second.
    // The check below thus covers both: any failure, or a page left meanwhile, ends without the
    // mark and the next visit asks again.
    const sms = mfa.success && mfa.data ? await this.users.getMfaSms() : mfa;
    if (!sms.success || page.destroyed) return;
    // Stored even when no notice is due, which spares later visits both requests.
    this.storage.saveData(smsNoticeShown, true);
    // Whoever gets theirs by SMS has chosen already.
    if (!mfa.data || sms.data) return;
    // Called from within the queued function, so the texts are looked up when the notice opens,
    // after the queue has waited for them.
    const text = (name: string): string =>
      this.translate.instant(`mfa.sms.available.alert.${name}`);
    const line = (number: number) => text(`message.${number}`);
    this.openNext(() =>
      this.popups.showPopup(
        text('title'),
        `<p>${line(1)}</p>` +
          `<p><strong>SMS</strong><br>${line(2)}<br><strong>E-mail</strong></p>` +
          `<p>${line(3)}<br>${line(4)}</p>`,
        'employeeArea-popup-login employeeArea-popup-mfa',
        [
          { text: text('cancel'), role: 'cancel', cssClass: 'button-default' },
          { text: text('ok'), role: 'confirm', cssClass: 'button-positive' },
        ],
        ({ role }) => {
          if (role === 'confirm') void this.router.navigateByUrl('/mon-espace/mes-parametres');
        },
      ),
    );
  }

  /**
   * The texts are looked up when its turn comes, not at the time of the call.
   */
  tellOfClosedContract(): void {
    this.openNext(async () =>
      this.ui.showAlert(
        this.translate.instant('message.isRadie.title'),
        this.translate.instant('message.isRadie.message'),
      ),
    );
  }

  private openNext(open: () => Promise<void>): void {
    // Passing open for both outcomes keeps the queue going: a notice that fails does not hold back
    // the next. The field then holds the promise of the newest notice, so a third waits for the
    // second.
    this.opened = this.opened.then(open, open);
  }
}
