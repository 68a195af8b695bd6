/*
 * Each update picks the player's next step from the state of the HUD, the bag and the boxes,
 * writes the matching hint and keeps an arrow circling the player. The arrow's direction comes
 * from a path search over the run's map, which is repeated every 300 ms or as soon as the step
 * changes. Steps without a goal hide the arrow.
 */
import type { PointData } from 'pixi.js';
import type { Rectangle } from '#engine';
import { Script } from '#engine';
import type { Player, WayArrow } from '../../ui/GameRivivuZivo.gen.ts';
import { isWeapon } from '../../wares.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import type { Hud } from './Hud.ts';
import { WayFinder } from './WayFinder.ts';

/** So far from the player's middle the arrow goes around him. */
const AROUND = 110;
const BODY = 60;
const LOOK_MS = 300;

const HINTS = {
  arm: '点右边的武器，拿在手上',
  box: '跟着箭头找箱子',
  open: '点小手，打开箱子',
  take: '点宝物，装进背包',
  home: '带着宝物去撤离点',
  stay: '别走开，马上撤离',
} as const;

/** Says what to do next, and shows the way there: to a box first, and home with what was in it. */
export class WayGuide extends Script<Hud> {
  private readonly ways: WayFinder;
  private readonly broughtAlong: number;
  private lookIn = 0;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    private readonly player: Player,
    private readonly arrow: WayArrow,
  ) {
    super();
    this.ways = new WayFinder(run.map);
    // Goods already in the bag don't count as loot: with 3 brought along, it takes a fourth to be
    // sent home while boxes are left.
    this.broughtAlong = this.carried;
  }

  override update(ms: number): void {
    const { next } = this;
    const { m_hint } = this.owner;
    if (m_hint.text !== HINTS[next]) {
      m_hint.text = HINTS[next];
      // A new step must not wait for the rest of the interval, so the search below runs in this
      // same update.
      this.lookIn = 0;
    }
    // The position follows the player in every update, while the angle stays that of the last
    // search. At rotation 0 the arrow is 110 to the right and 60 above the player's position.
    this.arrow.position.set(
      this.player.x + Math.cos(this.arrow.rotation) * AROUND,
      this.player.y - BODY + Math.sin(this.arrow.rotation) * AROUND,
    );
    this.lookIn -= ms;
    if (this.lookIn > 0) return;
    this.lookIn = LOOK_MS;
    this.point(this.ways.lead(this.player, this.goalsOf(next)));
    this.arrow.m_to.selectedPage = next === 'home' ? 'home' : 'box';
  }

  private get next(): keyof typeof HINTS {
    // The first match wins, so the order ranks the steps: leaving comes before an open box, and
    // both before arming.
    const { m_home, m_showBox, m_handBtn } = this.owner;
    if (m_home.selectedPage === 'inside') return 'stay';
    if (m_showBox.selectedPage === 'open') return 'take';
    if (m_handBtn.visible) return 'open';
    if (!this.role.own.weapon && this.role.own.bag.some(({ type }) => isWeapon(type))) return 'arm';
    return this.carried > this.broughtAlong || !this.run.boxes.length ? 'home' : 'box';
  }

  /** How many things, weapons aside, are in the bag. */
  private get carried(): number {
    return this.role.own.bag.reduce((sum, { num, type }) => sum + (isWeapon(type) ? 0 : num), 0);
  }

  /**
   * With 'arm' the arrow still leads to unlocked boxes. An empty list makes the search return
   * null, which hides the arrow.
   */
  private goalsOf(next: keyof typeof HINTS): readonly Rectangle[] {
    if (next === 'home') return [this.run.map.home];
    return next === 'box' || next === 'arm'
      ? this.run.boxes.filter(({ isLocked }) => !isLocked).map(({ rect }) => rect)
      : [];
  }

  private point(goal: PointData | null): void {
    this.arrow.visible = goal !== null;
    if (goal) this.arrow.rotation = Math.atan2(goal.y - this.player.y, goal.x - this.player.x);
  }
}
