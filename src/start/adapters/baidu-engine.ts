import type { MiniGameHost } from './MiniGameHost.ts';
import { tieEngine } from './tieEngine.ts';

declare const swan: MiniGameHost;

tieEngine(swan);
