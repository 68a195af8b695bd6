import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, runFor } from '#engine';
import { RELEASED } from '#shell/controls/stick';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { nearest } from '../../../src/games/mao/raid/nearest.ts';
import { Raid } from '../../../src/games/mao/raid/Raid.ts';
import { MaoRelifeWindow } from '../../../src/games/mao/raid/windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';

/** Who plays: how often he looks at the screen, how long he holds the trigger then, and how far he keeps from a boss. */
interface Habits {
  readonly everyMs: number;
  readonly holdMs: number;
  readonly keepsPx: number;
  /** Opens the crates that the hints lead to. */
  readonly loots: boolean;
}

export const steady: Habits = { everyMs: 300, holdMs: 300, keepsPx: 420, loots: true };
export const clumsy: Habits = { everyMs: 700, holdMs: 200, keepsPx: 420, loots: true };
export const sly: Habits = { everyMs: 200, holdMs: 200, keepsPx: 600, loots: false };

const LANDED_MS = 6100;
const MOST_MS = 600_000;
/** Around a boss, neither to it nor straight away. */
const ASIDE = Math.PI * 0.7;

const isOpen = (type: Parameters<typeof WindowMgr.Instance.getOpenWindow>[0]) =>
  WindowMgr.Instance.getOpenWindow(type) !== undefined;

const tap = (key: string) => {
  input.keyDown(key.charCodeAt(0));
  input.keyUp(key.charCodeAt(0));
};

/** Plays a raid as its hints say until it is won or the cat is down; tells which, and how many crates were opened. */
export function playRaid({ everyMs, holdMs, keepsPx, loots }: Habits, Boss = false) {
  const { view } = WindowMgr.Instance.openWindow(MaoBattleWindow, { map: 0, Boss, yx: false, level: 1 });
  const hud = view.m_gameUI;
  const { hero, crates, m_enemyList } = view.m_map.getScript(Raid)!;
  const pull = (held: boolean) => EventBus.Send(EventNames.MVC_ATK_DOWN, [held]);
  const angleTo = ({ x, y }: { x: number; y: number }) => Math.atan2(y - hero.comp.y, x - hero.comp.x);

  const wayTo = (hint: string): number => {
    const foe = nearest(m_enemyList, ({ owner }) => owner, hero.comp)?.owner;
    const boss = m_enemyList.find(({ BossData }) => BossData)?.owner;
    const crate = crates.nearestUnopened?.view;
    if (boss && Math.hypot(boss.x - hero.comp.x, boss.y - hero.comp.y) < keepsPx)
      return angleTo(boss) + ASIDE;
    if (loots && crate && hint.includes('黄箭头')) return angleTo(crate);
    if (foe && hint.includes('换弹')) return angleTo(foe) + Math.PI;
    return foe && !hero.aim.m_aimEnemy ? angleTo(foe) : RELEASED;
  };

  runFor(LANDED_MS);
  for (let ms = 0; ms < MOST_MS && !isOpen(MaoResultWindow) && !isOpen(MaoRelifeWindow); ms += everyMs) {
    const hint = hud.m_hint.text;
    if (loots && /点小手|装进背包|关上箱子/.test(hint)) tap('K');
    if (hint.includes('吃药')) {
      click('MaoBattleWindow/ypBtn');
      click('MaoBattleWindow/ypBtn/listComp/GameGoodsItem');
      click('MaoBattleWindow/ypBtn');
    }
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [wayTo(hint)]);
    // Who opens crates lets the last soldier live until he is told to fire.
    pull(hero.aim.m_aimEnemy !== null && !(loots && /箱子|背包/.test(hint)));
    runFor(holdMs);
    if (holdMs < everyMs) pull(false);
    runFor(everyMs - holdMs);
  }
  return {
    won: isOpen(MaoResultWindow),
    opened: crates.m_goodsList.filter(({ wasOpened }) => wasOpened).length,
  };
}
