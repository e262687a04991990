type PhoneWindow = Window & { Capacitor?: { isNativePlatform?(): boolean } };

/** Whether the page runs inside the phone application, whose shell says so. */
export function isPhoneApp(window: Window): boolean {
  return !!(window as PhoneWindow).Capacitor?.isNativePlatform?.();
}

export function isAndroidDevice({ navigator }: Window): boolean {
  return /android/i.test(navigator.userAgent);
}

/** An iPad calls itself a Macintosh, but has no mouse. */
export function isIosDevice({ navigator }: Window): boolean {
  return (
    /iPhone|iPad|iPod/i.test(navigator.userAgent) ||
    (/Macintosh/i.test(navigator.userAgent) && navigator.maxTouchPoints > 1)
  );
}
