import { driver } from './Driver.ts';

// A page has it in reach only when its address asks for it.
if ('location' in globalThis && new URLSearchParams(location.search).has('driver')) {
  Object.assign(globalThis, { driver });
  driver.collectErrors();
}
