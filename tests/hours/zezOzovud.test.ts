import { expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import figures from '../../src/games/zezOzovud/content/figures.ts';
import content from '../../src/games/zezOzovud/content/zezOzovud.ts';
import '../../src/games/zezOzovud/launch.ts';
import { affordable, goodsOf } from '../../src/games/zezOzovud/goods.ts';
import { bestWeapon, nextWare } from '../../src/games/zezOzovud/nextStep.ts';
import { petsOutside } from '../../src/games/zezOzovud/petsOutside.ts';
import { A, D, game, J, ores, role } from '../node/games/zezOzovudHero.ts';
import type { Diary, PlayStyle } from './Diary.ts';
import { playFor } from './Diary.ts';

interface Player extends PlayStyle {
  /** Doubles his income by a video, and runs past to the richest ore that he can break at all. */
  readonly isSly?: boolean;
}

const { inst: tables } = TableMgr;
const dug = new Set<string>();

const milestones = () => [
  ...dug,
  ...GameData.inst.getBag().map((entry) => goodsOf(entry)?.Name ?? ''),
  ...petsOutside().map((id) => tables.sys_GodPet.getData(id)?.Name ?? ''),
];

/** Buys what he is told to buy, or leaves the shop. */
function shop(): void {
  setHeldKeys();
  const ware = nextWare();
  clickFirstAvailable(...(ware && affordable(ware) > 0 ? [`list/${ware.Name}`] : []), 'buyBtn', 'closeBtn');
}

/** How far it is to the ore that a greedy player runs to. */
function wayToRichest(): number {
  const { Atk = 0 } = bestWeapon() ?? {};
  const coins = nextWare()?.CoinType;
  const place = tables.sys_Mineral
    .getArr()
    .findLastIndex(({ HpAdd, CoinType }) => HpAdd < Atk && CoinType === coins);
  return (ores()[place]?.x ?? role().x) - role().x;
}

function dig(isSly = false): void {
  const { m_goal } = game().m_gameUI;
  const told = m_goal.visible ? m_goal.m_tf.text : '';
  const isDigging = told.startsWith('往') || told.startsWith('按住挖矿');
  const way = isSly && isDigging ? wayToRichest() : 0;
  if (Math.abs(way) > 100) setHeldKeys(way > 0 ? D : A);
  else if (isSly && isDigging) setHeldKeys(J);
  else if (tapWhereHandPoints()) setHeldKeys();
  else if (told.startsWith('往')) setHeldKeys(told.startsWith('往右') ? D : A);
  else {
    setHeldKeys(J);
    const place = ores().findIndex(({ x, width }) => Math.abs(x - role().x) < width);
    if (place >= 0) dug.add(`ore ${place + 1}`);
  }
}

function play({ decisionIntervalMs, actShare, isSly }: Player): Diary {
  startGame('ZezOzovud', content, ...figures);
  dug.clear();
  if (isSly) EventBus.Send(EventNames.MVC_Video_Reward, [1, 10]);
  const act = () => {
    if (Math.random() > actShare) setHeldKeys();
    else if (driver.windows().at(-1) === 'GameGodWnd') dig(isSly);
    else shop();
  };
  return playFor(60, { decisionIntervalMs, act, milestones });
}

test('there is something new every ten minutes; the clumsy get on, and the sly are hardly faster', () => {
  const steady = play({ decisionIntervalMs: 200, actShare: 1 });
  const clumsy = play({ decisionIntervalMs: 600, actShare: 0.5 });
  const sly = play({ decisionIntervalMs: 200, actShare: 1, isSly: true });
  expect(steady.longestWaitMinutes).toBeLessThan(10);
  expect(clumsy.minutesTo('狼牙棒')).toBeLessThan(30);
  expect(sly.minutesTo('翡翠杖')).toBeGreaterThan(steady.minutesTo('翡翠杖') * 0.8);
});
