// Appended to the page script by `npm run dev`. Reloads the page after each change.
new EventSource(CHANGES).onmessage = () => location.reload();

const FAST_FORWARD_MS = 500;
/** Buttons to press before a game starts, and the windows that are open until then. */
const BUTTONS_TO_PRESS = ['PrivacyWnd/Btnyes', 'LoadingScreenWnd/startBtn'];
const SHELL_WINDOWS = ['PrivacyWnd', 'LoadingScreenWnd', 'LauncherWnd', 'PackageLoadingWnd'];

// With `?launch=`, skips loading times and start screens, so that the game can be played at once.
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
