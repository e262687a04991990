const patience = 5000;

/** Where the device is, if its owner lets us know within five seconds. */
export function devicePosition(): Promise<GeolocationCoordinates | undefined> {
  return new Promise((resolve) => {
    // The browser's own limit only starts once its question is answered.
    setTimeout(resolve, patience);
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      () => resolve(undefined),
      { timeout: patience },
    );
  });
}
