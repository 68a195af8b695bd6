import { driver } from './Driver.ts';

// Pages make the driver global only if their address contains `?driver`.
if ('location' in globalThis && new URLSearchParams(location.search).has('driver')) {
  Object.assign(globalThis, { driver });
  driver.collectErrors();
}
