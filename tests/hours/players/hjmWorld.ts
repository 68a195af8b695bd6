import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver, input } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { findNearest } from '#shell/map/findNearest';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { Component } from '#toolkit';
import type { Belongings } from '../../../src/games/hjmWorld/Belongings.ts';
import { duoBelongings, soloBelongings } from '../../../src/games/hjmWorld/Belongings.ts';
import { HJMW_ATK_BONUS, HJMW_VIDEO_DIAMOND } from '../../../src/games/hjmWorld/constants.ts';
import content from '../../../src/games/hjmWorld/content/hjmWorld.ts';
import { buyWeapon, craftWeapon } from '../../../src/games/hjmWorld/crafting.ts';
import { HalfScreenPage } from '../../../src/games/hjmWorld/duo/DuoHud.ts';
import { GameDbWnd } from '../../../src/games/hjmWorld/duo/GameDbWnd.ts';
import { nextStep, strongestWeaponIn } from '../../../src/games/hjmWorld/hud/nextStep.ts';
import { OreHeapPointer } from '../../../src/games/hjmWorld/hud/OreHeapPointer.ts';
import { itemById } from '../../../src/games/hjmWorld/items.ts';
import { isWeapon } from '../../../src/games/hjmWorld/itemTypes.ts';
import { maxHpAt } from '../../../src/games/hjmWorld/levels.ts';
import { HjmwOreWindow } from '../../../src/games/hjmWorld/ore/HjmwOreWindow.ts';
import { HjmWorldSoloWnd } from '../../../src/games/hjmWorld/solo/HjmWorldSoloWnd.ts';
import {
  MapItem,
  MapTool,
  Monster,
  Player,
  WayArrow,
} from '../../../src/games/hjmWorld/ui/GameHjmWorld.gen.ts';
import type { Diary } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const [A, D, J] = [65, 68, 74];
const ATTACK_DURATION_S = 0.27;
/** In a mine, the player changes direction after this many decisions. */
const DECISIONS_PER_DIRECTION = 15;
/** The player stops and attacks when a target is closer than this. To pick something up, the player has to touch it. */
const ATTACK_DISTANCE_PX = 60;
const LOOT_PX = 200;
/**
 * Hit points of the top layer in mines 1 to 3. The player enters a mine if three hits are enough to break this layer.
 */
const SURFACE_HPS = [10, 50, 100];

interface PlayStyle {
  readonly decisionIntervalMs: number;
  /** Probability that the player attacks when they could. */
  readonly actShare: number;
  /** Whether the player watches a video for diamonds at the start, and only digs in the deepest mine. */
  readonly takesShortcuts?: boolean;
}

/** Finds loot nearby. Skips loot that the player couldn't reach before, for example inside a tree. */
class LootFinder {
  private lastPosition = { x: 0, y: 0 };
  private readonly unreachableLoot = new Set<MapTool>();

  findLoot(player: Player, drops: readonly MapTool[]): MapTool | null {
    const reachableLoot = drops.filter((item) => !this.unreachableLoot.has(item));
    const loot = findNearest(reachableLoot, (item) => item, player, LOOT_PX);
    if (loot && player.x === this.lastPosition.x && player.y === this.lastPosition.y)
      this.unreachableLoot.add(loot);
    this.lastPosition = { x: player.x, y: player.y };
    return loot;
  }
}

/** A player who is alone in the world. They fight, dig and make weapons. */
export class SoloPlayer {
  private readonly defeatedMonsters = new Set<string>();
  private target: Monster | undefined;
  private decisionCount = 0;
  private readonly lootFinder = new LootFinder();
  private mineNumber = 0;

  constructor(private readonly style: PlayStyle) {
    if (style.takesShortcuts) soloBelongings.diamonds += HJMW_VIDEO_DIAMOND;
  }

  get milestones(): readonly string[] {
    const items = soloBelongings.bag.flatMap(({ id }) => itemById(id) ?? []);
    const weapons = items.filter(isWeapon).map(({ Name }) => Name);
    return [...weapons, ...this.defeatedMonsters, ...(this.mineNumber ? [`mine ${this.mineNumber}`] : [])];
  }

  act(): void {
    this.decisionCount++;
    for (const key of [A, D, J]) input.keyUp(key);
    const topWindow = WindowMgr.Instance.stack.at(-1);
    if (topWindow instanceof HjmwOreWindow) this.digInMine(topWindow);
    else if (topWindow instanceof HjmWorldSoloWnd) this.playInWorld(topWindow);
    else if (driver.find('HjmwResultWindow/homeBtn')) click('HjmwResultWindow/homeBtn');
  }

  private attack(): void {
    if (Math.random() < this.style.actShare) input.keyDown(J);
  }

  /** Digs down in a zigzag until the hint says to go home. */
  private digInMine({ view }: HjmwOreWindow): void {
    const hint = view.m_gameUI.m_hint.text;
    const shouldTakeLift = hint.includes('去高级矿洞');
    if (shouldTakeLift) takeLiftTo(SURFACE_HPS.length);
    if (shouldTakeLift || hint.includes('回家')) {
      click('HjmwOreWindow/gameUI/pauseBtn');
      click('HjmwOreResultWindow/okBtn');
      return;
    }
    input.keyDown(Math.floor(this.decisionCount / DECISIONS_PER_DIRECTION) % 2 ? A : D);
    this.attack();
  }

  private enterMine(): void {
    click('HjmWorldSoloWnd/gameUI/btnOre');
    this.mineNumber = this.style.takesShortcuts
      ? SURFACE_HPS.length
      : SURFACE_HPS.findLastIndex((hp) => 3 * damage() >= hp) + 1;
    if (this.mineNumber > 1) takeLiftTo(this.mineNumber);
  }

