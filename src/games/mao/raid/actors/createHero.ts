import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Component } from '#toolkit';
import { isMechaWorn } from '../../goods/worn.ts';
import type { ShootGameUI } from '../../ui/DovaVev.gen.ts';
import { Aim } from '../weapons/Aim.ts';
import { Blade } from '../weapons/Blade.ts';
import { Guns } from '../weapons/Guns.ts';
import type { GunHand } from '../weapons/Magazine.ts';
import { gunInHand, Magazine } from '../weapons/Magazine.ts';
import { Mecha } from '../weapons/Mecha.ts';
import { HeroView } from './HeroView.ts';
import { MaoPlayerScript } from './MaoPlayerScript.ts';
import type { Target } from './Target.ts';
import { FIGHTER_SCALE } from './Target.ts';

/** Where the hidden cat waits for the plane. It makes the screen show this corner of the map. */
const HIDDEN_HERO_POSITION = { x: 100, y: 200 } as const;

/** The cat on the map and the scripts of its weapons. */
export interface Hero {
  readonly comp: HeroView;
  readonly player: MaoPlayerScript;
  readonly aim: Aim;
  readonly guns: Guns;
}

/** Adds the cat to the map, still hidden, with its first gun in hand. */
export function createHero(map: Component, hud: ShootGameUI, enemies: readonly Target[]): Hero {
  const cat = map.addChild(createHiddenCat());
  const player = cat.addScript(new MaoPlayerScript(map, hud.m_hpBar));
  const aim = cat.addScript(new Aim(player, enemies));
  const magazines = { 1: new Magazine(1, hud.m_gun0), 2: new Magazine(2, hud.m_gun1) };
  const guns = cat.addScript(new Guns(player, aim, magazines));
  cat.addScript(isMechaWorn() ? new Mecha(player, aim) : new Blade(player));
  takeFirstGunInHand();
  return { comp: cat, player, aim, guns };
}

function createHiddenCat(): HeroView {
  const cat = HeroView.createInstance().moveTo(HIDDEN_HERO_POSITION.x, HIDDEN_HERO_POSITION.y);
  cat.scale.set(FIGHTER_SCALE);
  cat.visible = false;
  return cat;
}

function takeFirstGunInHand(): void {
  const hands: readonly GunHand[] = [1, 2];
  const firstHandWithGun = hands.find(gunInHand);
  if (firstHandWithGun) EventBus.Send(EventNames.MVC_GUN_CHANGE, [firstHandWithGun]);
}
