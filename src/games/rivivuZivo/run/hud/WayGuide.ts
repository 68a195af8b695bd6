import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { isWeapon } from '../../home/wares.ts';
import type { Player, WayArrow } from '../../ui/GameRivivuZivo.gen.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import type { Hud } from './Hud.ts';

/** The arrow goes around the player so far from his middle; nearer than that there is nothing to show. */
const AROUND = 110;
const THERE = 170;
const BODY = 60;

const HINTS = {
  box: '跟着箭头找箱子',
  open: '点小手，打开箱子',
  take: '点宝物，装进背包',
  home: '带着宝物去撤离点',
  stay: '别走开，马上撤离',
} as const;

/** Says what to do next, and shows the way there: to a box first, and home with what was in it. */
export class WayGuide extends Script<Hud> {
  private readonly broughtAlong: number;

  constructor(
    private readonly role: Role,
    private readonly run: Run,
    private readonly player: Player,
    private readonly arrow: WayArrow,
  ) {
    super();
    this.broughtAlong = this.carried;
  }

  override update(): void {
    const { m_hint } = this.owner;
    const next = this.next;
    const words = HINTS[next];
    if (m_hint.text !== words) m_hint.text = words;
    const goal = next === 'box' ? this.nearestBox : next === 'home' ? middleOf(this.run.map.home) : null;
    this.point(goal, next === 'home');
  }

  private get next(): keyof typeof HINTS {
    const { m_home, m_showBox, m_handBtn } = this.owner;
    if (m_home.selectedPage === 'inside') return 'stay';
    if (m_showBox.selectedPage === 'open') return 'take';
    if (m_handBtn.visible) return 'open';
    return this.carried > this.broughtAlong || !this.run.boxes.length ? 'home' : 'box';
  }

  /** How many things, weapons aside, are in the bag. */
  private get carried(): number {
    return this.role.own.bag.reduce((sum, { num, type }) => sum + (isWeapon(type) ? 0 : num), 0);
  }

  private get nearestBox(): PointData | null {
    const far = ({ x, y }: PointData) => Math.hypot(x - this.player.x, y - this.player.y);
    const places = this.run.boxes.map(({ rect }) => middleOf(rect));
    return places.length ? places.reduce((a, b) => (far(b) < far(a) ? b : a)) : null;
  }

  private point(goal: PointData | null, isHome: boolean): void {
    const { arrow, player } = this;
    const { x, y } = player;
    const isFar = goal !== null && Math.hypot(goal.x - x, goal.y - y) > THERE;
    arrow.visible = isFar;
    if (!isFar) return;
    const angle = Math.atan2(goal.y - y, goal.x - x);
    arrow.m_to.selectedPage = isHome ? 'home' : 'box';
    arrow.rotation = angle;
    arrow.moveTo(x + Math.cos(angle) * AROUND, y - BODY + Math.sin(angle) * AROUND);
  }
}

const middleOf = ({
  x,
  y,
  width,
  height,
}: Pick<DisplayObject, 'x' | 'y' | 'width' | 'height'>): PointData => ({
  x: x + width / 2,
  y: y + height / 2,
});
