import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { input, runFor, stage } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import type {
  EatingPlayer,
  map1,
  player,
  ShopItem,
  VadidUziraGameWnd,
  ZovaraZuzGame,
} from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { enemy, WayArrow } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { EatingShopWnd } from '../../../src/games/zovaraZuz/zovaraZuz/EatingShopWnd.ts';
import { ZovaraZuzData } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzData.ts';

const FINGER = 1;
const TICK_MS = 100;
const [STRIKE, JUMP] = [74, 75];
const REACH_PX = 200;

/** Who plays: how long he looks before he presses what the hand shows, for how long, and how often he strikes when he could. */
export interface Habits {
  readonly looksFor: number;
  readonly holdsFor: number;
  readonly zeal: number;
  /** From a beast, as long as he can, in pixels. */
  readonly keepsAway?: number;
}

const steer = (angle: number, held = true) =>
  EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle, held ? 1 : 0, held]);

/**
 * Plays either game by nothing but its hand and its arrow, until `isDone`, which is asked every 100 ms, or for some
 * minutes. Returns how many it took.
 */
export function follow(
  view: ZovaraZuzGame | VadidUziraGameWnd,
  { looksFor, holdsFor, zeal, keepsAway = 0 }: Habits,
  minutes: number,
  isDone: (ms: number) => boolean,
): number {
  let [waits, holds, tip] = [0, 0, { x: 0, y: 0 }];
  let ms = 0;
  for (; ms < minutes * 60_000 && !isDone(ms); ms += TICK_MS) {
    const scene = sceneOf(view);
    const [beast] = scene.beasts;
    const hero = scene.player;
    for (const key of [STRIKE, JUMP]) input.keyUp(key);
    holds -= TICK_MS;
    if (holds <= 0 && input.isHeld(FINGER)) {
      input.up(FINGER, tip.x, tip.y);
      waits = 0;
    }
    const arrow = scene.map.childrenOf(WayArrow)[0];
    if (beast) {
      const [from, to] = [middleOf(hero), middleOf(beast)];
      const far = Math.hypot(to.x - from.x, to.y - from.y);
      const isTooNear = far < keepsAway;
      steer(isTooNear ? Math.atan2(from.y - to.y, from.x - to.x) : to.x > from.x ? 0 : Math.PI);
      if (!isTooNear) {
        runFor(1);
        steer(0, false);
        if (far < REACH_PX && Math.random() < zeal) input.keyDown(STRIKE);
      }
    } else if (arrow?.visible) {
      steer(arrow.rotation);
      if (scene.map === view.m_Scene) input.keyDown(JUMP);
    } else steer(0, false);
    waits += TICK_MS;
    if (waits >= looksFor && holds <= 0 && !buySword()) {
      const { m_hand } = view;
      tip = m_hand.convertTo(stage, { x: m_hand.width / 2, y: m_hand.height });
      if (m_hand.visible && tip.x > 0 && tip.x < stage.width) {
        input.down(FINGER, tip.x, tip.y);
        holds = holdsFor;
        waits = 0;
      }
    }
    runFor(TICK_MS);
  }
  input.releaseAll();
  return ms / 60_000;
}

interface Scene {
  readonly map: Component;
  readonly player: EatingPlayer | player;
  readonly beasts: readonly enemy[];
}

function sceneOf(view: ZovaraZuzGame | VadidUziraGameWnd): Scene {
  const { m_Scene } = view;
  if ('m_player' in m_Scene)
    return { map: m_Scene, player: m_Scene.m_player, beasts: m_Scene.m_enemyScene.childrenOf(enemy) };
  const map = m_Scene.children[0] as map1;
  return { map, player: map.m_player, beasts: map.m_Box.childrenOf(enemy) };
}

/** In the shop: the best sword that can be paid. */
function buySword(): boolean {
  const shop = WindowMgr.Instance.getOpenWindow(EatingShopWnd);
  if (!shop) return false;
  const { coin } = ZovaraZuzData.inst;
  const prices = [0, 100, 500, 1000, 3000, 8000, 10_000, 30_000, 50_000, 100_000];
  const { m_listweapon } = shop.view;
  const best = prices.findLastIndex((price) => price <= coin);
  m_listweapon.scrollTo(best);
  const row = m_listweapon.rowAt(best) as ShopItem;
  const { x, y } = row.m_btn.middleIn(stage);
  input.down(FINGER, x, y);
  input.up(FINGER, x, y);
  shop.close();
  return true;
}
