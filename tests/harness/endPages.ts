import { afterAll, afterEach } from 'vitest';
import { closeBrowser, closePages } from './GamePage.ts';

// Every road begins as a new player, also when it is tried again; those of a file share a browser.
afterEach(closePages);
afterAll(closeBrowser);
