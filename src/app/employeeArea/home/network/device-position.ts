/** Where the device is, if its owner lets us know within five seconds. */
export function devicePosition(): Promise<GeolocationCoordinates | undefined> {
  return new Promise((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      () => resolve(undefined),
      { timeout: 5000 },
    ),
  );
}
