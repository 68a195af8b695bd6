import type { MiniGameHost } from './MiniGameHost.ts';
import { tieEngine } from './tieEngine.ts';

declare const wx: MiniGameHost;

tieEngine(wx);
