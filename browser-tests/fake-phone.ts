/*
 * Stands in for the native half of a Capacitor app, so that a browser page behaves as if it ran on
 * a phone. `FakePhone.install` sends a starting state to `startNativeSide`, which runs in the page
 * and puts `Capacitor` and `fakePhone` on `window`. Plugin calls of the application then end in a
 * table of handlers that read and change that state. The test looks at it through `state()` and
 * sends events the other way through `emit`. Secrets and files are also written to
 * `sessionStorage`, from which the next load takes them back.
 */
import type { Page } from '@playwright/test';

type PhoneSystem = 'ios' | 'android';

/** Numbers as the biometric plugin reports them. */
const biometry = { none: 0, finger: 1, face: 2 };

/**
 * Travels into the page as an argument and back as a result, so it may hold only data that can be
 * serialised, no functions.
 */
interface PhoneState {
  system: PhoneSystem;
  biometryType: number;
  recognises: boolean;
  secrets: Record<string, string>;
  files: Record<string, string>;
  /** What the application did that a person would see. */
  alerts: string[];
  /**
   * File names without their folder, in the order of opening.
   */
  opened: string[];
  splashHidden: boolean;
  exited: boolean;
}

interface PhoneWindow extends Window {
  fakePhone: {
    state: PhoneState;
    emit(event: string, data: unknown): void;
  };
}

export interface FakePhoneOptions {
  system?: PhoneSystem;
  biometry?: keyof typeof biometry;
  /** Whether the fingerprint or face passes. */
  recognises?: boolean;
  secrets?: Record<string, string>;
  /** Base64 contents by file name. */
  files?: Record<string, string>;
}

/**
 * A phone under the page: the native side that the real plugins talk to, held in memory. Install it
 * before the page opens. What is stored outlives a reload, as it outlives a restart of the app.
 */
export class FakePhone {
  /**
   * Private, so that an instance comes from `install` and its page has the script.
   */
  private constructor(private readonly page: Page) {}

  static async install(page: Page, options: FakePhoneOptions = {}): Promise<FakePhone> {
    // Without options this is an iPhone with no biometry. `biometry: 'face'` becomes type 2;
    // `recognises` matters once the application asks for a fingerprint or face.
    const state: PhoneState = {
      system: options.system ?? 'ios',
      biometryType: biometry[options.biometry ?? 'none'],
      recognises: options.recognises ?? true,
      secrets: options.secrets ?? {},
      files: options.files ?? {},
      alerts: [],
      opened: [],
      splashHidden: false,
      exited: false,
    };
    // The script runs again at each load with this same starting state. That is why the page
    // itself has to keep what should outlive a reload.
    await page.addInitScript(startNativeSide, state);
    return new FakePhone(page);
  }

  /**
   * Gives a copy taken at this moment. Changing it does nothing to the phone, and later changes
   * need another call.
   */
  state(): Promise<PhoneState> {
    return this.page.evaluate(() => (window as unknown as PhoneWindow).fakePhone.state);
  }

  /**
   * Lasts until the next load, which brings back the value given to `install`.
   */
  async setRecognises(recognises: boolean): Promise<void> {
    await this.page.evaluate((value) => {
      (window as unknown as PhoneWindow).fakePhone.state.recognises = value;
    }, recognises);
  }

  /**
   * Reaches only listeners already added. If the application does not listen yet, the event is
   * lost.
   */
  pressBack(canGoBack: boolean): Promise<void> {
    return this.emit('backButton', { canGoBack });
  }

  showKeyboard(isOpen: boolean): Promise<void> {
    return this.emit(isOpen ? 'keyboardDidShow' : 'keyboardDidHide', {});
  }

  private async emit(event: string, data: unknown): Promise<void> {
    await this.page.evaluate(
      ([name, value]) => (window as unknown as PhoneWindow).fakePhone.emit(name as string, value),
      [event, data] as const,
    );
  }
}

