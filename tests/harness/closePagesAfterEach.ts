import { afterEach } from 'vitest';
import { closePages } from './GamePage.ts';

// Every browser test starts as a new player, and so does every retry.
afterEach(closePages);
