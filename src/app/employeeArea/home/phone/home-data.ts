import type { Signal } from '@angular/core';
import type { LastRefundItem } from '../dashboard/last-refund-item';
import type { NetworkDisplay } from '../dashboard/network-display';
import type { PartnerPortal } from '../dashboard/partner-portal';

/** What the member's home hands to its phone layout. */
export interface HomeData {
  /** Null when they could not be had. */
  readonly owlItems: Signal<LastRefundItem[] | null>;
  readonly reseau: Signal<NetworkDisplay | undefined>;
  readonly axaunip: Signal<PartnerPortal | undefined>;
  readonly insuranceIsPromotingTeleconsult: Signal<boolean>;
}
