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

/**
 * How a simulated player behaves: time between two decisions, how long the attack button is held, and distance to a
 * boss.
 */
export interface PlayStyle {
  readonly decisionIntervalMs: number;
  readonly triggerMs: number;
  readonly bossDistancePx: number;
  /** Whether the player opens the crates that the hints lead to. */
  readonly opensCrates: boolean;
}

export const steadyPlayer: PlayStyle = {
  decisionIntervalMs: 300,
  triggerMs: 300,
  bossDistancePx: 420,
  opensCrates: true,
};
export const clumsyPlayer: PlayStyle = {
  decisionIntervalMs: 700,
  triggerMs: 200,
  bossDistancePx: 420,
  opensCrates: true,
};
export const distantPlayer: PlayStyle = {
  decisionIntervalMs: 200,
  triggerMs: 200,
  bossDistancePx: 600,
  opensCrates: false,
};

/** To avoid a boss, the player walks in a direction that differs by this angle from the direction to the boss. */
const SIDESTEP_ANGLE = Math.PI * 0.7;

/** If the package can carry less additional weight than this, hardly any item fits. */
const MIN_FREE_WEIGHT = 5;

const pressKey = (key: string) => {
  input.keyDown(key.charCodeAt(0));
  input.keyUp(key.charCodeAt(0));
};

/** Makes one decision in the current raid and follows its hint. */
export function playRaid({ triggerMs, decisionIntervalMs, bossDistancePx, opensCrates }: PlayStyle): void {
  const { view } = WindowMgr.Instance.getOpenWindow(MaoBattleWindow)!;
  const { hero, crates, m_enemyList } = view.m_map.getScript(Raid)!;
  const hint = view.m_gameUI.m_hint.text;
  const setTrigger = (held: boolean) => EventBus.Send(EventNames.MVC_ATK_DOWN, [held]);
  // The player can equip a gun from the package only at home, so they leave the raid.
  if (/回家|打开背包/.test(hint)) {
    click('MaoBattleWindow/pauseBtn');
    click('MaoPauseWindow/homeBtn');
    return;
  }
  const angleTo = ({ x, y }: { x: number; y: number }) => Math.atan2(y - hero.comp.y, x - hero.comp.x);

  const nextDirection = (): number => {
    const enemy = findNearest(m_enemyList, ({ owner }) => owner, hero.comp)?.owner;
    const boss = m_enemyList.find(({ BossData }) => BossData)?.owner;
    const crate = crates.nearestUnopenedCrate?.view;
    if (boss && Math.hypot(boss.x - hero.comp.x, boss.y - hero.comp.y) < bossDistancePx)
      return angleTo(boss) + SIDESTEP_ANGLE;
    if (opensCrates && crate && hint.includes('黄箭头')) return angleTo(crate);
    if (enemy && hint.includes('面朝敌人')) return angleTo(enemy);
    return enemy && !hero.aim.m_aimEnemy ? angleTo(enemy) : RELEASED;
  };

  if (opensCrates && /点小手|装进背包|关上箱子/.test(hint)) pressKey('K');
  const [inHand, other] = view.m_gameUI.m_gun0.m_chosen.selectedPage === 'yes' ? ['1', '2'] : ['2', '1'];
  if (hint.includes('换弹')) pressKey(inHand);
  if (hint.includes('另一件武器')) pressKey(other);
  if (hint.includes('绷带')) {
    const drug = 'MaoBattleWindow/ypBtn/listComp/GameGoodsItem';
    click(driver.find(drug)?.touchable ? drug : 'MaoBattleWindow/ypBtn');
  }
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [nextDirection()]);
  // While a hint is about crates, the player doesn't shoot, so that the last soldier stays alive.
  setTrigger(hero.aim.m_aimEnemy !== null && !(opensCrates && /箱子|背包/.test(hint)));
  if (triggerMs < decisionIntervalMs) gameClock.once(triggerMs, hero.player, () => setTrigger(false));
}

/**
 * Makes one decision of a player who doesn't fight: goes to the next crate. Returns false when nothing is left to pick
 * up.
 */
export function collectWithoutFighting(): boolean {
  const { view } = WindowMgr.Instance.getOpenWindow(MaoBattleWindow)!;
  const { hero, crates } = view.m_map.getScript(Raid)!;
  const crate = crates.nearestUnopenedCrate?.view;
  const { weightHas, weightMax } = GameData.inst.Package;
  if (!crates.isPanelOpen && (!crate || weightMax - weightHas < MIN_FREE_WEIGHT)) return false;
  const isAtCrate = crates.isPanelOpen || crates.m_nearGoods?.view === crate;
  if (isAtCrate) pressKey('K');
  const direction = isAtCrate || !crate ? RELEASED : Math.atan2(crate.y - hero.comp.y, crate.x - hero.comp.x);
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [direction]);
  return true;
}

/** The buttons to press in the small windows between the base and a raid. The keys are the names of the windows. */
const CONFIRMING_BUTTONS: Readonly<Record<string, readonly string[]>> = {
  MaoBuyAmountWindow: ['bar', 'okBtn'],
  MaoPutInBagWindow: ['bar', 'okBtn'],
  MaoSellWindow: ['okBtn'],
  MaoBagWindow: ['allInCkBtn', 'closeBtn'],
  MaoStartWindow: ['startBtn'],
};

/**
 * Returns the button to press for the selected goods: equips what can be equipped, packs bullets and sells the rest.
 */
function goodsActionButton(): string {
  if (driver.find('MaoGoodsActionWindow/eqBtn')) return 'eqBtn';
  return driver.find('MaoGoodsActionWindow/name')?.text === '子弹' ? 'inBagBtn' : 'sellBtn';
}

/** Presses the right button in a small window. Returns false if no such window is open. */
export function answerWindow(): boolean {
  const topWindow = driver.windows().at(-1) ?? '';
  const buttons =
    topWindow === 'MaoGoodsActionWindow' ? [goodsActionButton()] : CONFIRMING_BUTTONS[topWindow];
  for (const button of buttons ?? []) click(`${topWindow}/${button}`);
  return buttons !== undefined;
}