  /** Picks up loot, fights weak monsters, and follows the arrow. */
  private playInWorld({ view }: HjmWorldSoloWnd): void {
    const map = view.m_game.childAt(0, Component);
    const [player] = map.childrenOf(Player);
    const [arrow] = map.childrenOf(WayArrow);
    if (!player) return;
    useBelongings();
    if (this.target && this.target.m_hpBar.value <= 0) this.defeatedMonsters.add(this.target.m_nameTF.text);
    if (!this.target || this.target.disposed)
      this.target = this.findWeakestNewMonster(map.childrenOf(Monster));
    const loot = this.lootFinder.findLoot(player, map.childrenOf(MapTool));
    const goal = loot ?? this.target ?? arrow?.getScript(OreHeapPointer)?.goal;
    if (!goal) {
      this.enterMine();
      return;
    }
    // The player picks up loot with the whole body. So the middle of the body goes to the loot, not the feet.
    const [dx, dy] = [goal.x - player.x, goal.y - player.y + (loot ? player.height / 2 : 0)];
    const isCloseEnough = !loot && Math.hypot(dx, dy) < ATTACK_DISTANCE_PX;
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [isCloseEnough ? RELEASED : Math.atan2(dy, dx)]);
    this.attack();
  }

  /**
   * Returns the weakest monster of a kind that the player hasn't defeated yet. Ignores monsters whose attacks would
   * cost half of the player's health or more.
   */
  private findWeakestNewMonster(monsters: readonly Monster[]): Monster | undefined {
    return monsters
      .filter(({ m_nameTF, m_hpBar }) => {
        const seconds = (Math.ceil(m_hpBar.max / damage()) * ATTACK_DURATION_S) / this.style.actShare;
        const isNew = !this.defeatedMonsters.has(m_nameTF.text);
        return isNew && seconds * attackPowerOf(m_nameTF.text) < maxHpAt(soloBelongings.level) / 2;
      })
      .sort((a, b) => a.m_hpBar.max - b.m_hpBar.max)[0];
  }
}

/** One of two players in the split screen. They follow the arrow, pick up loot, and make weapons. */
export class DuoPlayer {
  private readonly own: Belongings;
  private readonly lootFinder = new LootFinder();

  constructor(private readonly role: 0 | 1) {
    this.own = duoBelongings(role);
  }

  get milestones(): readonly string[] {
    const items = this.own.bag.flatMap(({ id }) => itemById(id) ?? []);
    return items.filter(isWeapon).map(({ Name }) => Name);
  }

  act(): void {
    const view = WindowMgr.Instance.getOpenWindow(GameDbWnd)?.view;
    if (!view) return;
    const [hud, map] = [
      [view.m_gameUI1, view.m_gameUI2][this.role]!,
      [view.m_game1, view.m_game2][this.role]!.childAt(0, Component),
    ];
    if (hud.m_winType.selectedIndex === HalfScreenPage.Relife) {
      hud.m_reLifeWnd.m_homeBtn.onClick?.(undefined as never);
      return;
    }
    if (hud.m_hint.text.includes('试炼')) {
      for (const button of [
        'GameDbWnd/btnFb',
        'HjmwTrialPauseWindow/closeBtn',
        'HjmwTrialWindow/pauseBtn',
        'HjmwPauseWindow/homeBtn',
      ])
        click(button);
      return;
    }
    const step = nextStep(this.own);
    if (step.kind === 'craft') craftWeapon(step.item, this.own);
    else if (step.kind === 'buy') buyWeapon(step.item, this.own);
    else if (step.kind === 'wield' || step.kind === 'use')
      EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [strongestWeaponIn(this.own.bag)!, this.role]);
    // The children are in drawing order, so the player with this role can be the first or the second one.
    const player = map.childrenOf(Player).find(({ m_roleIndex }) => m_roleIndex.selectedIndex === this.role);
    if (!player) return;
    const loot = this.lootFinder.findLoot(player, map.childrenOf(MapTool));
    const arrow = map.childrenOf(WayArrow)[0]?.getScript(OreHeapPointer)?.goal;
    const tree = step.kind === 'fell' ? findNearest(map.childrenOf(MapItem), (item) => item, player) : null;
    const goal = loot ?? arrow ?? tree;
    if (!goal) return;
    const [dx, dy] = [goal.x - player.x, goal.y - player.y + (loot ? player.height / 2 : 0)];
    const isThere = !loot && Math.hypot(dx, dy) < ATTACK_DISTANCE_PX;
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [isThere ? RELEASED : Math.atan2(dy, dx), this.role]);
  }
}

function takeLiftTo(mineNumber: number): void {
  click('HjmwOreWindow/gameUI/levelBtn');
  click(`HjmwOreMapWindow/lvBtn${mineNumber}`);
}

const damage = () => (itemById(soloBelongings.heldItemId)?.Atk ?? 0) + HJMW_ATK_BONUS;

const attackPowerOf = (name: string) =>
  TableMgr.inst.sys_HjmWorldMapItem.getArr().find(({ Name }) => Name === name)?.Atk ?? 0;

function useBelongings(): void {
  const step = nextStep(soloBelongings);
  if (step.kind === 'craft') craftWeapon(step.item, soloBelongings);
  else if (step.kind === 'buy') buyWeapon(step.item, soloBelongings);
  else if (step.kind === 'wield') EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [step.item]);
}

export function play(minutes: number, style: PlayStyle): Diary {
  startGame('HjmWorld', content);
  const player = new SoloPlayer(style);
  return playFor(minutes, {
    decisionIntervalMs: style.decisionIntervalMs,
    act: () => player.act(),
    milestones: () => player.milestones,
  });
}

export const steady: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
