// Follows this file in the page of `npm run dev`, where a saved file reloads it.
new EventSource(CHANGES).onmessage = () => location.reload();

const FAST_FORWARD_MS = 500;
/** What is pressed on the way into a game, and what stands beneath it. */
const BUTTONS_TO_PRESS = ['PrivacyWnd/Btnyes', 'LoadingScreenWnd/startBtn'];
const SHELL_WINDOWS = ['PrivacyWnd', 'LoadingScreenWnd', 'LauncherWnd', 'PackageLoadingWnd'];

// With `?launch=` one is playing again at once: what players wait for and click away is wound past.
const address = new URL(location.href);
if (address.searchParams.has('launch')) {
  address.searchParams.set('driver', '');
  history.replaceState(null, '', address);
  const timer = setInterval(() => {
    const { driver } = globalThis;
    if (!driver) return;
    driver.advance(FAST_FORWARD_MS, false);
    for (const button of BUTTONS_TO_PRESS) driver.press(button);
    if (driver.windows().every((name) => SHELL_WINDOWS.includes(name))) return;
    clearInterval(timer);
    driver.live();
  }, 10);
}
