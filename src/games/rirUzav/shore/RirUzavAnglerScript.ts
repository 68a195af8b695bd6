import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { clamp, Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { Player } from '../ui/GameRirUzav.gen.ts';
import { Angler } from './Angler.ts';

/** Whoever stands before the player hides neither him nor his rod. */
const SEEN_THROUGH = 0.35;
/** Nobody likes to fish nearer to another one than that. */
const ROOM_PX = 140;
/** Along the water there is a place every few pixels between these heights. */
const PLACES = Array.from({ length: 39 }, (_, i) => 300 + i * 20);
/** Pixels a step. */
const PACE = 2;

/** One of those who stand at the water too: anybody, with any rod. */
export class RirUzavAnglerScript extends Script<Player> {
  private angler!: Angler;
  /** The height where he wants to stand. */
  private goal: number | null = null;

  constructor(
    private readonly player: Player,
    /** Who stood at the water before him. */
    private readonly before: readonly Player[],
  ) {
    super();
  }

  override awake(): void {
    const { sys_RirUzavSkin, sys_RirUzavRod } = TableMgr.inst;
    this.angler = this.owner.addScript(new Angler());
    this.angler.dress(anyOf(sys_RirUzavSkin.getArr()).ID);
    this.angler.hold(anyOf(sys_RirUzavRod.getArr()).Icon);
    this.angler.play('wait');
  }

  override update(): void {
    const { owner, player } = this;
    this.makeRoom();
    const isInFront = owner.drawnY > player.y;
    const bounds = owner.boundsInParent();
    bounds.y += owner.drawOffsetY;
    owner.zIndex = isInFront ? FRONT_Z_INDEX : 0;
    owner.alpha = isInFront && overlap(bounds, player.boundsInParent()) ? SEEN_THROUGH : 1;
  }

  /** He looks for another place when the player comes too near, or stands too near to who was there before him. */
  private makeRoom(): void {
    const { owner, goal } = this;
    const now = owner.drawnY;
    if (goal === null && this.isFree(now)) return;
    if (goal === null || !this.isFree(goal)) {
      const free = PLACES.filter((y) => this.isFree(y));
      this.goal = free.sort((a, b) => Math.abs(a - now) - Math.abs(b - now))[0] ?? null;
    }
    const way = (this.goal ?? now) - now;
    owner.drawOffsetY += clamp(way, -PACE, PACE);
    if (way === 0) this.goal = null;
    this.angler.play(way === 0 ? 'wait' : 'walk');
  }

  private isFree(place: number): boolean {
    const { owner, player, before } = this;
    return [player, ...before].every(
      (other) => Math.abs(other.x - owner.x) > ROOM_PX || Math.abs(other.drawnY - place) >= ROOM_PX,
    );
  }
}

const anyOf = <Row>(rows: readonly Row[]): Row => rows[Utils.MakeRandomInt(rows.length)]!;
