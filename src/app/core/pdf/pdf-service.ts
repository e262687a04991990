import { DOCUMENT, Injectable, inject } from '@angular/core';
import { PhoneBridge } from '../platform/phone-bridge';
import { PlatformService } from '../platform/platform-service';
import { SaveFile, base64ToBlob } from '../platform/save-file';
import { ErrorService } from '../popup/error-service';
import { LoaderService } from '../popup/loader-service';

const pdfType = 'application/pdf';

/**
 * Shows the PDF files of the back office, and keeps some of them on the phone. It tells of a document
 * that cannot be opened: its callers need not.
 */
@Injectable({ providedIn: 'root' })
export class PDFService {
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly phone = inject(PhoneBridge);
  private readonly files = inject(SaveFile);
  private readonly window = inject(DOCUMENT).defaultView!;
  private readonly isAppMobile = inject(PlatformService).isAppMobile();
  private readonly reportFailure = (failure: unknown) => this.errors.httpError(failure);

  /** In the browser under its title, in the phone app as a file. */
  async show(base64: string, title: string, fileName = `${title}.pdf`): Promise<void> {
    if (this.isAppMobile) await this.openPDFForAppMobile(base64, fileName);
    else this.openPDFForWeb(base64, title);
  }

  /**
   * In a tab of its own; a page that stands for a document gives way to it (`_self`). `name` is the title,
   * without extension, under which some browsers save it.
   */
  openPDFForWeb(base64: string, name: string, target: '_blank' | '_self' = '_blank'): void {
    // A browser without a viewer would save it under a random name, and leave an empty tab. Older ones do not tell.
    if (this.window.navigator.pdfViewerEnabled === false) {
      void this.downloadPDFForWeb(base64, `${name}.pdf`);
      return;
    }
    try {
      const file = new File([base64ToBlob(base64, pdfType)], `${name}.pdf`, { type: pdfType });
      const address = URL.createObjectURL(file);
      // Browsers refuse a new tab when the press that asked for the document is long past.
      if (!this.window.open(address, target)) this.window.open(address, '_self');
    } catch (failure) {
      this.reportFailure(failure);
    }
  }

  /** `fileName` has its extension. */
  downloadPDFForWeb(base64: string, fileName: string): Promise<void> {
    return this.files.save(base64, fileName).catch(this.reportFailure);
  }

  /** `content` is Base64 text, or the file itself. */
  async openPDFForAppMobile(content: string | Blob, fileName: string): Promise<void> {
    await this.whileLoading(() => this.files.save(content, fileName));
  }

  async openPdfFromMobileDevice(fileName: string): Promise<void> {
    if (!this.isAppMobile) return;
    await this.whileLoading(() => this.files.openOnPhone(fileName, pdfType));
  }

  /** Keeps a document for the times without a connection. */
  async storePdfForMobileDevice(base64: string, fileName: string): Promise<void> {
    if (this.isAppMobile) await this.phone.writeFile(fileName, base64).catch(() => undefined);
  }

  checkPdfFromMobileDevice(fileName: string): Promise<boolean> {
    return this.phone.readFile(fileName).then(
      () => true,
      () => false,
    );
  }

  async getMobileUriPath(fileName: string): Promise<{ uri: string }> {
    return { uri: await this.phone.getFileUri(fileName) };
  }

  /** Resolves once the deletion was tried; a file that is not there is as good as deleted. */
  clearDeviceDataFile(fileName: string): Promise<void> {
    return this.phone.deleteFile(fileName).catch(() => undefined);
  }

  private async whileLoading(work: () => Promise<void>): Promise<void> {
    await this.loader.withLoader(work).catch(this.reportFailure);
  }
}
