import { DOCUMENT, Injectable, inject } from '@angular/core';
import { BackOffice } from '@app/core/http/back-office';
import { SessionRecord } from '@app/core/session/session-record';
import { prechatSettings } from './prechat-settings';

/** Global of the live chat's script, there once that script has loaded. */
interface ChatWindow {
  embedded_svc?: { settings?: object };
}

/** The key by which the live chat's agents find the member. Without it they ask. */
@Injectable({ providedIn: 'root' })
export class ChatKey {
  private readonly backOffice = inject(BackOffice);
  private readonly session = inject(SessionRecord);
  private readonly window = inject(DOCUMENT).defaultView as ChatWindow | null;

  async getCleDeReconciliation(): Promise<{ success: boolean }> {
    const reply = await this.backOffice.get<string | null>(
      '/backoffice/api/cleReconciliationUtilisateur',
    );
    if (!reply.success || reply.status !== 200) return { success: false };
    this.session.patchSession({ cleReconciliationUtilisateur: reply.data ?? '' });
    // The chat's own start reads the session record; a chat that runs already is told here.
    const settings = this.window?.embedded_svc?.settings;
    if (settings) Object.assign(settings, prechatSettings(this.session.readSession()));
    return { success: true };
  }
}
