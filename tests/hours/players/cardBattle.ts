import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import type { Component } from '#toolkit';
import { CardBattleWnd } from '../../../src/games/cardsAndDuel/cardBattle/CardBattleWnd.ts';
import { CardShopWnd } from '../../../src/games/cardsAndDuel/cardBattle/CardShopWnd.ts';
import { CARD_COUNT, CARD_TIERS } from '../../../src/games/cardsAndDuel/cardBattle/cards.ts';
import { EnemyScript } from '../../../src/games/cardsAndDuel/cardBattle/EnemyScript.ts';
import figures from '../../../src/games/cardsAndDuel/content/figures.ts';
import content from '../../../src/games/cardsAndDuel/content/game.ts';
import { CardHero, EnemyD, MapEntrance } from '../../../src/games/cardsAndDuel/ui/Game.gen.ts';
import type { Diary, PlayStyle } from '../Diary.ts';
import { playFor } from '../Diary.ts';

/** From which level on somebody goes to each map. */
const MAPS_FROM = [1, 4, 8, 13, 20];
const REACH_PX = 150;
const CROWD_PX = 300;
const BLOW_S = 0.75;

interface Fighter extends PlayStyle {
  /** Fights who is so many levels above him. */
  readonly dares: number;
  /** With so little life he leaves by the next way out: on another map he is well again. */
  readonly flees: number;
  /** Draws his cards for videos, and so many of them. */
  readonly videos?: number;
}
export const steady: Fighter = { decisionIntervalMs: 200, actShare: 1, dares: 0, flees: 0.2 };
export const clumsy: Fighter = { decisionIntervalMs: 600, actShare: 0.5, dares: 0, flees: 0.2 };
export const sly: Fighter = { ...steady, dares: 4, videos: 1 };

const save = () => GameData.inst;
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** What it takes to beat somebody who strikes every second. */
function lifeFor({ Level, owner }: EnemyScript): number {
  const row = TableMgr.inst.sys_fogEnemy.getArr().find(({ lv }) => lv === Level);
  return Math.ceil(owner.m_hpBar.value / save().handCardId) * BLOW_S * (row?.Atk ?? 0);
}

/** Fights who is on his level, on the map where those are; draws a card whenever he can, and wears the best. */
function fight({ actShare, dares, flees }: Fighter): void {
  const { view } = WindowMgr.Instance.getOpenWindow(CardBattleWnd)!;
  const map = view.m_map.children[0] as Component;
  const [hero] = map.childrenOf(CardHero);
  if (!hero) return;
  const level = save().cardRoleLevel + dares;
  const mapId = MAPS_FROM.findLastIndex((from) => from <= level);
  const far = ({ x, y }: { x: number; y: number }) => Math.hypot(x - hero.x, y - hero.y);
  const goTo = ({ x, y }: { x: number; y: number }) => steer(Math.atan2(y - hero.y, x - hero.x));
  const { m_hpBar } = view.m_gameUI;
  if (mapId !== save().mapId || m_hpBar.share < flees) {
    const ways = map.childrenOf(MapEntrance);
    goTo(ways.find(({ m_ID }) => m_ID.selectedIndex === mapId) ?? ways[0]!);
    return;
  }
  const foes = map.childrenOf(EnemyD).flatMap((enemy) => enemy.getScript(EnemyScript) ?? []);
  const canBeat = foes
    .filter((enemy) => !enemy.isDead && enemy.Level <= level && lifeFor(enemy) < m_hpBar.value)
    .sort((a, b) => far(a.owner) - far(b.owner));
  const [nearest] = canBeat;
  // Whoever comes near is fought first, then the strongest.
  const isFree = nearest && far(nearest.owner) > CROWD_PX;
  const foe = isFree ? canBeat.sort((a, b) => b.Level - a.Level)[0] : nearest;
  if (!foe) steer(RELEASED);
  else if (far(foe.owner) > REACH_PX) goTo(foe.owner);
  else {
    steer(RELEASED);
    if (Math.random() < actShare) EventBus.Send(EventNames.MVC_ATK_DOWN);
  }
}

/** For a video, who cannot pay. */
function watchForCard(): void {
  click('CardBattleWnd/shopBtn');
  click('CardShopWnd/buyBtn');
  click('CardVideoOfferWnd/buyBtn');
  takeCard();
  click('CardShopWnd/closeBtn');
}

/** A common card first, rare ones later; who wears the best of all collects the common ones, too. The strongest is worn. */
function visitShop(): void {
  const { cards, handCardId } = save();
  const lacksCommon = cards.filter(({ id }) => id <= CARD_TIERS[0]!.maxId).length < CARD_TIERS[0]!.maxId;
  const tier = cards.length === 1 || (handCardId === CARD_COUNT && lacksCommon) ? 0 : 1;
  if (save().cardCoin < CARD_TIERS[tier]!.price) return;
  click('CardBattleWnd/shopBtn');
  WindowMgr.Instance.getOpenWindow(CardShopWnd)!.view.m_cardType.selectedIndex = tier;
  click('CardShopWnd/buyBtn');
  takeCard();
  click('CardShopWnd/closeBtn');
}

function takeCard(): void {
  click('CardGetWnd');
  save().handCardId = save().cards.at(-1)!.id;
  EventBus.Send(EventNames.MVC_EQ_CARD);
}

/** Looks once at the screen, and does what has to be done there. */
export function actOnce(style: Fighter): void {
  if (driver.windows().at(-1) === 'GameResultWnd') click('GameResultWnd/reGameBtn');
  visitShop();
  fight(style);
}

/** The minutes to each level, card and kind of enemy, for a new player. */
export function play(minutes: number, style: Fighter): Diary {
  startGame('CardBattle', content, ...figures);
  save().mapId = 0;
  EventBus.Send(EventNames.MVC_REGAME);
  const felled = new Set<string>();
  EventBus.On(EventNames.MVC_Del_Enemy, felled, ({ Level }: EnemyScript) =>
    felled.add(`beats level ${Level}`),
  );
  let falls = 0;
  for (let i = 0; i < (style.videos ?? 0); i++) watchForCard();
  const act = () => {
    if (driver.windows().at(-1) === 'GameResultWnd') falls++;
    actOnce(style);
  };
  const milestones = () => [
    `level ${save().cardRoleLevel}`,
    `${save().cards.length} cards`,
    `card ${save().handCardId}`,
    ...felled,
    `${falls} falls`,
  ];
  const diary = playFor(minutes, { ...style, act, milestones });
  EventBus.offAllCaller(felled);
  process.stdout.write(`${falls} falls\n`);
  return diary;
}
