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
import { buy, craft } from '../../../src/games/hjmWorld/crafting.ts';
import { DuoPage } from '../../../src/games/hjmWorld/duo/DuoHud.ts';
import { GameDbWnd } from '../../../src/games/hjmWorld/duo/GameDbWnd.ts';
import { nextStep, strongestWeaponIn } from '../../../src/games/hjmWorld/hud/nextStep.ts';
import { OreHeapPointer } from '../../../src/games/hjmWorld/hud/OreHeapPointer.ts';
import { itemOf } from '../../../src/games/hjmWorld/items.ts';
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
const BLOW_S = 0.27;
/** In a mine he turns around after so many looks. */
const TURN_AFTER = 15;
/** From here a blow reaches; what lies on the ground he has to touch. */
const REACH_PX = 60;
const LOOT_PX = 200;
/** What the surface of the mines 1 to 3 bears: three blows are quick enough. */
const SURFACES = [10, 50, 100];

interface PlayStyle {
  readonly decisionIntervalMs: number;
  /** How often he strikes when he could. */
  readonly actShare: number;
  /** Watches a video for diamonds, and digs in the deepest mine from the start. */
  readonly isSly?: boolean;
}

/** Picks up what lies near, but for what he has tried in vain: what lies under a tree is not worth the time. */
class Gatherer {
  private stood = { x: 0, y: 0 };
  private readonly outOfReach = new Set<MapTool>();

  lootFor(player: Player, lying: readonly MapTool[]): MapTool | null {
    const open = lying.filter((item) => !this.outOfReach.has(item));
    const loot = findNearest(open, (item) => item, player, LOOT_PX);
    if (loot && player.x === this.stood.x && player.y === this.stood.y) this.outOfReach.add(loot);
    this.stood = { x: player.x, y: player.y };
    return loot;
  }
}

/** Digs, fights and makes weapons, alone in the world. */
export class Settler {
  private readonly beaten = new Set<string>();
  private prey: Monster | undefined;
  private looks = 0;
  private readonly gatherer = new Gatherer();
  private mine = 0;

  constructor(private readonly style: PlayStyle) {
    if (style.isSly) soloBelongings.diamonds += HJMW_VIDEO_DIAMOND;
  }

  get milestones(): readonly string[] {
    const items = soloBelongings.bag.flatMap(({ id }) => itemOf(id) ?? []);
    const weapons = items.filter(({ Type }) => isWeapon(Type)).map(({ Name }) => Name);
    return [...weapons, ...this.beaten, ...(this.mine ? [`mine ${this.mine}`] : [])];
  }

  act(): void {
    this.looks++;
    for (const key of [A, D, J]) input.keyUp(key);
    const front = WindowMgr.Instance.stack.at(-1);
    if (front instanceof HjmwOreWindow) this.dig(front);
    else if (front instanceof HjmWorldSoloWnd) this.live(front);
    else if (driver.find('HjmwResultWindow/homeBtn')) click('HjmwResultWindow/homeBtn');
  }

  private strike(): void {
    if (Math.random() < this.style.actShare) input.keyDown(J);
  }

  /** Down in a zigzag, until he is told to go home. */
  private dig({ view }: HjmwOreWindow): void {
    if (view.m_gameUI.m_hint.text.includes('回家')) {
      click('HjmwOreWindow/gameUI/pauseBtn');
      click('HjmwOreResultWindow/okBtn');
      return;
    }
    input.keyDown(Math.floor(this.looks / TURN_AFTER) % 2 ? A : D);
    this.strike();
  }

  private goDown(): void {
    click('HjmWorldSoloWnd/gameUI/btnOre');
    this.mine = this.style.isSly ? SURFACES.length : SURFACES.findLastIndex((hp) => 3 * damage() >= hp) + 1;
    if (this.mine === 1) return;
    click('HjmwOreWindow/gameUI/levelBtn');
    click(`HjmwOreMapWindow/lvBtn${this.mine}`);
  }

