import { Injectable, inject } from '@angular/core';
import { SETTINGS } from '../configuration/settings';
import type { LoginRecord } from '../session/login-record';
import { decryptText, encryptText } from './openssl-cipher';

const rememberedLogin = 'rememberMe.emailAddress';

/** Everything the browser keeps between page loads, encrypted under readable keys. */
@Injectable({ providedIn: 'root' })
export class LocalStorageService {
  private readonly passphrase = inject(SETTINGS).storagePassphrase;
  /** What is stored now and was decrypted already: each page reads the session record a dozen times. */
  private readonly decrypted = new Map<string, { stored: string; text: string }>();

  saveData(key: string, value: unknown): void {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value ?? '');
    localStorage.setItem(key, this.encrypt(text));
  }

  /** The stored text, empty when absent or unreadable; the session record comes back parsed. */
  getData(key: 'login'): LoginRecord | '';
  getData(key: string): string;
  getData(key: string): string | LoginRecord {
    const stored = localStorage.getItem(key);
    if (!stored) return '';
    try {
      const known = this.decrypted.get(key);
      const text = known?.stored === stored ? known.text : this.decrypt(stored);
      this.decrypted.set(key, { stored, text });
      return key === 'login' && text ? (JSON.parse(text) as LoginRecord) : text;
    } catch {
      return '';
    }
  }

  removeData(key: string): void {
    localStorage.removeItem(key);
    this.decrypted.delete(key);
  }

  /** Empties the storage of the whole origin, except the login that the user asked to remember. */
  clearData(): void {
    const remembered = this.getData(rememberedLogin);
    localStorage.clear();
    this.decrypted.clear();
    if (remembered) this.saveData(rememberedLogin, remembered);
  }

  encrypt(text: string): string {
    return encryptText(text, this.passphrase);
  }

  decrypt(text: string): string {
    return decryptText(text, this.passphrase);
  }
}
