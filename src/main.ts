/*
 * Runs `games.ts` for its side effects before `Main.ts` loads, then creates `Main`.
 */
import './games.ts';
import { Main } from './shell/Main.ts';

new Main();
