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
  private readonly platform = inject(PlatformService);
  private readonly loader = inject(LoaderService);
  private readonly errors = inject(ErrorService);
  private readonly phone = inject(PhoneBridge);
  private readonly files = inject(SaveFile);
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView!;
  private readonly isAppMobile = this.platform.isAppMobile();
  private readonly reportFailure = (failure: unknown) => this.errors.httpError(failure);

  /** In the browser under its title, in the phone app as a file. */
  async show(base64: string, title: string, fileName = `${title}.pdf`): Promise<void> {
    if (this.isAppMobile) await this.openPDFForAppMobile(base64, fileName);
    else this.openPDFForWeb(base64, title);
  }

  /** `name` is the document's title, without extension. */
  openPDFForWeb(base64: string, name: string): void {
    try {
      this.openInBrowser(base64, name);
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

  private openInBrowser(base64: string, name: string): void {
    const file = base64ToBlob(base64, pdfType);
    const browser = this.platform.getBrowser().name.toLowerCase();
    if (browser === 'firefox' && !this.platform.isMobile()) {
      this.replacePage(base64, name);
      return;
    }
    const address = URL.createObjectURL(file);
    // The browser refuses the new tab when the click that asked for the document is long past.
    const newTab = browser === 'chrome' ? this.window.open(address, '_blank') : null;
    if (!newTab) this.window.open(address, '_self');
  }

  private async whileLoading(work: () => Promise<void>): Promise<void> {
    await this.loader.withLoader(work).catch(this.reportFailure);
  }

  /** Desktop Firefox gets the document in place of the application, which a reload brings back. */
  private replacePage(base64: string, name: string): void {
    const address = `data:${pdfType};base64,${base64}`;
    const viewer = this.document.createElement('object');
    const fallback = this.document.createElement('embed');
    Object.assign(viewer, { data: address, type: pdfType, name });
    Object.assign(fallback, { src: address, type: pdfType });
    for (const frame of [viewer, fallback]) {
      Object.assign(frame.style, { display: 'block', width: '100%', height: '100vh' });
    }
    viewer.append(fallback);
    this.document.title = name;
    this.document.body.style.margin = '0';
    this.document.body.replaceChildren(viewer);
  }
}
