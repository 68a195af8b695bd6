import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { overlap } from '#shell/map/boxes';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { PromptText } from '../ui/ZovaraZuz.gen.ts';

/** What a click has increased: hit points (`gain`) or attack (`power`). These are also the pages of the number. */
type GainKind = 'gain' | 'power';

/** Maximum distance of a number from its button, upwards and to the left. */
const MAX_GAIN_NUMBER_OFFSET_PX = 150;
/** Number of random positions to try. The first free one is used. */
const RANDOM_POSITION_COUNT = 12;

/** Shows the gain of each click as a number that rises near the button. */
export class GainNumbers {
  constructor(private readonly view: VadidUziraGameWnd) {}

  show(button: DisplayObject, gain: number, kind: GainKind): void {
    const number = PromptText.createInstance();
    number.m_text.selectedPage = kind;
    number.text = `+${Utils.FormatCoin(gain)}`;
    const { x, y } = this.findPosition(number, button);
    playEffectOnce(this.view, number, x, y, number.m_animationText);
  }

  /**
   * Tries random positions near the button. The number never covers the text between the buttons and, if possible, no
   * other number.
   */
  private findPosition(number: PromptText, button: DisplayObject): Pick<Box, 'x' | 'y'> {
    const { m_holdTF: textBetweenButtons } = this.view;
    const otherNumbers = this.view.childrenOf(PromptText);
    const coversText = (area: Box) => overlap(areaWhileRising(area), textBetweenButtons);
    const allowedAreas = randomAreasNear(button, number).filter((area) => !coversText(area));
    const freeArea = allowedAreas.find((area) => !otherNumbers.some((other) => areTooClose(area, other)));
    const positionAboveButton = { x: button.x, y: button.y - MAX_GAIN_NUMBER_OFFSET_PX };
    return freeArea ?? allowedAreas[0] ?? positionAboveButton;
  }
}

/** Returns areas for a number of this size. */
const randomAreasNear = (button: Box, { width, height }: Pick<Box, 'width' | 'height'>): readonly Box[] =>
  Array.from({ length: RANDOM_POSITION_COUNT }, () => ({ ...randomPositionNear(button), width, height }));

const randomPositionNear = ({ x, y, width, height }: Box) => ({
  x: Utils.MakeRandomInt(x + width, x - MAX_GAIN_NUMBER_OFFSET_PX),
  y: Utils.MakeRandomInt(y + height, y - MAX_GAIN_NUMBER_OFFSET_PX),
});

/** Area that the digits cross while they rise. */
const areaWhileRising = ({ x, y, width, height }: Box): Box => ({
  x: x + width / 4,
  y: y - height * 1.5,
  width: width / 2,
  height: height * 2.5,
});

/** Numbers rise by their own height, so they need more space vertically. */
const areTooClose = (a: Box, b: Box): boolean =>
  Math.abs(a.x - b.x) < a.width * 0.7 && Math.abs(a.y - b.y) < a.height * 1.6;
