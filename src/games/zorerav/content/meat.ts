import type { ComponentSource } from '#kit';
import {
  artAt,
  at,
  box,
  component,
  compose,
  disc,
  icon,
  lamp,
  nine,
  outlined,
  pack,
  picture,
  platform,
  scaled,
  seaside,
  shape,
  sides,
  still,
  tentacled,
  tree,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { stances } from '#shell/content/cast/stances';
import { actor, cut, still as drawn, scene, view, who } from '#shell/content/scenes/Scene';
import { adviceOf } from './advice.ts';
import { burningHarbour } from './backdrops.ts';
import { rescuer as runner } from './figures.ts';
import { hud } from './hud.ts';
import type { Dress } from './levels/level.ts';
import { level } from './levels/level.ts';
import { terraces } from './levels/terraces.ts';
import { valley } from './levels/valley.ts';
import { harbour } from './places.ts';
import { shout, thingsOf } from './things.ts';
import { backTrail, faceOf, PACKAGE_ID } from './twin.ts';
import { windows } from './windows.ts';

const { palette } = harbour;
const kraken = still(tentacled('octopus'), { color: '#a05ad0', angry: true }, { without: ['shadow'] });
const helicopter = at(-80, -160, icon('noto:helicopter', 160));

const dress: Omit<Dress, 'counts'> = {
  place: harbour,
  things: thingsOf(harbour, helicopter),
  scenery: [lamp(palette), tree(palette, 'palm', 1), lamp(palette), tree(palette, 'palm', 3)],
  advice: adviceOf(harbour, runner),
  hasPeople: true,
};
const Map0 = level(valley, { ...dress, counts: { block: 87 } });
const Map1 = level(terraces, { ...dress, counts: { block: 50 } });

const ARM = 26;
const sleeve = nine(
  60,
  ARM,
  box(-6, 2.25, 72, ARM - 4.5, 9, '#ff9a2e', outlined) + box(0, 6, 60, 4, 2, '#ffc98a'),
  sides(8),
);
const hand = artAt(
  -10,
  -20,
  44,
  40,
  box(-8, -13, 10, 26, 4, '#fff3dc', outlined) +
    disc(12, 0, 14, '#ffd9b0', outlined) +
    box(14, -16, 16, 9, 4.5, '#ffd9b0', outlined) +
    box(16, 6, 15, 9, 4.5, '#ffd9b0', outlined),
);

/** An arm that grows to the right from its shoulder. Whom it has fetched hangs on the hand. */
const Cj = component('Cj', 100, ARM, {
  id: 'jchsoi',
  anchor: [0, 0.5],
  hollow: true,
  controllers: { showRen: ['reaches', 'holds'] },
  parts: [
    picture(sleeve, { name: 'sleeve', width: 100, hold: ['stretch', 'start'] }),
    {
      ...shape('none', { name: 'hand', x: 100, y: ARM / 2, hold: ['end', 'start'] }),
    },
    picture(hand, { x: 100, y: ARM / 2, hold: ['end', 'start'] }),
  ],
});

const frame = { width: 620, height: 250, corner: 20, ground: 50, span: 620 } as const;
const place = compose(
  view(seaside(palette), 900, 560, 0.8),
  at(-140, 0, platform(palette, 'stone', 700, 90)),
);
const { GameWnd, GameUI, BarPanel, TransitionPanel, btn1 } = hud({
  palette,
  backdrop: burningHarbour,
  runner: faceOf(runner, '#ffe2a0'),
  hunter: scaled(0.48, kraken),
  goal: '伸出长手救人，跑到直升机那里！',
  counted: icon('noto:ring-buoy', 54),
  ids: { BarPanel: 'fggke9' },
});
const { ResultWnd, SaveWnd, ToSaveWnd, PauseWnd, SingleChildPanel } = windows({
  palette,
  won: cut(
    drawn(
      scene(
        [place],
        actor(helicopter, 320, -70, 'drifts'),
        who(cast.girl, 70, stances.cheers),
        who(runner, 190, stances.cheers),
      ),
    ),
    frame,
  ),
  lost: cut(
    drawn(scene([place], actor(scaled(1.6, kraken), 60, -50, 'sways'), who(runner, 280, stances.calls))),
    frame,
  ),
  wonText: '直升机来啦，大家都得救了！',
  lostText: '跑快一点，别让大章鱼碰到你！',
  saveId: 'twsgo6',
});

/** In the order of their registration. */
const components: readonly ComponentSource[] = [
  Map0,
  BarPanel,
  TransitionPanel,
  Cj,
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
  shout(harbour),
];

export default pack({ name: 'GameZoreravMeat', id: PACKAGE_ID, folder: 'subpack2/fgui', components });
