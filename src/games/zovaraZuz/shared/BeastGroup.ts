import type { Box, DisplayObject } from '#engine';
import { overlap } from '#shell/map/boxes';
import { enemy } from '../ui/ZovaraZuz.gen.ts';
import type { Beast, BeastRow } from './Beast.ts';
import { ZovaraZuzAct } from './ZovaraZuzAct.ts';

interface BeastCallbacks<BeastScript> {
  /** Called when a beast bites the player. */
  readonly onPlayerBitten: (beast: BeastScript) => void;
  /** Called after the death animation. The beast is then removed. */
  readonly onDeathAnimationEnd: (beast: BeastScript) => void;
}

/** All beasts of a scene, in the order in which they were called. Their number is not limited. */
export class BeastGroup<BeastScript extends Beast<BeastRow>> {
  private EnemyArr: BeastScript[] = [];

  constructor(private readonly callbacks: BeastCallbacks<BeastScript>) {}

  get size(): number {
    return this.EnemyArr.length;
  }

  get isEmpty(): boolean {
    return this.EnemyArr.length === 0;
  }

  /** Adds a beast to `layer`. Its left edge is in the middle of the circle or billboard that calls it. */
  addBeast(beast: BeastScript, spawner: DisplayObject, layer: DisplayObject): void {
    const component = enemy.createInstance();
    component.moveTo(spawner.x + spawner.width / 2, spawner.y + (spawner.height - component.height) / 2);
    layer.addChild(component);
    this.EnemyArr.push(component.addScript(beast));
  }

  /** Runs one step of all beasts, and removes the dead ones after their animation. */
  onUpDate(ms: number, { x, y, width, height }: DisplayObject): void {
    // Position at the beginning of the step, because bites move the player.
    const playerArea = { x, y, width, height };
    for (const beast of [...this.EnemyArr]) {
      // An earlier bite in this step may have ended the round.
      if (beast.disposed) continue;
      if (beast.canRemove) this.removeDeadBeast(beast);
      else if (!beast.isDead) this.moveAndBite(beast, ms, playerArea);
    }
    this.EnemyArr = this.EnemyArr.filter((beast) => !beast.disposed);
  }

  removeAllBeasts(): void {
    for (const { owner } of this.EnemyArr) owner.dispose();
  }

  private removeDeadBeast(beast: BeastScript): void {
    this.callbacks.onDeathAnimationEnd(beast);
    beast.owner.dispose();
  }

  /** A beast that touches the player bites at regular intervals. */
  private moveAndBite(beast: BeastScript, ms: number, playerArea: Box): void {
    beast.onUpDate(ms);
    const canBitePlayer = beast.isCanAttack() && overlap(playerArea, beast.owner);
    if (!canBitePlayer) return;
    beast.onAnimUpdate(ZovaraZuzAct.Attack);
    // The time since the last bite starts again.
    beast.lastAttackTime = 0;
    this.callbacks.onPlayerBitten(beast);
  }
}
