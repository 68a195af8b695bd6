import { EventBus } from '#core/EventBus';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { FlyingReward, PromptText } from '../ui/ZovaraZuz.gen.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** What a floating number tells; also the pages of its component. */
export enum FloatKind {
  Loss = 0,
  Gain = 1,
  Power = 2,
}

const FLIGHT_MS = 520;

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
  view.addChild(number.moveTo(x, y));
  number.m_animationText.play({ done: () => number.dispose() });
}

/** Sends a picture of what was won from a thing in the scene to the counter that grows by it. */
export function flyReward(
  view: DisplayObject,
  icon: string,
  from: DisplayObject,
  counter: DisplayObject,
): void {
  const reward = FlyingReward.createInstance();
  reward.m_icon.icon = icon;
  view.addChild(reward);
  reward.position.copyFrom(middleOf(from, view));
  const goal = middleOf(counter, view);
  Tween.to(reward, { x: goal.x }, FLIGHT_MS, { ease: 'quadIn' });
  Tween.to(reward, { y: goal.y }, FLIGHT_MS, { ease: 'backIn', done: () => reward.dispose() });
}

const middleOf = (object: DisplayObject, view: DisplayObject) =>
  object.convertTo(view, { x: object.width / 2, y: object.height / 2 });
