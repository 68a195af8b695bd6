import { afterEach } from 'vitest';
import { closePages } from './GamePage.ts';

// Every road begins as a new player, also when it is tried again.
afterEach(closePages);
