import type { PointData } from 'pixi.js';
import { input, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Component } from '#toolkit';
import type { DivaZaveFishRecord } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveFishList } from '../../../src/games/divaZave/data/DivaZaveFishList.ts';
import { DivaZaveGameWnd } from '../../../src/games/divaZave/sea/DivaZaveGameWnd.ts';
import { FishItem, WayArrow } from '../../../src/games/divaZave/ui/GameDivaZave.gen.ts';

const FINGER = 2;
const KEYS = { left: 65, right: 68, act: 74 } as const;
/** Where one dives, cuts, and feeds or cleans guests, px of the scene. */
const POSTS = { dive: 1320, cut: 1430, guest: 1630 } as const;
/** Also who looks five times a second stops so near. */
const NEAR_PX = 20;
/** Who steers more exactly only wobbles. */
const STRAIGHT = 0.1;
/** The radius of the hook's narrowest circle. */
const TURNING_PX = 95;
/** From where to where a knife is drawn, and how far its blade stands above the finger. */
const [FROM_X, TO_X, BLADE_PX] = [150, 1130, 110];

export interface PlayStyle {
  readonly decisionIntervalMs: number;
  /** So often he steers the hook when he looks. */
  readonly steers: number;
  /** Px a millisecond. */
  readonly knifeSpeed: number;
  /** Throws all fish away: treasures are paid at once. */
  readonly wantsTreasures?: boolean;
}

function hold(wanted: keyof typeof KEYS | null): void {
  for (const [name, code] of Object.entries(KEYS)) if (name !== wanted) input.keyUp(code);
  if (wanted) input.keyDown(KEYS[wanted]);
}

const screen = () => WindowMgr.Instance.getOpenWindow(DivaZaveGameWnd)!.view;

/** All kinds by their pictures: that is how a player tells them apart. */
const kinds = new Map<string, DivaZaveFishRecord>();

function kindOf({ m_img }: FishItem): DivaZaveFishRecord {
  if (!kinds.size)
    for (const kind of DivaZaveFishList) kinds.set(UIHelper.getItemURL('GameDivaZave', kind.Img), kind);
  return kinds.get(m_img.icon)!;
}

/** So far a player sees from the hook, px. */
const SIGHT = 620;
/** Of the sea, px of the scene. */
const HALF_DEPTH = 4800;
/** A kind that he has not caught yet comes before all others. */
const NEW = 10;

/**
 * Steers the hook to the rarest fish in sight that it can reach, or as the hand shows. On the first half of his way
 * he leaves common fish alone: they would fill his hold before he comes to better ones; so he does while an arrow leads on.
 */
export function steerHook({ steers }: PlayStyle): void {
  const { m_game, m_gameUI } = screen();
  const { m_hook, m_fishComp } = m_game;
  const turnTo = ({ x, y }: PointData): number => {
    const turn = Math.atan2(m_hook.x - x, y - m_hook.y) - m_hook.rotation;
    return Math.atan2(Math.sin(turn), Math.cos(turn));
  };
  const wayOut = m_gameUI.m_hand.x < m_gameUI.width / 2 ? 1 : -1;
  const [out = 0, whole = 0] = m_gameUI.m_diveInfo.m_lineNum.text.split('/').map(Number.parseFloat);
  const arrow = m_game.childrenOf(WayArrow).find(({ visible }) => visible);
  const least = arrow || (out * 2 < whole && m_hook.y < HALF_DEPTH) ? NEW : 0;
  const [fish] = m_fishComp
    .childrenOf(FishItem)
    .map((each) => ({ each, turn: turnTo(each), far: Math.hypot(each.x - m_hook.x, each.y - m_hook.y) }))
    .filter(({ turn, far }) => far < SIGHT && far > 2 * TURNING_PX * Math.abs(Math.sin(turn)))
    .map((seen) => ({ ...seen, worth: worthOf(seen.each, m_game.m_c1.selectedIndex) }))
    .filter(({ worth }) => worth >= least)
    .toSorted((one, other) => other.worth - one.worth || one.far - other.far);
  const leads = arrow && {
    x: m_hook.x + Math.cos(arrow.rotation),
    y: m_hook.y + Math.sin(arrow.rotation),
  };
  const ahead = leads ? turnTo(leads) : least ? -m_hook.rotation : 0;
  const wish = fish?.turn ?? ahead;
  const turn = m_gameUI.m_hand.visible ? wayOut : Math.random() < steers ? wish : 0;
  hold(Math.abs(turn) < STRAIGHT ? null : turn > 0 ? 'left' : 'right');
}

function worthOf(fish: FishItem, map: number): number {
  const { Level, xx } = kindOf(fish);
  return GameData.inst.hasFishCollection(map, Level) ? xx : NEW + xx;
}

/** Goes to a place on deck, and does what can be done there. */
export function workAt(post: keyof typeof POSTS): void {
  const { m_game, m_gameUI } = screen();
  // Guests eat as long as the key is held; elsewhere each press counts.
  if (m_gameUI.m_post.selectedPage !== 'feed') input.keyUp(KEYS.act);
  const way = POSTS[post] - m_game.m_player.x;
  hold(Math.abs(way) < NEAR_PX ? 'act' : way < 0 ? 'left' : 'right');
}

/** Where the stroke is that is under way, and on which board: another game begins with a hand of its own. */
let knife: (PointData & { readonly board: Component }) | null = null;

/** Draws the knife on, over anything that still sits on the fish. */
export function drawKnife(board: Component, { knifeSpeed, decisionIntervalMs }: PlayStyle): void {
  hold(null);
  if (knife?.board !== board) {
    const [fish] = board.childrenOf(Component).toSorted((a, b) => b.width - a.width);
    const scales = fish?.children.slice(1).map((scale) => scale.convertPointTo(stage, { x: 0, y: 0 })) ?? [];
    // A giant is larger than the board.
    const near = scales.filter(({ x, y }) => x > FROM_X && x < TO_X && y > 0 && y + BLADE_PX < stage.height);
    const scale = near[Math.floor(Math.random() * near.length)];
    if (!scale) return;
    knife = { x: FROM_X, y: scale.y + BLADE_PX, board };
    input.down(FINGER, knife.x, knife.y);
  }
  knife = { ...knife, x: knife.x + knifeSpeed * decisionIntervalMs };
  input.move(FINGER, knife.x, knife.y);
  if (knife.x < TO_X) return;
  input.up(FINGER, knife.x, knife.y);
  knife = null;
}