/** Runs in the page before its own scripts, so it may use nothing from outside. */
function startNativeSide(initial: PhoneState): void {
  const storageKey = 'fakePhone';
  const stored = sessionStorage.getItem(storageKey);
  // What was stored replaces the starting secrets and files as a whole, without merging them.
  // Installed with one secret that the application then clears, the phone still has none after a
  // reload. Alerts, opened files and the flags start afresh.
  const state: PhoneState = stored ? { ...initial, ...JSON.parse(stored) } : initial;
  const keep = () => {
    // Read from `state` at each call, because clearing the secrets puts a new object in place of
    // the old one. A handler that changes either record must call `keep` afterwards, or a reload
    // undoes the change.
    const { secrets, files } = state;
    sessionStorage.setItem(storageKey, JSON.stringify({ secrets, files }));
  };
  const secretPrefix = 'capacitor-storage_';
  // "capacitor-storage_token" becomes "token". The first 18 characters are cut without a check, so
  // the key must carry the prefix.
  const secretName = (prefixedKey: string) => prefixedKey.slice(secretPrefix.length);
  const existingFile = (path: string) => {
    if (!(path in state.files)) throw new Error('File does not exist');
    return path;
  };

  type Options = Record<string, string>;
  // Plugin and method names must be those the real plugins call, since the headers below are built
  // from this table. `Keyboard` has no methods but must be listed, so that listeners can be added
  // to it.
  const plugins: Record<string, Record<string, (options: Options) => unknown>> = {
    App: { exitApp: () => (state.exited = true) },
    SplashScreen: { hide: () => (state.splashHidden = true) },
    StatusBar: { setStyle: () => undefined },
    Keyboard: {},
    Dialog: { alert: ({ title, message }) => state.alerts.push(`${title}\n${message}`.trim()) },
    Filesystem: {
      checkPermissions: () => ({ publicStorage: 'granted' }),
      writeFile: ({ path, data }) => {
        state.files[path] = data;
        keep();
        return { uri: `file:///data/${path}` };
      },
      readFile: ({ path }) => ({ data: state.files[existingFile(path)] }),
      getUri: ({ path }) => ({ uri: `file:///data/${path}` }),
      deleteFile: ({ path }) => {
        delete state.files[existingFile(path)];
        keep();
      },
    },
    FileOpener: {
      open: ({ filePath }) => state.opened.push(existingFile(filePath.replace(/.*\//, ''))),
    },
    SecureStorage: {
      // An unknown key gives null and not an error.
      internalGetItem: ({ prefixedKey }) => ({
        data: state.secrets[secretName(prefixedKey)] ?? null,
      }),
      internalSetItem: ({ prefixedKey, data }) => {
        state.secrets[secretName(prefixedKey)] = data;
        keep();
      },
      internalClearItemsWithPrefix: () => {
        state.secrets = {};
        keep();
      },
    },
    BiometricAuthNative: {
      // Type 0 means that there is no biometry, with an empty list; type 2 gives `[2]`.
      checkBiometry: () => ({
        isAvailable: state.biometryType !== 0,
        biometryType: state.biometryType,
        biometryTypes: state.biometryType ? [state.biometryType] : [],
      }),
      // Returning normally means that the person was recognised. The flag is read at each attempt,
      // so `setRecognises` counts from the next one.
      internalAuthenticate: () => {
        if (!state.recognises) throw new Error('Not recognised');
      },
    },
  };

  const listeners: { id: string; event: string; tell: (data: unknown) => void }[] = [];
  // Capacitor learns from `PluginHeaders` which methods the native side has. Those marked
  // "promise" are called through `nativePromise`, those marked "callback" through
  // `nativeCallback`.
  const native = {
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: [
        ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
        { name: 'addListener', rtype: 'callback' },
        { name: 'removeListener', rtype: 'callback' },
      ],
    })),
    isNativePlatform: () => true,
    // Being async, it turns an error thrown by a handler, such as the one for a missing file, into
    // a rejected promise, and a plain value into a resolved one.
    nativePromise: async (plugin: string, method: string, options: Options) =>
      plugins[plugin][method](options),
    nativeCallback: (
      _plugin: string,
      method: string,
      options: { eventName: string; callbackId?: string },
      tell: (data: unknown) => void,
    ) => {
      if (method === 'addListener') {
        const id = String(listeners.length + 1);
        listeners.push({ id, event: options.eventName, tell });
        return id;
      }
      const index = listeners.findIndex(({ id }) => id === options.callbackId);
      // Without the check, an unknown id would give index -1, and `splice(-1, 1)` would remove the
      // last listener.
      if (index >= 0) listeners.splice(index, 1);
      return '';
    },
  };

  // Receives messages and drops them. Its presence is what counts: Capacitor tells iOS from
  // Android by which of these two objects it finds on `window`.
  const bridge = { postMessage: () => undefined };
  const systems = {
    ios: { webkit: { messageHandlers: { bridge } }, userAgent: 'iPhone' },
    android: { androidBridge: bridge, userAgent: 'Android Mobile' },
  };
  const { userAgent, ...globals } = systems[state.system];
  // Worked out before the property is replaced. Read inside the getter, `navigator.userAgent`
  // would call the getter again without end.
  const fullUserAgent = `${navigator.userAgent} ${userAgent}`;
  Object.defineProperty(navigator, 'userAgent', { get: () => fullUserAgent });
  Object.assign(window, globals, {
    Capacitor: native,
    fakePhone: {
      state,
      // `filter` makes a new list first, so a listener that removes itself while being told does
      // not make the next one be skipped.
      emit: (event: string, data: unknown) =>
        listeners.filter((added) => added.event === event).forEach(({ tell }) => tell(data)),
    },
  });
}
