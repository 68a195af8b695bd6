import { Utils } from '#core/Utils';
import { Figure } from '#shell/Figure';
import { UiPackage } from '#toolkit';
import { EnemyE } from '../../ui/DovaVev.gen.ts';
import type { GunView } from './GunView.ts';

/** The size of the body, and which way it looks. */
const BODY = 0.6;
/** Figures are drawn smaller than the other parts of a fighter. */
const FIGURE = 1.75;
const LOOKS = 6;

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
}
