import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Script, stage } from '#engine';
import type { Component } from '#toolkit';
import { BulletJJ, BulletShoot } from '../../ui/DovaVev.gen.ts';
import type { Target } from '../actors/Target.ts';
import type { ShotRequest } from '../weapons/Aim.ts';
import { SHELL } from '../weapons/Mecha.ts';
import { MaoAimScript } from './MaoAimScript.ts';
import { MaoGunShotScript } from './MaoGunShotScript.ts';

/** Shots at the cat are red. */
const HOSTILE = 0xff5a48;

/** Lets a beam grow on the map for every shot that somebody fires. */
export class Shots extends Script<Component> {
  constructor(private readonly player: Target) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
  }

  /** Soldiers always have a target: their shots bring no angle. */
  private onCreateBullet(...[damage, gunId, target, start, degrees = 0]: ShotRequest): void {
    SoundMgr.instance.playSound('Dav/shoot');
    const { x, y } = this.owner.toLocal(start, stage);
    if (gunId === SHELL) {
      const beam = this.owner.addChild(BulletJJ.createInstance().moveTo(x, y));
      beam.addScript(new MaoAimScript(damage, target, start, degrees));
    } else {
      const beam = this.owner.addChild(BulletShoot.createInstance().moveTo(x, y));
      if (target === this.player) beam.tint = HOSTILE;
      beam.addScript(new MaoGunShotScript(damage, gunId, target, start, degrees));
    }
  }
}
