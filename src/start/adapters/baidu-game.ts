import { bringPage } from './bringPage.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

declare const swan: MiniGameHost;

bringPage(swan);
