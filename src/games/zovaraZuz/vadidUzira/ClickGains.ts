import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import { overlap } from '#shell/map/boxes';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { PromptText } from '../ui/ZovaraZuz.gen.ts';

/** What a click has made stronger; also the pages of the number. */
export type Gain = 'gain' | 'power';

/** A click's number appears on its button, or so far above it or to its left. */
const SPREAD_PX = 150;
/** Of so many places the first one with room is taken. */
const PLACES = 12;

/** What clicks are worth, floating up near their buttons. */
export class ClickGains {
  constructor(private readonly view: VadidUziraGameWnd) {}

  show(button: DisplayObject, gain: number, kind: Gain): void {
    const number = PromptText.createInstance();
    number.m_text.selectedPage = kind;
    number.text = `+${Utils.FormatCoin(gain)}`;
    const { x, y } = this.placeFor(number, button);
    showOnce(this.view, number, x, y, number.m_animationText);
  }

  /** Never over the words beside the buttons, and apart from other numbers if there is room. */
  private placeFor({ width, height }: DisplayObject, button: DisplayObject): Box {
    const { m_holdTF } = this.view;
    const numbers = this.view.childrenOf(PromptText);
    const near = (from: number, size: number) => Utils.MakeRandomInt(from + size, from - SPREAD_PX);
    const places = Array.from(
      { length: PLACES },
      (): Box => ({ x: near(button.x, button.width), y: near(button.y, button.height), width, height }),
    ).filter((place) => !overlap(wayOf(place), m_holdTF));
    const free = places.find((place) => !numbers.some((other) => meet(place, other)));
    return free ?? places[0] ?? { x: button.x, y: button.y - SPREAD_PX, width, height };
  }
}

/** What the digits pass while they rise. */
const wayOf = ({ x, y, width, height }: Box): Box => ({
  x: x + width / 4,
  y: y - height * 1.5,
  width: width / 2,
  height: height * 2.5,
});

/** Numbers rise by their own height while they are there. */
const meet = (a: Box, b: Box): boolean =>
  Math.abs(a.x - b.x) < a.width * 0.7 && Math.abs(a.y - b.y) < a.height * 1.6;
