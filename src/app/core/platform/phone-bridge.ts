import { Injectable } from '@angular/core';

export type BiometricKind = 'none' | 'finger' | 'face';

/** What the application asks of the phone. In a browser every part of it is absent. */
@Injectable({ providedIn: 'root', useFactory: () => new WebPhoneBridge() })
export abstract class PhoneBridge {
  abstract onBackButton(listener: (canGoBack: boolean) => void): void;
  abstract exitApp(): void;
  abstract hideSplashScreen(): Promise<void>;
  abstract setStatusBarStyle(style: 'LIGHT' | 'DARK' | 'DEFAULT'): Promise<void>;
  /** Calls back with whether the keyboard is open; the result ends the listening. */
  abstract onKeyboard(listener: (isOpen: boolean) => void): () => void;
  abstract alert(message: string, title?: string): Promise<void>;

  abstract writeFile(name: string, base64: string): Promise<void>;
  /** Fails when there is no such file. */
  abstract readFile(name: string): Promise<string>;
  abstract getFileUri(name: string): Promise<string>;
  abstract deleteFile(name: string): Promise<void>;
  abstract openFile(uri: string, contentType: string): Promise<void>;
  /** Android asks people before an application may keep files for them; once is enough. */
  abstract askForStorage(): Promise<void>;

  abstract getSecret(key: string): Promise<string | null>;
  abstract setSecret(key: string, value: string): Promise<void>;
  abstract clearSecrets(): Promise<void>;

  abstract biometricKind(): Promise<BiometricKind>;
  /** Resolves whether the person was recognised. */
  abstract verifyPerson(cancelLabel: string): Promise<boolean>;
}

const absent = () => Promise.reject(new Error('No phone under this page'));

/** The bridge of a browser page: nothing is stored, nothing is there. */
class WebPhoneBridge extends PhoneBridge {
  onBackButton = () => undefined;
  exitApp = () => undefined;
  hideSplashScreen = () => Promise.resolve();
  setStatusBarStyle = () => Promise.resolve();
  onKeyboard = () => () => undefined;
  alert = (message: string, title = '') =>
    Promise.resolve(window.alert(`${title}\n${message}`.trim()));
  writeFile = absent;
  readFile = absent;
  getFileUri = absent;
  deleteFile = absent;
  openFile = absent;
  askForStorage = () => Promise.resolve();
  getSecret = () => Promise.resolve(null);
  setSecret = () => Promise.resolve();
  clearSecrets = () => Promise.resolve();
  biometricKind = () => Promise.resolve('none' as const);
  verifyPerson = () => Promise.resolve(false);
}
