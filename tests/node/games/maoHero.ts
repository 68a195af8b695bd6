import type { PointData } from 'pixi.js';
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
import type { ShootGameUI } from '../../../src/games/mao/ui/DovaVev.gen.ts';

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
export function playRaid(style: PlayStyle): void {
  const { view } = WindowMgr.Instance.getOpenWindow(MaoBattleWindow)!;
  const raid = view.m_map.getScript(Raid)!;
  const hint = view.m_gameUI.m_hint.text;
  // The player can equip a gun from the package only at home, so they leave the raid.
  if (/回家|打开背包/.test(hint)) {
    click('MaoBattleWindow/pauseBtn');
    click('MaoPauseWindow/homeBtn');
    return;
  }
  if (style.opensCrates && /点小手|装进背包|关上箱子/.test(hint)) pressKey('K');
  followWeaponHint(hint, view.m_gameUI);
  if (hint.includes('绷带')) useDrug();
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [nextDirection(raid, hint, style)]);
  attackIfPossible(raid, hint, style);
}

/** Reloads the gun in hand or takes the other weapon. */
function followWeaponHint(hint: string, { m_gun0 }: ShootGameUI): void {
  const isFirstGunInHand = m_gun0.m_chosen.selectedPage === 'yes';
  if (hint.includes('换弹')) pressKey(isFirstGunInHand ? '1' : '2');
  if (hint.includes('另一件武器')) pressKey(isFirstGunInHand ? '2' : '1');
}

/** Presses the first drug in the list, or opens the list. */
function useDrug(): void {
  const drug = 'MaoBattleWindow/ypBtn/listComp/GameGoodsItem';
  click(driver.find(drug)?.canBePressed ? drug : 'MaoBattleWindow/ypBtn');
}

/** Returns the angle for the joystick: away from a close boss, else to what the hint is about, else to an enemy. */
function nextDirection({ hero, crates, m_enemyList }: Raid, hint: string, style: PlayStyle): number {
  const { comp: cat, aim } = hero;
  const angleTo = ({ x, y }: PointData) => Math.atan2(y - cat.y, x - cat.x);
  const enemy = findNearest(m_enemyList, ({ owner }) => owner, cat)?.owner;
  const boss = m_enemyList.find(({ BossData }) => BossData)?.owner;
  const crate = crates.nearestUnopenedCrate?.view;

  const isBossClose = boss && Math.hypot(boss.x - cat.x, boss.y - cat.y) < style.bossDistancePx;
  if (isBossClose) return angleTo(boss) + SIDESTEP_ANGLE;
  if (style.opensCrates && crate && hint.includes('黄箭头')) return angleTo(crate);
  if (enemy && hint.includes('面朝敌人')) return angleTo(enemy);
  return enemy && !aim.m_aimEnemy ? angleTo(enemy) : RELEASED;
}

/** While a hint is about crates, the player doesn't attack, so that the last soldier stays alive. */
function attackIfPossible({ hero }: Raid, hint: string, style: PlayStyle): void {
  const setTrigger = (isHeld: boolean) => EventBus.Send(EventNames.MVC_ATK_DOWN, [isHeld]);
  const isBusyWithCrates = style.opensCrates && /箱子|背包/.test(hint);
  setTrigger(hero.aim.m_aimEnemy !== null && !isBusyWithCrates);
  if (style.triggerMs < style.decisionIntervalMs)
    gameClock.once(style.triggerMs, hero.player, () => setTrigger(false));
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
