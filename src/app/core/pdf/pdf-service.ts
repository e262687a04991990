import { DOCUMENT, Injectable, inject } from '@angular/core';
import { PhoneBridge } from '../platform/phone-bridge';
import { PlatformService } from '../platform/platform-service';
import { ErrorService } from '../popup/error-service';
import { LoaderService } from '../popup/loader-service';

const pdfType = 'application/pdf';

/** Files travel as Base64 text; a text that is none makes this throw. */
export function base64ToBlob(base64: string, type: string): Blob {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type });
}

/** Throws for what cannot be a document. */
function pdfOf(base64: string): Blob {
  if (!base64) throw new Error('Empty document');
  return base64ToBlob(base64, pdfType);
}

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
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView!;
  private readonly isAppMobile = this.platform.isAppMobile();

  /** `name` is the document's title, without extension. */
  openPDFForWeb(base64: string, name: string): void {
    this.reportFailure(() => this.openInBrowser(base64, name));
  }

  /** `fileName` has its extension. */
  downloadPDFForWeb(base64: string, fileName: string): void {
    this.reportFailure(() => {
      const address = URL.createObjectURL(pdfOf(base64));
      const link = this.document.createElement('a');
      link.href = address;
      link.download = fileName;
      link.click();
      setTimeout(() => URL.revokeObjectURL(address));
    });
  }

  async openPDFForAppMobile(base64: string, fileName: string): Promise<void> {
    await this.whileLoading(async () => {
      pdfOf(base64);
      await this.phone.writeFile(fileName, base64);
      await this.openFile(fileName);
    });
  }

  async openPdfFromMobileDevice(fileName: string): Promise<void> {
    if (this.isAppMobile) await this.whileLoading(() => this.openFile(fileName));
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
    const file = pdfOf(base64);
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

  private async openFile(fileName: string): Promise<void> {
    const { uri } = await this.getMobileUriPath(fileName);
    await this.phone.openFile(uri, pdfType).catch(() => this.window.open(uri, '_blank'));
  }

  private reportFailure(work: () => void): void {
    try {
      work();
    } catch (failure) {
      this.errors.httpError(failure);
    }
  }

  private async whileLoading(work: () => Promise<void>): Promise<void> {
    await this.loader.withLoader(work).catch((failure: unknown) => this.errors.httpError(failure));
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
