import { DOCUMENT, Injectable, inject } from '@angular/core';
import { PhoneBridge } from './phone-bridge';
import { PlatformService } from './platform-service';

/** Files travel as Base64 text; a text that is none, or empty, makes this throw. */
export function base64ToBlob(base64: string, type: string): Blob {
  if (!base64) throw new Error('Empty document');
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  return new Blob([bytes], { type });
}

function blobToBase64(blob: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve((reader.result as string).split(',')[1]);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

/** Hands files to the person: a download in a browser; in the phone app the file is kept and opened. */
@Injectable({ providedIn: 'root' })
export class SaveFile {
  private readonly platform = inject(PlatformService);
  private readonly phone = inject(PhoneBridge);
  private readonly document = inject(DOCUMENT);
  private readonly window = this.document.defaultView!;

  /** `name` has its extension. A Base64 text needs its type. Fails when the phone cannot write. */
  async save(content: Blob | string, name: string, type = 'application/pdf'): Promise<void> {
    const blob = typeof content === 'string' ? base64ToBlob(content, type) : content;
    if (!this.platform.isAppMobile()) return this.download(blob, name);
    await this.phone.writeFile(name, await blobToBase64(blob));
    await this.openOnPhone(name, blob.type);
  }

  /** Opens a file that the phone keeps; one that no application there can read goes to the browser. */
  async openOnPhone(name: string, type: string): Promise<void> {
    const uri = await this.phone.getFileUri(name);
    await this.phone.openFile(uri, type).catch(() => this.window.open(uri, '_blank'));
  }

  private download(blob: Blob, name: string): void {
    const address = URL.createObjectURL(blob);
    const link = this.document.createElement('a');
    link.href = address;
    link.download = name;
    link.click();
    setTimeout(() => URL.revokeObjectURL(address));
  }
}
