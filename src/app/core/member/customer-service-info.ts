import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { SETTINGS } from '../configuration/settings';
import { apiOptions, apiResponseOptions } from '../http/api-options';
import { pathSegment } from '../http/path-segment';
import { type ServiceResult, toServiceResult } from '../http/service-result';
import { PlatformService } from '../platform/platform-service';
import { ErrorService } from '../popup/error-service';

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
  /** `heure` is a label, `tempsAttente` a number of minutes. */
  heureOuvertureList: { heure: string; ouvert: boolean; tempsAttente: number }[];
}

/** How and when the member reaches customer service. */
@Injectable({ providedIn: 'root' })
export class CustomerServiceInfo {
  private readonly http = inject(HttpClient);
  private readonly platform = inject(PlatformService);
  private readonly errors = inject(ErrorService);
  private readonly sandrelContact = inject(SETTINGS).sandrelContact;

  async getContactInfo(): Promise<ServiceResult<ContactInfo>> {
    try {
      const { status, body } = await firstValueFrom(
        this.http.get<ContactSite[]>('/backoffice/api/contact/site/', apiResponseOptions()),
      );
      if (status !== 200) return { success: false };
      const { adresse, fax, email, telephone, site }: ContactSite = body?.[0] ?? {};
      const data = {
        address: adresse || '',
        fax: fax || '',
        email: email || '',
        phone: telephone || '',
        hasHistogram: site?.afficherHistogramme ?? false,
        ...(this.platform.isSandrel() && this.sandrelContact),
      };
      return { success: true, data };
    } catch (failure) {
      this.errors.httpError(failure);
      return { success: false };
    }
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
}
