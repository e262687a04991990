/*
 * Shows an insurer's portal as a card and hands the chosen link to the external browser. The
 * portal input is required, while partnerPortal returns undefined for insurers without an entry,
 * so a parent has to leave the card out for those.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import type { PartnerPortal } from './partner-portal';

/** Leads to the health services of the member's insurer. */
@Component({
  selector: 'quorvane-portail-axa-unip',
  imports: [TranslatePipe],
  templateUrl: './portail-axa-unip.html',
  styleUrl: './portail-axa-unip.scss',
  host: { class: 'card' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PortailAxaUnip {
  readonly axaunip = input.required<PartnerPortal>();

  private readonly platform = inject(PlatformService);

  protected clickAxaUnip(link: string): void {
    this.platform.openUrlInExternalBrowser(link, true);
  }
}
