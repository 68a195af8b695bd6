import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Point } from '#engine';
import { Script, stage } from '#engine';
import type { Component } from '#toolkit';
import { BulletJJ, BulletShoot } from '../../ui/DovaVev.gen.ts';
import type { Target } from '../actors/Target.ts';
import { MECHA_SHELL_ID } from '../weapons/Mecha.ts';
import { MaoAimScript } from './MaoAimScript.ts';
import { MaoGunShotScript } from './MaoGunShotScript.ts';

/** Red, for shots at the cat. */
const ENEMY_SHOT_COLOR = 0xff5a48;

/** Adds a beam to the map for every shot. */
export class Shots extends Script<Component> {
  constructor(private readonly player: Target) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
  }

  /** Creates a shot at the muzzle of a gun. `degrees` is the direction of a shot without a target. */
  private onCreateBullet(
    damage: number,
    gunId: number,
    target: Target | null,
    muzzleOnStage: Point,
    degrees = 0,
  ): void {
    SoundMgr.instance.playSound('Dav/shoot');
    const { x, y } = this.owner.toLocal(muzzleOnStage, stage);
    if (gunId === MECHA_SHELL_ID) {
      const shell = this.owner.addChild(BulletJJ.createInstance().moveTo(x, y));
      shell.addScript(new MaoAimScript(damage, target, muzzleOnStage, degrees));
    } else {
      const bullet = this.owner.addChild(BulletShoot.createInstance().moveTo(x, y));
      if (target === this.player) bullet.tint = ENEMY_SHOT_COLOR;
      bullet.addScript(new MaoGunShotScript(damage, gunId, target, muzzleOnStage, degrees));
    }
  }
}
