import type { ComponentSource } from '#kit';
import { at, icon, monster, pack, scaled, snowfield, still, tree } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { actor, cut, still as drawn, scene, view, who } from '#shell/content/scenes/Scene';
import { adviceOf } from './advice.ts';
import { snowyMountains } from './backdrops.ts';
import { hud } from './hud.ts';
import type { Dress } from './levels/level.ts';
import { level } from './levels/level.ts';
import { terraces } from './levels/terraces.ts';
import { valley } from './levels/valley.ts';
import { mountains } from './places.ts';
import { flagOnTop, shout, thingsOf } from './things.ts';
import { backTrail, faceOf, PACKAGE_ID } from './twin.ts';
import { windows } from './windows.ts';

const { palette } = mountains;
const runner = cast.gamer;
const spirit = still(monster('ghost'), { color: '#a5dcff', angry: true }, { without: ['shadow'] });

const dress: Omit<Dress, 'counts'> = {
  place: mountains,
  things: thingsOf(mountains, flagOnTop),
  scenery: [
    tree(palette, 'snowy', 1),
    tree(palette, 'snowy', 2),
    scaled(0.8, tree(palette, 'snowy', 3)),
    scaled(0.6, tree(palette, 'snowy', 5)),
  ],
  advice: adviceOf(mountains, runner),
  hasPeople: false,
};
const Map0 = level(valley, { ...dress, counts: { block: 87 } }, 'bb66mv');
const Map1 = level(terraces, { ...dress, counts: { block: 50 } });

const frame = { width: 620, height: 250, corner: 20, ground: 50, span: 620 } as const;
const place = view(snowfield(palette), 700, 560, 0.8);
const { GameWnd, GameUI, BarPanel, TransitionPanel, btn1 } = hud({
  palette,
  backdrop: snowyMountains,
  runner: faceOf(runner, '#ffe2a0'),
  hunter: scaled(0.5, at(0, 34, spirit)),
  goal: '跳过火焰，跑到终点的大旗！',
  counted: icon('noto:snow-capped-mountain', 54),
  ids: { TransitionPanel: 'geg30' },
});
const { ResultWnd, SaveWnd, ToSaveWnd, PauseWnd, SingleChildPanel } = windows({
  palette,
  won: cut(
    drawn(scene([place, at(300, 4, scaled(0.9, flagOnTop))], who(runner, 150, stances.cheers))),
    frame,
  ),
  lost: cut(
    drawn(scene([place], actor(scaled(1.7, spirit), 60, -10, 'sways'), who(runner, 270, stances.calls))),
    frame,
  ),
  wonText: '冰雪精灵追不上你！',
  lostText: '跑快一点，别让冰雪精灵碰到你！',
});

/** In the order of their registration. */
const components: readonly ComponentSource[] = [
  Map0,
  BarPanel,
  TransitionPanel,
  ResultWnd,
  PauseWnd,
  GameWnd,
  GameUI,
  SingleChildPanel,
  Map1,
  backTrail(runner),
  btn1,
  SaveWnd,
  ToSaveWnd,
  shout(mountains),
];

export default pack({ name: 'Zorerav', id: PACKAGE_ID, folder: 'subpack2/fgui', components });
