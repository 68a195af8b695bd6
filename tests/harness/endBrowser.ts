import { afterAll } from 'vitest';
import { closeBrowser } from './GamePage.ts';

// All pages of a file with roads share a browser, which ends with the file.
afterAll(closeBrowser);
