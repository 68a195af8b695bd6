import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { driver, gameClock, input } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED } from '#shell/controls/joystickAngle';
import { findNearest } from '#shell/map/findNearest';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { Raid } from '../../../src/games/mao/raid/Raid.ts';

/** Who plays: how often he looks at the screen, how long he holds the trigger then, and how far he keeps from a boss. */
export interface PlayStyle {
  readonly everyMs: number;
  readonly holdMs: number;
  readonly keepsPx: number;
  /** Opens the crates that the hints lead to. */
  readonly loots: boolean;
}

export const steady: PlayStyle = { everyMs: 300, holdMs: 300, keepsPx: 420, loots: true };
export const clumsy: PlayStyle = { everyMs: 700, holdMs: 200, keepsPx: 420, loots: true };
export const sly: PlayStyle = { everyMs: 200, holdMs: 200, keepsPx: 600, loots: false };

/** Around a boss, neither to it nor straight away. */
const ASIDE = Math.PI * 0.7;

/** With less room than that hardly anything fits. */
const LIGHT = 5;

const tap = (key: string) => {
  input.keyDown(key.charCodeAt(0));
  input.keyUp(key.charCodeAt(0));
};

/** Looks once at the raid that is on, and does what its hints say. */
export function playRaid({ holdMs, everyMs, keepsPx, loots }: PlayStyle): void {
  const { view } = WindowMgr.Instance.getOpenWindow(MaoBattleWindow)!;
  const { hero, crates, m_enemyList } = view.m_map.getScript(Raid)!;
  const hint = view.m_gameUI.m_hint.text;
  const pull = (held: boolean) => EventBus.Send(EventNames.MVC_ATK_DOWN, [held]);
  // What he has packed he takes in hand at home.
  if (/回家|打开背包/.test(hint)) {
    click('MaoBattleWindow/pauseBtn');
    click('MaoPauseWindow/homeBtn');
    return;
  }
  const angleTo = ({ x, y }: { x: number; y: number }) => Math.atan2(y - hero.comp.y, x - hero.comp.x);

  const way = (): number => {
    const foe = findNearest(m_enemyList, ({ owner }) => owner, hero.comp)?.owner;
    const boss = m_enemyList.find(({ BossData }) => BossData)?.owner;
    const crate = crates.nearestUnopened?.view;
    if (boss && Math.hypot(boss.x - hero.comp.x, boss.y - hero.comp.y) < keepsPx)
      return angleTo(boss) + ASIDE;
    if (loots && crate && hint.includes('黄箭头')) return angleTo(crate);
    if (foe && hint.includes('面朝敌人')) return angleTo(foe);
    return foe && !hero.aim.m_aimEnemy ? angleTo(foe) : RELEASED;
  };

  if (loots && /点小手|装进背包|关上箱子/.test(hint)) tap('K');
  const [inHand, other] = view.m_gameUI.m_gun0.m_chosen.selectedPage === 'yes' ? ['1', '2'] : ['2', '1'];
  if (hint.includes('换弹')) tap(inHand);
  if (hint.includes('另一件武器')) tap(other);
  if (hint.includes('绷带')) {
    const drug = 'MaoBattleWindow/ypBtn/listComp/GameGoodsItem';
    click(driver.find(drug)?.touchable ? drug : 'MaoBattleWindow/ypBtn');
  }
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [way()]);
  // Who opens crates lets the last soldier live until he is told to fire.
  pull(hero.aim.m_aimEnemy !== null && !(loots && /箱子|背包/.test(hint)));
  if (holdMs < everyMs) gameClock.once(holdMs, hero.player, () => pull(false));
}

/** Looks once at the raid, and goes from crate to crate without a blow; false when there is nothing left to carry off. */
export function lootOnly(): boolean {
  const { view } = WindowMgr.Instance.getOpenWindow(MaoBattleWindow)!;
  const { hero, crates } = view.m_map.getScript(Raid)!;
  const crate = crates.nearestUnopened?.view;
  const { weightHas, weightMax } = GameData.inst.Package;
  if (!crates.isPanelOpen && (!crate || weightMax - weightHas < LIGHT)) return false;
  const isThere = crates.isPanelOpen || crates.m_nearGoods?.view === crate;
  if (isThere) tap('K');
  const way = isThere || !crate ? RELEASED : Math.atan2(crate.y - hero.comp.y, crate.x - hero.comp.x);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [way]);
  return true;
}

/** What the small windows of the base are answered with on the way into a raid. */
const ANSWERS: Readonly<Record<string, readonly string[]>> = {
  MaoBuyAmountWindow: ['bar', 'okBtn'],
  MaoPutInBagWindow: ['bar', 'okBtn'],
  MaoSellWindow: ['okBtn'],
  MaoBagWindow: ['allInCkBtn', 'closeBtn'],
  MaoStartWindow: ['startBtn'],
};

/** Wears what can be worn, and sells the rest but for bullets. */
function useOfGoods(): string {
  if (driver.find('MaoGoodsActionWindow/eqBtn')) return 'eqBtn';
  return driver.find('MaoGoodsActionWindow/name')?.text === '子弹' ? 'inBagBtn' : 'sellBtn';
}

/** Answers the window that is open; false if it is none of the small ones. */
export function answerWindow(): boolean {
  const front = driver.windows().at(-1) ?? '';
  const buttons = front === 'MaoGoodsActionWindow' ? [useOfGoods()] : ANSWERS[front];
  for (const button of buttons ?? []) click(`${front}/${button}`);
  return buttons !== undefined;
}
