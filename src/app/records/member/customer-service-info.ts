import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { addressLines } from '@app/core/configuration/company';
import { SETTINGS } from '@app/core/configuration/settings';
import { apiOptions } from '@app/core/http/api-options';
import { pathSegment } from '@app/core/http/path-segment';
import { type ServiceResult, toServiceResult } from '@app/core/http/service-result';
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
  private readonly http = inject(HttpClient);
  private readonly platform = inject(PlatformService);
  private readonly company = inject(SETTINGS).company;

  getContactInfo(): Promise<ServiceResult<ContactInfo>> {
    return toServiceResult(this.readContactInfo());
  }

  /** `day` is a French weekday, "Lundi" to "Vendredi". */
  getInfluence(day: string) {
    return toServiceResult(
      firstValueFrom(
        this.http.get<OpeningHours>(
          `/backoffice/api/horaire/ouverture/site/wa/jour/${pathSegment(day)}`,
          apiOptions(),
        ),
      ),
    );
  }

  private async readContactInfo(): Promise<ContactInfo> {
    const answer = this.http.get<ContactSite[]>('/backoffice/api/contact/site/', apiOptions());
    const { adresse, fax, email, telephone, site } = (await firstValueFrom(answer))?.[0] ?? {};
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
