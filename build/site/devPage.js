// Follows this file in the page of `npm run dev`, where a saved file reloads it.
new EventSource(CHANGES).onmessage = () => location.reload();

const WINDS_MS = 500;
/** What is pressed on the way into a game, and what stands beneath it. */
const PRESSED = ['PrivacyWnd/Btnyes', 'LoadingScreenWnd/startBtn'];
const SHELL = ['PrivacyWnd', 'LoadingScreenWnd', 'LauncherWnd', 'PackageLoadingWnd'];

// With `?launch=` one is playing again at once: what players wait for and click away is wound past.
const address = new URL(location.href);
if (address.searchParams.has('launch')) {
  address.searchParams.set('driver', '');
  history.replaceState(null, '', address);
  const winding = setInterval(() => {
    const { driver } = globalThis;
    if (!driver) return;
    driver.advance(WINDS_MS, false);
    for (const button of PRESSED) driver.press(button);
    if (driver.windows().every((name) => SHELL.includes(name))) return;
    clearInterval(winding);
    driver.live();
  }, 10);
}
