import type { DisplayObject } from '#engine';
import { overlap } from '#shell/map/boxes';
import { enemy } from '../ui/ZovaraZuz.gen.ts';
import type { Beast, BeastRow } from './Beast.ts';
import { ZovaraZuzAct } from './ZovaraZuzAct.ts';

interface HerdEvents<Kind> {
  /** Teeth in the player. */
  readonly onBite: (beast: Kind) => void;
  /** Dead, and shown to be; it leaves the scene afterwards. */
  readonly onGone: (beast: Kind) => void;
}

/** All beasts of a scene, in the order in which they were called. There may be any number of them. */
export class Herd<Kind extends Beast<BeastRow>> {
  private EnemyArr: Kind[] = [];

  constructor(private readonly events: HerdEvents<Kind>) {}

  get size(): number {
    return this.EnemyArr.length;
  }

  get isEmpty(): boolean {
    return this.EnemyArr.length === 0;
  }

  /** Lets a beast step out of the middle of what it is called from. */
  call(beast: Kind, from: DisplayObject, layer: DisplayObject): void {
    const body = enemy.createInstance();
    body.moveTo(from.x + from.width / 2, from.y + (from.height - body.height) / 2);
    layer.addChild(body);
    this.EnemyArr.push(body.addScript(beast));
  }

  onUpDate(ms: number, { x, y, width, height }: DisplayObject): void {
    // Where the player was when the step began: a bite moves it.
    const player = { x, y, width, height };
    for (const beast of [...this.EnemyArr]) {
      // A bite before it may have ended the round.
      if (beast.disposed) continue;
      if (beast.canRemove) {
        this.events.onGone(beast);
        beast.owner.dispose();
      } else if (!beast.isDead) {
        beast.onUpDate(ms);
        if (beast.isCanAttack() && overlap(player, beast.owner)) this.bite(beast);
      }
    }
    this.EnemyArr = this.EnemyArr.filter((beast) => !beast.disposed);
  }

  clear(): void {
    for (const { owner } of this.EnemyArr) owner.dispose();
  }

  private bite(beast: Kind): void {
    beast.onAnimUpdate(ZovaraZuzAct.Attack);
    beast.lastAttackTime = 0;
    this.events.onBite(beast);
  }
}
