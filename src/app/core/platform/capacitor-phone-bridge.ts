/*
 * Carries out what PhoneBridge promises with Capacitor plugins, and keeps no state of its own.
 * Files go by bare names, which one helper places in the application's data directory, so that
 * writing, reading, locating and deleting meet at the same file. Opening takes a whole path
 * instead. A failed file operation rejects for the caller to handle, while a failed check of the
 * person simply answers false.
 */
import { BiometricAuth, BiometryType } from '@aparajita/capacitor-biometric-auth';
import { SecureStorage } from '@aparajita/capacitor-secure-storage';
import { FileOpener } from '@capacitor-community/file-opener';
import { App } from '@capacitor/app';
import { Capacitor } from '@capacitor/core';
import { Dialog } from '@capacitor/dialog';
import { Directory, Filesystem } from '@capacitor/filesystem';
import { Keyboard } from '@capacitor/keyboard';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar, Style } from '@capacitor/status-bar';
import { type BiometricKind, PhoneBridge } from './phone-bridge';

/**
 * A style is named after the background it suits: Light gives dark text, Dark gives light text.
 * The keys also form the parameter type of `setStatusBarStyle`.
 */
const statusBarStyles = { LIGHT: Style.Light, DARK: Style.Dark, DEFAULT: Style.Default };

const faceKinds = [
  BiometryType.faceId,
  BiometryType.faceAuthentication,
  BiometryType.irisAuthentication,
];

const inDataDirectory = (path: string) => ({ path, directory: Directory.Data });

/** The phone under the application. Only the phone app loads this file and its plugins. */
export class CapacitorPhoneBridge extends PhoneBridge {
  onBackButton(listener: (canGoBack: boolean) => void): void {
    // Once something listens, Capacitor no longer goes back by itself: the listener has to
    // navigate or leave the application.
    void App.addListener('backButton', ({ canGoBack }) => listener(canGoBack));
  }

  exitApp(): void {
    void App.exitApp();
  }

  hideSplashScreen(): Promise<void> {
    return SplashScreen.hide();
  }

  setStatusBarStyle(style: keyof typeof statusBarStyles): Promise<void> {
    return StatusBar.setStyle({ style: statusBarStyles[style] });
  }

  onKeyboard(listener: (isOpen: boolean) => void): () => void {
    const listening = [
      Keyboard.addListener('keyboardDidShow', () => listener(true)),
      Keyboard.addListener('keyboardDidHide', () => listener(false)),
    ];
    // Adding a listener resolves to its handle later. Waiting for each handle here removes the
    // listener even when the listening ends before it was fully added.
    return () => listening.forEach((added) => void added.then((handle) => handle.remove()));
  }

  alert(message: string, title = ''): Promise<void> {
    return Dialog.alert({ title, message });
  }

  async writeFile(name: string, base64: string): Promise<void> {
    // Without an encoding the plugin takes the text for Base64 and writes the bytes behind it.
    // `readFile` names none either, and so gets Base64 back.
    await Filesystem.writeFile({ ...inDataDirectory(name), data: base64 });
  }

  async readFile(name: string): Promise<string> {
    return (await Filesystem.readFile(inDataDirectory(name))).data as string;
  }

  async getFileUri(name: string): Promise<string> {
    return (await Filesystem.getUri(inDataDirectory(name))).uri;
  }

  deleteFile(name: string): Promise<void> {
    return Filesystem.deleteFile(inDataDirectory(name));
  }

  openFile(filePath: string, contentType: string): Promise<void> {
    return FileOpener.open({ filePath, contentType });
  }

  async askForStorage(): Promise<void> {
    if (Capacitor.getPlatform() !== 'android') return;
    const { publicStorage } = await Filesystem.checkPermissions();
    // What remains is a question not yet settled. A refusal counts as an answer, so people who
    // said no are not asked again here.
    const isDecided = publicStorage === 'granted' || publicStorage === 'denied';
    if (!isDecided) await Filesystem.requestPermissions();
  }

  getSecret(key: string): Promise<string | null> {
    return SecureStorage.getItem(key);
  }

  setSecret(key: string, value: string): Promise<void> {
    return SecureStorage.setItem(key, value);
  }

  clearSecrets(): Promise<void> {
    return SecureStorage.clear();
  }

  async biometricKind(): Promise<BiometricKind> {
    const { isAvailable, biometryType, biometryTypes } = await BiometricAuth.checkBiometry();
    if (!isAvailable || biometryType === BiometryType.none) return 'none';
    // Several kinds count as `face` whichever comes first: fingerprint and face together give
    // `face`, a fingerprint alone gives `finger`.
    return biometryTypes.length > 1 || faceKinds.includes(biometryType) ? 'face' : 'finger';
  }

  async verifyPerson(cancelTitle: string): Promise<boolean> {
    try {
      // The device's own code or pattern is accepted too, so true does not prove that a finger or
      // face was read. Cancelling and failing both end in false.
      await BiometricAuth.authenticate({ cancelTitle, allowDeviceCredential: true });
      return true;
    } catch {
      return false;
    }
  }
}
