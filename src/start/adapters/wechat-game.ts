import { definePageGlobals } from './definePageGlobals.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

declare const wx: MiniGameHost;

definePageGlobals(wx);
