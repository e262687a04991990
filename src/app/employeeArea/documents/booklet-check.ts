import { DOCUMENT, Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { EmployeeAreaPdfService } from './employee-area-pdf-service';

/** The virtual assistant looks under this name in the storage when an event of this name tells it to. */
const assistantKey = 'chatbot_livret';

/** Finds out whether the member has a welcome booklet, for the screens and for the virtual assistant. */
@Injectable({ providedIn: 'root' })
export class BookletCheck {
  private readonly documents = inject(EmployeeAreaPdfService);
  private readonly storage = inject(LocalStorageService);
  private readonly window = inject(DOCUMENT).defaultView!;

  async run(): Promise<void> {
    const { isExist } = await this.documents.isWelcomeDocumentExist();
    this.storage.saveData(assistantKey, isExist);
    this.window.dispatchEvent(new Event(assistantKey));
  }
}
