import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { showOnce } from '#shell/effects/showOnce';
import { overlap } from '#shell/map/boxes';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { PromptText } from '../ui/ZovaraZuz.gen.ts';

/** What a click has made stronger; also the pages of the number. */
export type Gain = 'gain' | 'power';

/** A click's number appears over its button, or so far to the left of there. */
const SPREAD_PX = 150;
/** Of so many places the first one with room is taken, or else the last. */
const PLACES = 12;

/** What clicks are worth, floating up near their buttons. */
export class ClickGains {
  constructor(private readonly view: VadidUziraGameWnd) {}

  show({ x, y, width }: DisplayObject, gain: number, kind: Gain): void {
    const number = PromptText.createInstance();
    number.m_text.selectedPage = kind;
    number.text = `+${Utils.FormatCoin(gain)}`;
    // What the button says is to be read.
    const [highest, lowest] = [y - SPREAD_PX, y - number.height];
    for (let place = 0; place < PLACES; place++) {
      number.moveTo(Utils.MakeRandomInt(x + width, x - SPREAD_PX), Utils.MakeRandomInt(lowest, highest));
      if (this.hasRoom(number)) break;
    }
    showOnce(this.view, number, number.x, number.y, number.m_animationText);
  }

  /** It meets no other number, nor the words over the buttons. */
  private hasRoom(number: PromptText): boolean {
    const { view } = this;
    return (
      !overlap(wayOf(number), view.m_holdTF) &&
      !view.childrenOf(PromptText).some((other) => meet(number, other))
    );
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
const meet = (a: DisplayObject, b: DisplayObject): boolean =>
  Math.abs(a.x - b.x) < a.width * 0.7 && Math.abs(a.y - b.y) < a.height * 1.6;
