/*
 * Opens several kinds of popup with fixed texts, each from its own button. Only `ask` waits for an
 * answer and acts on it; the other methods open theirs and return, so what is chosen there changes
 * nothing here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ModalService } from '@app/core/modal/modal-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { PopupService } from '@app/core/popup/popup-service';
import { UIService } from '@app/core/popup/ui-service';

@Component({
  selector: 'quorvane-popups-sample',
  template: `
    <section class="card">
      <header class="card-head"><h2>Popups</h2></header>
      <div class="card-body">
        <div class="btn-row">
          <button type="button" class="btn btn-secondary" (click)="showAlert()">Alert</button>
          <button type="button" class="btn btn-secondary" (click)="showChoice()">Choice</button>
          <button type="button" class="btn btn-secondary" (click)="ask()">Question</button>
          <button type="button" class="btn btn-secondary" (click)="showPhoneChoice()">Phone</button>
          <button type="button" class="btn btn-secondary" (click)="showModal()">Modal</button>
          <button type="button" class="btn btn-secondary" (click)="loader.show(2000)">
            Loader
          </button>
        </div>
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PopupsSample {
  /**
   * Not private, because the template calls `loader.show` itself; the other services are used by
   * the methods alone.
   */
  protected readonly loader = inject(LoaderService);
  private readonly modals = inject(ModalService);
  private readonly popups = inject(PopupService);
  private readonly ui = inject(UIService);

  protected showAlert(): void {
    this.ui.showAlert('Une erreur est survenue.', 'Veuillez réessayer.');
  }

  /**
   * The message is markup, not plain text. `void` says that the result is left unread on purpose,
   * so neither role leads to anything here.
   */
  protected showChoice(): void {
    void this.popups.showPopup(
      "Valider l'adhésion",
      '<p class="icon-success"><span class="im-check"></span></p><p>Vous êtes sur le point de valider l’adhésion de <b>Hugo Martin</b>.</p><p>Confirmez-vous ?</p>',
      'employeeArea-popup-login',
      [
        { text: 'Annuler', role: 'cancel', cssClass: 'button-secondary' },
        { text: 'Confirmer', role: 'confirm', cssClass: 'button-positive' },
      ],
    );
  }

  protected async ask(): Promise<void> {
    // The labels name what each answer does. Here "Annuler" belongs to `yes`, the answer that goes
    // through with it, whereas in `showChoice` it is the label of the button that backs out.
    const answers = { yes: "Annuler l'adhésion", no: 'Retour', danger: true };
    const text = 'Ses données seront effacées.';
    // The method stops here until the question is answered; the alert follows only if the answer
    // was yes.
    const isSure = await this.ui.ask("Annuler l'adhésion de Hugo Martin ?", text, answers);
    if (isSure) this.ui.showAlert('', "L'adhésion est annulée.");
  }

  /**
   * The picture, the title and the text go in as one piece of markup. "Plus tard" has no role,
   * which sets it apart from both refusing and accepting.
   */
  protected showPhoneChoice(): void {
    this.ui.showMobilePopupChoice(
      '<img src="assets/images/onboarding/touchid_quorvane.png" alt=""><h2>Activez le Touch ID</h2>' +
        '<p>Accédez plus rapidement à Mon Espace Quorvane avec votre empreinte digitale.</p>',
      [
        { text: 'Non', role: 'cancel', cssClass: 'custom-cancel' },
        { text: "J'active le Touch ID", role: 'confirm', cssClass: 'custom' },
        { text: 'Plus tard', cssClass: 'link' },
      ],
    );
  }

  /**
   * Title, text and first button are given as translation keys, while 'Ok' is plain text. The two
   * functions do nothing, as the sample has no work to do after a press.
   */
  protected showModal(): void {
    void this.modals.showModal({
      modalTitle: 'employeeArea.collect-iban.popup.title',
      modalContent: 'employeeArea.collect-iban.popup.text',
      modalBtns: [
        { text: 'apprate.popup.later', class: 'btn btn-secondary', func: () => undefined },
        { text: 'Ok', class: 'btn btn-primary', func: () => undefined },
      ],
    });
  }
}
