/*
 * Offers the leaflet on keeping the cover after leaving an employer, and the routes for sending in
 * the two proofs. The leaflet's path is fixed at creation from the brand, and a click then takes
 * one of two ways: a browser opens it under the web address, while the mobile app fetches it as a
 * blob and passes it to the PDF service.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { ENVIRONMENT } from '@app/core/configuration/environment';
import { BackOffice } from '@app/core/http/back-office';
import { PDFService } from '@app/core/pdf/pdf-service';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { SEND_PROOF_SLUG } from '@app/core/reference/app-constants';
import { Page } from '@app/ui/page/page';

/**
 * Builds router commands; the type of proof becomes the last segment of the path.
 */
const proofRequest = (type: string) => ['/mon-espace/mes-demandes', SEND_PROOF_SLUG, type];

/** How members who left their employer keep their cover: the two proofs to send. */
@Component({
  selector: 'quorvane-portability',
  imports: [Page, RouterLink, TranslatePipe],
  templateUrl: './portability.html',
  styleUrl: './portability.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Portability {
  private readonly platform = inject(PlatformService);
  private readonly pdf = inject(PDFService);
  private readonly errors = inject(ErrorService);
  private readonly backOffice = inject(BackOffice);
  private readonly webAppUrl = inject(ENVIRONMENT).webAppUrl;

  protected readonly entitlementRequest = proofRequest('ATTESTATION_INSCRIPTION_POLE_EMPLOI');
  protected readonly paymentRequest = proofRequest('INDEMNISATION_POLE_EMPLOI');

  /**
   * Stays relative because the two ways need different forms: the browser gets `webAppUrl` in
   * front, the app requests it as it is.
   */
  protected readonly link = `/assets/pdf/bulletininfo_salarie_portabilite_${
    this.platform.isSandrel() ? 'sandrel' : 'quorvane'
  }_062021.pdf`;

  protected async openPortability(): Promise<void> {
    if (!this.platform.isAppMobile()) {
      this.platform.openUrlInExternalBrowser(this.webAppUrl + this.link, true);
      return;
    }
    // The application carries the leaflet along: this works without a connection.
    const leaflet = await this.backOffice.get<Blob>(this.link, { as: 'blob' });
    // `data` is the leaflet only after a success, so a failed fetch ends here and opens nothing.
    if (!this.errors.isDone(leaflet)) return;
    await this.pdf.openPDFForAppMobile(leaflet.data, 'bulletin-portabilite.pdf');
  }
}
