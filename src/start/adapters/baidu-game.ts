import { definePageGlobals } from './definePageGlobals.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

declare const swan: MiniGameHost;

definePageGlobals(swan);
