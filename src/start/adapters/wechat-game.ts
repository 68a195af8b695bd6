import { bringPage } from './bringPage.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

declare const wx: MiniGameHost;

bringPage(wx);
