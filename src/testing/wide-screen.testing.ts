/** Gives tests a wide screen, which their browser stand-in lacks. */
export function useWideScreen(): void {
  const screen = () => Object.assign(new EventTarget(), { matches: false });
  beforeEach(() => void vi.stubGlobal('matchMedia', screen));
  afterEach(() => void vi.unstubAllGlobals());
}
