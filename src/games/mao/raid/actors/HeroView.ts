import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { Figure } from '#shell/Figure';
import { UiPackage } from '#toolkit';
import type { MaoRoleView } from '../../goods/MaoRoleView.ts';
import { PlayerE } from '../../ui/DovaVev.gen.ts';
import type { GunView } from './GunView.ts';

/** Sizes of the drawings. They are mirrored when the cat looks to the left. */
const HERO_DRAWING_SCALES = { cat: 1.35, mecha: 1.5, blade: 1 } as const;

const CASING_SCALE = 0.7;

/** The cat on the map with its gun, its blade and its mecha. */
export class HeroView extends PlayerE {
  declare m_gun: GunView;
  declare m_mao: MaoRoleView;
  /** The empty cartridge case that flies out with every shot. */
  private readonly casing = new Figure('Dav/danke');

  static override createInstance(): HeroView {
    return UiPackage.create('DovaVev', 'PlayerE', HeroView);
  }

  protected override onConstruct(): void {
    super.onConstruct();
    // The cat aims with `m_gun`, so the gun in its picture is hidden.
    this.m_mao.m_gun.visible = false;
    this.addScript(this.m_mao.walkAnimation);
    this.faceSide(1);
    this.addCasing();
  }

  private addCasing(): void {
    this.casing.scale.set(CASING_SCALE);
    this.addChild(this.casing.moveTo(this.m_gun.x, this.m_gun.y));
    // A new figure repeats its animation forever. Playing it once ends that.
    this.ejectCasing();
  }

  get isHoldingGun(): boolean {
    return this.m_sk.selectedPage === 'gun';
  }

  get isHoldingBlade(): boolean {
    return this.m_sk.selectedPage === 'melee';
  }

  ejectCasing(): void {
    this.casing.play(0, false);
  }

  /** Faces the side of an angle. If the angle points straight up or down, the cat keeps its side. */
  faceAngle(angle: number): void {
    const sideOfAngle = Math.sign(horizontalPartOf(angle));
    if (sideOfAngle) this.faceSide(sideOfAngle);
  }

  get facingSide(): number {
    return Math.sign(this.m_daoComp.scaleX);
  }

  /** 0 or π: the direction in which the cat looks, in radians. */
  get facingAngle(): number {
    return this.facingSide > 0 ? 0 : Math.PI;
  }

  private faceSide(side: number): void {
    this.m_mao.scale.set(side * HERO_DRAWING_SCALES.cat, HERO_DRAWING_SCALES.cat);
    this.m_jj.scale.set(side * HERO_DRAWING_SCALES.mecha, HERO_DRAWING_SCALES.mecha);
    this.m_daoComp.scale.set(side * HERO_DRAWING_SCALES.blade, HERO_DRAWING_SCALES.blade);
  }
}
