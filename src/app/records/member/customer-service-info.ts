import { Injectable, inject } from '@angular/core';
import { addressLines } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { BackOffice } from '@app/core/http/back-office';
import { pathSegment } from '@app/core/http/path-segment';
import { readAnswer } from '@app/core/http/read-answer';
import type { ServiceResult } from '@app/core/http/service-result';
import { PlatformService } from '@app/core/platform/platform-service';

export interface ContactInfo {
  /** May hold HTML line breaks. */
  address: string;
  fax: string;
  email: string;
  phone: string;
  /** Whether the contact page shows the load of the call centre. */
  hasHistogram: boolean;
}

interface ContactSite {
  adresse?: string;
  fax?: string;
  email?: string;
  telephone?: string;
  site?: { afficherHistogramme?: boolean };
}

/** How busy the call centre is on one day. */
export interface OpeningHours {
  id: number;
  jour: string;
  site: string;
  /** `heure` is a label, `tempsAttente` a number of minutes, at times as text. */
  heureOuvertureList: { heure: string; ouvert: boolean; tempsAttente: number | string }[];
}

/** How and when the member reaches customer service. */
@Injectable({ providedIn: 'root' })
export class CustomerServiceInfo {
  private readonly backOffice = inject(BackOffice);
  private readonly platform = inject(PlatformService);
  private readonly company = inject(SETTINGS).company;

  getContactInfo(): Promise<ServiceResult<ContactInfo>> {
    return readAnswer(
      this.backOffice.get<ContactSite[] | null>('/backoffice/api/contact/site/'),
      (sites) => this.readContactInfo(sites?.[0] ?? {}),
    );
  }

  /** `day` is a French weekday, "Lundi" to "Vendredi". */
  getInfluence(day: string) {
    return this.backOffice.get<OpeningHours>(
      `/backoffice/api/horaire/ouverture/site/wa/jour/${pathSegment(day)}`,
    );
  }

  private readContactInfo({ adresse, fax, email, telephone, site }: ContactSite): ContactInfo {
    return {
      address: adresse || '',
      fax: fax || '',
      email: email || '',
      phone: telephone || '',
      hasHistogram: site?.afficherHistogramme ?? false,
      ...(this.platform.isSandrel() && this.companyContact()),
    };
  }

  /** The second brand's own, whatever the back office answers. */
  private companyContact() {
    const { headOffice, customerService } = this.company;
    const { email, phone } = customerService;
    return { address: addressLines(headOffice).join('<br>'), email, phone };
  }
}
