/*
 * Checks whether a booklet exists for the given login and offers a button only if so. The document
 * itself is fetched on the click, behind the loader, and then handed to the PDF service under a
 * translated file name.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PDFService } from '@app/core/pdf/pdf-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { MembershipUserService } from '@app/records/enrolment/membership-user-service';

/** Opens the company's booklet about what its plan covers, where there is one. */
@Component({
  selector: 'quorvane-welcome-booklet',
  imports: [TranslatePipe],
  template: `
    @if (exists.answer()) {
      <button type="button" class="btn btn-link" (click)="getWelcomeDoc()">
        <span class="im-livret"></span>{{ 'membership.stepMutuelle.compare' | translate }}
      </button>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WelcomeBooklet {
  readonly login = input.required<string>();

  private readonly service = inject(MembershipUserService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly pdf = inject(PDFService);
  private readonly translate = inject(TranslateService);

  /**
   * Receives the input signal itself, not its value: a required input cannot be read yet while the
   * fields are being initialised.
   */
  protected readonly exists = screenLoad(
    this.login,
    (login) => this.service.isLivretAccueilExist(login),
    { spinner: false, quiet: true },
  );

  protected async getWelcomeDoc(): Promise<void> {
    const result = await this.loader.withLoader(() => this.service.getLivretAccueil(this.login()));
    // A failed load ends here, so the PDF service is reached only with a document to open.
    if (!this.errors.isDone(result)) return;
    const name: string = this.translate.instant('membership.pdf.filename.welcomeDoc');
    this.pdf.openPDFForWeb(result.data, name);
  }
}
