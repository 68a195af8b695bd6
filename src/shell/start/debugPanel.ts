import { driver } from '#engine';

const REFRESH_INTERVAL_MS = 500;

/** If the address contains `?debug=1`, shows the time per step and the number of objects in a corner of the page. */
export function openDebugPanel(): void {
  // Mini-game runtimes have no address.
  if (!('location' in globalThis)) return;
  if (new URLSearchParams(location.search).get('debug') !== '1') return;
  const panel = document.createElement('pre');
  panel.style.cssText =
    'position: fixed; z-index: 1; margin: 0; padding: 4px 8px; pointer-events: none; color: #fff; background: #000a';
  document.body.append(panel);
  setInterval(() => {
    const { medianStepMs, maxStepMs, objectCount, listenerCount, timerCount, tweenCount } = driver.stats();
    panel.textContent = [
      `step ${medianStepMs.toFixed(1)} ms, worst ${maxStepMs.toFixed(1)} ms`,
      `objects ${objectCount}, listeners ${listenerCount}, timers ${timerCount}, tweens ${tweenCount}`,
    ].join('\n');
  }, REFRESH_INTERVAL_MS);
}
