import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import type { Component } from '#toolkit';
import { PromptText } from '../ui/ZovaraZuz.gen.ts';

/** What a click has made stronger; also the pages of the number. */
export type Gain = 'gain' | 'power';

/** A click's number appears so far to the upper left of its button, or on it. */
const SPREAD_PX = 150;
/** Of so many places the first one with room is taken. */
const PLACES = 12;

/** What clicks are worth, floating up near their buttons. */
export class ClickGains {
  constructor(private readonly view: Component) {}

  show({ x, y, width, height }: DisplayObject, gain: number, kind: Gain): void {
    const number = PromptText.createInstance();
    number.m_text.selectedPage = kind;
    number.text = `+${Utils.FormatCoin(gain)}`;
    const at = (from: number, size: number) => Utils.MakeRandomInt(from + size, from - SPREAD_PX);
    for (let place = 0; place < PLACES; place++) {
      number.moveTo(at(x, width), at(y, height));
      if (!this.view.childrenOf(PromptText).some((other) => meet(number, other))) break;
    }
    showOnce(this.view, number, number.x, number.y, number.m_animationText);
  }
}

/** Numbers rise by their own height while they are there. */
const meet = (a: DisplayObject, b: DisplayObject): boolean =>
  Math.abs(a.x - b.x) < a.width * 0.7 && Math.abs(a.y - b.y) < a.height * 1.6;
