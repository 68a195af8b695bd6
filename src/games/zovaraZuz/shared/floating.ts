import { EventBus } from '#core/EventBus';
import { Tips } from '#core/Tips';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import { PromptText } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** What a floating number tells; also the pages of its component. */
export enum FloatKind {
  Loss = 0,
  Gain = 1,
  Power = 2,
}

/** Above a player's head, in the player. */
const OVER_HEAD_Y = -165;
/** After a defeat the light comes back in this time. */
const DARK_MS = 600;

/** Shows every blow that tells of itself, for as long as the view is there. */
export function floatDamage(view: DisplayObject): void {
  const show = (...number: [x: number, y: number, value: number, kind: FloatKind]) =>
    showFloatText(view, ...number);
  EventBus.On(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, view, show);
}

/** Lets a number rise from a point of the view. */
export function showFloatText(
  view: DisplayObject,
  x: number,
  y: number,
  value: number,
  kind: FloatKind,
): void {
  const number = PromptText.createInstance();
  number.m_text.selectedIndex = kind;
  number.text = `${kind === FloatKind.Loss ? '-' : '+'}${Utils.FormatCoin(value)}`;
  showOnce(view, number, x, y, number.m_animationText);
}

/** Who has just lost everything sees why: it grows dark for a moment, then all life is back. */
export function showNewLife(scene: DisplayObject, player: DisplayObject, hp: number): void {
  Tips.showTips('你被打倒了！体力已恢复，变强再来');
  scene.alpha = 0;
  Tween.to(scene, { alpha: 1 }, DARK_MS, { replace: true });
  showFloatText(player, 0, OVER_HEAD_Y, hp, FloatKind.Gain);
}
