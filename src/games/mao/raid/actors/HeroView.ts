import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { Figure } from '#shell/Figure';
import { UiPackage } from '#toolkit';
import type { MaoRoleView } from '../../goods/MaoRoleView.ts';
import { PlayerE } from '../../ui/DovaVev.gen.ts';
import type { GunView } from './GunView.ts';

/** How large the cat, its mecha and its blade are drawn. To the left they are mirrored. */
const SIZES = { cat: 1.35, mecha: 1.5, blade: 1 } as const;

const CASE = 0.7;

/** The cat on the map, with all that it can hold. */
export class HeroView extends PlayerE {
  declare m_gun: GunView;
  declare m_mao: MaoRoleView;
  /** The empty case of a shot. */
  private readonly casing = new Figure('Dav/danke');

  static override createInstance(): HeroView {
    return UiPackage.create('DovaVev', 'PlayerE', HeroView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    // What it holds here turns to whom it aims at.
    this.m_mao.m_gun.visible = false;
    this.addScript(this.m_mao.gait);
    this.look(1);
    this.casing.scale.set(CASE);
    this.addChild(this.casing.moveTo(this.m_gun.x, this.m_gun.y));
    this.throwCase();
  }

  throwCase(): void {
    this.casing.play(0, false);
  }

  /** Looks to the side of an angle; straight up and down it stays as it is. */
  face(angle: number): void {
    const side = Math.sign(horizontalPartOf(angle));
    if (side) this.look(side);
  }

  get side(): number {
    return Math.sign(this.m_daoComp.scaleX);
  }

  /** Where it looks, in radians. */
  get lookAngle(): number {
    return this.side > 0 ? 0 : Math.PI;
  }

  private look(side: number): void {
    this.m_mao.scale.set(side * SIZES.cat, SIZES.cat);
    this.m_jj.scale.set(side * SIZES.mecha, SIZES.mecha);
    this.m_daoComp.scale.set(side * SIZES.blade, SIZES.blade);
  }
}