  /** In the world he picks up what lies near, fights whom he can, and follows the arrow. */
  private live({ view }: HjmWorldSoloWnd): void {
    const map = view.m_game.childAt(0, Component);
    const [player] = map.childrenOf(Player);
    const [arrow] = map.childrenOf(WayArrow);
    if (!player) return;
    useWhatHeHas();
    if (this.prey && this.prey.m_hpBar.value <= 0) this.beaten.add(this.prey.m_nameTF.text);
    if (!this.prey || this.prey.disposed) this.prey = this.weakest(map.childrenOf(Monster));
    const loot = this.gatherer.lootFor(player, map.childrenOf(MapTool));
    const goal = loot ?? this.prey ?? arrow?.getScript(OreHeapPointer)?.goal;
    if (!goal) {
      this.goDown();
      return;
    }
    // He picks up with his body, not with the soles of his feet.
    const [dx, dy] = [goal.x - player.x, goal.y - player.y + (loot ? player.height / 2 : 0)];
    const isThere = !loot && Math.hypot(dx, dy) < REACH_PX;
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [isThere ? RELEASED : Math.atan2(dy, dx)]);
    this.strike();
  }

  /** Of those whom he has never beaten, and who leave him half of his life. */
  private weakest(monsters: readonly Monster[]): Monster | undefined {
    return monsters
      .filter(({ m_nameTF, m_hpBar }) => {
        const seconds = (Math.ceil(m_hpBar.max / damage()) * BLOW_S) / this.style.actShare;
        const isNew = !this.beaten.has(m_nameTF.text);
        return isNew && seconds * biteOf(m_nameTF.text) < maxHpAt(soloBelongings.level) / 2;
      })
      .sort((a, b) => a.m_hpBar.max - b.m_hpBar.max)[0];
  }
}

/** One of two at one screen: he follows his arrow, picks up what lies near, and makes what he can. */
export class Companion {
  private readonly own: Belongings;
  private readonly gatherer = new Gatherer();

  constructor(private readonly role: 0 | 1) {
    this.own = duoBelongings(role);
  }

  get milestones(): readonly string[] {
    const items = this.own.bag.flatMap(({ id }) => itemOf(id) ?? []);
    return items.filter(({ Type }) => isWeapon(Type)).map(({ Name }) => Name);
  }

  act(): void {
    const view = WindowMgr.Instance.getOpenWindow(GameDbWnd)?.view;
    if (!view) return;
    const [hud, map] = [
      [view.m_gameUI1, view.m_gameUI2][this.role]!,
      [view.m_game1, view.m_game2][this.role]!.childAt(0, Component),
    ];
    if (hud.m_winType.selectedIndex === DuoPage.Relife) {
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
    if (step.kind === 'craft') craft(step.item, this.own);
    else if (step.kind === 'buy') buy(step.item, this.own);
    else if (step.kind === 'wield' || step.kind === 'use')
      EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [strongestWeaponIn(this.own.bag)!, this.role]);
    // They lie in the order in which they are drawn.
    const player = map.childrenOf(Player).find(({ m_roleIndex }) => m_roleIndex.selectedIndex === this.role);
    if (!player) return;
    const loot = this.gatherer.lootFor(player, map.childrenOf(MapTool));
    const arrow = map.childrenOf(WayArrow)[0]?.getScript(OreHeapPointer)?.goal;
    const tree = step.kind === 'fell' ? findNearest(map.childrenOf(MapItem), (item) => item, player) : null;
    const goal = loot ?? arrow ?? tree;
    if (!goal) return;
    const [dx, dy] = [goal.x - player.x, goal.y - player.y + (loot ? player.height / 2 : 0)];
    const isThere = !loot && Math.hypot(dx, dy) < REACH_PX;
    EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [isThere ? RELEASED : Math.atan2(dy, dx), this.role]);
  }
}

const damage = () => (itemOf(soloBelongings.heldItemId)?.Atk ?? 0) + HJMW_ATK_BONUS;

const biteOf = (name: string) =>
  TableMgr.inst.sys_HjmWorldMapItem.getArr().find(({ Name }) => Name === name)?.Atk ?? 0;

function useWhatHeHas(): void {
  const step = nextStep(soloBelongings);
  if (step.kind === 'craft') craft(step.item, soloBelongings);
  else if (step.kind === 'buy') buy(step.item, soloBelongings);
  else if (step.kind === 'wield') EventBus.Send(EventNames.MVC_Hjmw_TOUCH_TOOL, [step.item]);
}

export function play(minutes: number, style: PlayStyle): Diary {
  startGame('HjmWorld', content);
  const settler = new Settler(style);
  return playFor(minutes, {
    decisionIntervalMs: style.decisionIntervalMs,
    act: () => settler.act(),
    milestones: () => settler.milestones,
  });
}

export const steady: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
