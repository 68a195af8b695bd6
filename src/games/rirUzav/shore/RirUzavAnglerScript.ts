import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { clamp, Script } from '#engine';
import { overlap } from '#shell/map/boxes';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { Player } from '../ui/GameRirUzav.gen.ts';
import { AnglerFigure } from './AnglerFigure.ts';

/** Opacity of anglers who would cover the player. */
const COVERING_ANGLER_ALPHA = 0.35;
const MIN_ANGLER_SPACING_PX = 140;
/** Heights along the water at which an angler can stand. */
const STANDING_Y_POSITIONS = Array.from({ length: 39 }, (_, i) => 300 + i * 20);
const WALKING_PX_PER_STEP = 2;

/** Another angler at the water, with a random skin and rod. */
export class RirUzavAnglerScript extends Script<Player> {
  private figure!: AnglerFigure;
  /** Height to which the angler is walking, or null if the angler stands. */
  private targetY: number | null = null;

  constructor(
    private readonly player: Player,
    /** Anglers that were added earlier. This one makes room for them. */
    private readonly earlierAnglers: readonly Player[],
  ) {
    super();
  }

  override awake(): void {
    const { sys_RirUzavSkin, sys_RirUzavRod } = TableMgr.inst;
    this.figure = this.owner.addScript(new AnglerFigure());
    this.figure.setSkin(randomRow(sys_RirUzavSkin.getArr()).ID);
    this.figure.setRodPicture(randomRow(sys_RirUzavRod.getArr()).Icon);
    this.figure.play('wait');
  }

  override update(): void {
    const { owner, player } = this;
    this.keepDistanceFromOthers();
    const isInFront = owner.drawnY > player.y;
    owner.zIndex = isInFront ? FRONT_Z_INDEX : 0;
    owner.alpha = isInFront && this.overlapsPlayer() ? COVERING_ANGLER_ALPHA : 1;
  }

  private overlapsPlayer(): boolean {
    const { owner, player } = this;
    const drawnBounds = owner.boundsInParent();
    drawnBounds.y += owner.drawOffsetY;
    return overlap(drawnBounds, player.boundsInParent());
  }

  /** Walks to the nearest free position if the player or an earlier angler is too close. */
  private keepDistanceFromOthers(): void {
    const isStanding = this.targetY === null;
    const isPlaceFree = this.isPlaceFreeAt(this.targetY ?? this.owner.drawnY);
    if (!isPlaceFree) this.targetY = this.findNearestFreeY();
    else if (isStanding) return;
    this.walkToTarget();
  }

  private findNearestFreeY(): number | null {
    const { drawnY } = this.owner;
    const freePositions = STANDING_Y_POSITIONS.filter((y) => this.isPlaceFreeAt(y));
    return freePositions.sort((a, b) => Math.abs(a - drawnY) - Math.abs(b - drawnY))[0] ?? null;
  }

  private walkToTarget(): void {
    const { owner, targetY } = this;
    const distance = targetY === null ? 0 : targetY - owner.drawnY;
    owner.drawOffsetY += clamp(distance, -WALKING_PX_PER_STEP, WALKING_PX_PER_STEP);
    if (distance === 0) this.targetY = null;
    this.figure.play(distance === 0 ? 'wait' : 'walk');
  }

  private isPlaceFreeAt(standingY: number): boolean {
    const { owner, player, earlierAnglers } = this;
    const isTooClose = (other: Player) =>
      Math.abs(other.x - owner.x) <= MIN_ANGLER_SPACING_PX &&
      Math.abs(other.drawnY - standingY) < MIN_ANGLER_SPACING_PX;
    return ![player, ...earlierAnglers].some(isTooClose);
  }
}

const randomRow = <Row>(rows: readonly Row[]): Row => rows[Utils.MakeRandomInt(rows.length)]!;
