import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { DivaZaveGameWnd } from './sea/DivaZaveGameWnd.ts';
import { BaitLabel, FishLabel, MeatLabel } from './sea/labels.ts';
import { GameDivaZaveUiBinder } from './ui/GameDivaZave.gen.ts';

addLaunch('launchDivaZave', {
  path: 'subpack2/fgui/GameDivaZave',
  bindAll: GameDivaZaveUiBinder.bindAll,
  classes: [FishLabel, MeatLabel, BaitLabel],
  figures: ['DivaZave/sailor'],
  open: () => WindowMgr.Instance.openWindow(DivaZaveGameWnd, { mapId: 0 }),
});
