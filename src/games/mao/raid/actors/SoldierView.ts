import type { PointData } from 'pixi.js';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { EaseName } from '#engine';
import { Tween } from '#engine';
import { Figure } from '#shell/Figure';
import { UiPackage } from '#toolkit';
import { pictureUrl } from '../../goods/goods.ts';
import { EnemyE } from '../../ui/DovaVev.gen.ts';
import { clampToMap } from './clampToMap.ts';
import type { GunView } from './GunView.ts';

/** The body is mirrored when the soldier looks to the left. */
const BODY_SCALE = 0.6;
/** Enlarges the figure, which is drawn smaller than the soldier's other parts. */
const FIGURE_SCALE = 1.75;
const SOLDIER_SKIN_COUNT = 6;
/** The first rows of the gun table are guns; melee weapons follow. */
const RANGED_WEAPON_COUNT = 290;
const WALK_MS_PER_PX = 10;

/** A soldier with a gun, in a raid or at the base. */
export class SoldierView extends EnemyE {
  declare m_gun: GunView;
  private readonly figure = new Figure('Dav/soldier');

  static override createInstance(): SoldierView {
    return UiPackage.create('DovaVev', 'EnemyE', SoldierView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.figure.scale.set(FIGURE_SCALE);
    this.figure.skin = Utils.MakeRandomInt(SOLDIER_SKIN_COUNT);
    this.m_mao.addChild(this.figure);
    this.m_mao.scale.set(BODY_SCALE);
  }

  /** Turns the soldier and its gun to the right if `dx` is positive, otherwise to the left. */
  faceDirection(dx: number): void {
    this.m_mao.scaleX = dx > 0 ? BODY_SCALE : -BODY_SCALE;
    this.m_gun.turnTo(dx > 0 ? 0 : Math.PI);
  }

  set isWalking(isWalking: boolean) {
    this.figure.play(isWalking ? 'walk' : 'stand');
  }

  /** Equips a random gun, but no melee weapon, and returns its row. */
  equipRandomGun(): MaoGun {
    const gun = TableMgr.inst.sys_MaoGun.getArr()[Utils.MakeRandomInt(RANGED_WEAPON_COUNT)]!;
    this.m_gun.icon = pictureUrl(gun.Icon);
    return gun;
  }

  /** Walks to a random point on the map that is at most `radiusPx` away from the center along each axis. */
  walkNear(center: PointData, radiusPx: number, ease: EaseName, done?: () => void): void {
    const randomNear = (coordinate: number) =>
      Utils.MakeRandomInt(coordinate + radiusPx + 1, coordinate - radiusPx);
    const destination = clampToMap(this.parent!, { x: randomNear(center.x), y: randomNear(center.y) });
    const durationMs = Utils.GetDistance(destination.x, destination.y, this.x, this.y) * WALK_MS_PER_PX;
    this.faceDirection(destination.x - this.x);
    this.isWalking = true;
    Tween.to(this, destination, durationMs, { ease, done });
  }
}
