import type { PointData } from 'pixi.js';
import type { MaoGun } from '#core/rows/dav';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { EaseName } from '#engine';
import { Tween } from '#engine';
import { Figure } from '#shell/Figure';
import { UiPackage } from '#toolkit';
import { pictureOf } from '../../goods/goods.ts';
import { EnemyE } from '../../ui/DovaVev.gen.ts';
import type { GunView } from './GunView.ts';
import { onGround } from './ground.ts';

/** The size of the body, and which way it looks. */
const BODY = 0.6;
/** Figures are drawn smaller than the other parts of a fighter. */
const FIGURE = 1.75;
const LOOKS = 6;
/** The first rows of the guns are those that shoot. */
const SHOOTING_GUNS = 290;
const MS_PER_PX = 10;

/** A soldier wherever one stands: in a raid or around the base. */
export class SoldierView extends EnemyE {
  declare m_gun: GunView;
  private readonly figure = new Figure('Dav/soldier');

  static override createInstance(): SoldierView {
    return UiPackage.create('DovaVev', 'EnemyE', SoldierView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    this.figure.scale.set(FIGURE);
    this.figure.skin = Utils.MakeRandomInt(LOOKS);
    this.m_mao.addChild(this.figure);
    this.m_mao.scale.set(BODY);
  }

  /** Looks to the side of a way, and so does its gun. */
  face(dx: number): void {
    this.m_mao.scaleX = dx > 0 ? BODY : -BODY;
    this.m_gun.point(dx > 0 ? 0 : Math.PI);
  }

  set walks(walks: boolean) {
    this.figure.play(walks ? 'walk' : 'stand');
  }

  /** Takes any gun that shoots. */
  takeGun(): MaoGun {
    const gun = TableMgr.inst.sys_MaoGun.getArr()[Utils.MakeRandomInt(SHOOTING_GUNS)]!;
    this.m_gun.icon = pictureOf(gun.Icon);
    return gun;
  }

  /** Walks to somewhere around a place, no farther from it than `reach` along each axis, and never off the map. */
  stroll(around: PointData, reach: number, ease: EaseName, done?: () => void): void {
    const near = (from: number) => Utils.MakeRandomInt(from + reach + 1, from - reach);
    const goal = onGround(this.parent!, { x: near(around.x), y: near(around.y) });
    const ms = Utils.GetDistance(goal.x, goal.y, this.x, this.y) * MS_PER_PX;
    this.face(goal.x - this.x);
    this.walks = true;
    Tween.to(this, goal, ms, { ease, done });
  }
}
