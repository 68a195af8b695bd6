import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { PERSON } from './meat/MeatChaserScript.ts';
import { meat } from './meat/meat.ts';
import { ZoreravMeatGameWnd } from './meat/ZoreravMeatGameWnd.ts';
import { ZoreravMeatUiBinder } from './ui/GameZoreravMeat.gen.ts';
import { ZoreravUiBinder } from './ui/Zorerav.gen.ts';
import { ZoreravGameWnd } from './zorerav/ZoreravGameWnd.ts';
import { zorerav } from './zorerav/zorerav.ts';

addLaunch('launchZorerav', {
  path: 'subpack2/fgui/Zorerav',
  bindAll: ZoreravUiBinder.bindAll,
  figures: Object.values(zorerav.figures),
  open: () => WindowMgr.Instance.openWindow(ZoreravGameWnd, { level: 0 }),
});

addLaunch('launchZoreravMeat', {
  path: 'subpack2/fgui/GameZoreravMeat',
  bindAll: ZoreravMeatUiBinder.bindAll,
  figures: [...Object.values(meat.figures), PERSON],
  open: () => WindowMgr.Instance.openWindow(ZoreravMeatGameWnd, { level: 0 }),
});
