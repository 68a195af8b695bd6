import type { ComponentSource, PartSource } from '#kit';
import {
  art,
  buttonColor,
  buyButton,
  component,
  cover,
  darkerShade,
  darkText,
  disc,
  innerPanel,
  label,
  list,
  mix,
  picture,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { temple as p } from '../palette.ts';

// To the right of the upgrades: details of the selected one, the player's current attributes, and the button that buys
// it.

export const DETAILS_WIDTH = 424;

/** The fifth line is partly visible, so that the player notices that the list can be scrolled. */
const LINE_HEIGHT = 38;
/** Describes one level of the selected upgrade: `reached` if the player has that level. */
export const levelDescription = label('InfoLine', DETAILS_WIDTH - 24, LINE_HEIGHT, {
  controllers: { color: ['open', 'reached'] },
  parts: [
    text('', {
      name: 'title',
      x: 40,
      width: DETAILS_WIDTH - 68,
      height: LINE_HEIGHT - 2,
      ...darkText(p, 24),
      align: 'left',
      pages: { color: { reached: { color: '#2f8a4a' } } },
    }),
    picture(art(16, 16, disc(8, 8, 6, mix(p.frame, p.paper, 0.4))), {
      x: 12,
      y: 11,
      visibleOn: { color: ['open'] },
    }),
    picture(uiIcon('check', 28, '#2f8a4a'), { x: 6, y: 4, visibleOn: { color: ['reached'] } }),
  ],
});

export const levelDescriptionList: ComponentSource = component('InfoList', DETAILS_WIDTH, 196, {
  id: 'kaysnm',
  parts: [
    cover(innerPanel(p), 0, 0, DETAILS_WIDTH, 196),
    list(levelDescription, {
      name: 'list',
      x: 12,
      y: 8,
      width: DETAILS_WIDTH - 24,
      height: 180,
      layout: 'column',
      scroll: 'y',
      select: 'none',
    }),
  ],
});

const attributeNames = ['生命', '法力', '体力', '防御', '攻击', '暴击', '暴伤', '体力恢复'] as const;
const CELL_SIZE = { width: DETAILS_WIDTH / 2, height: 36 } as const;
const NAME_WIDTH = 100;

/** The player's current attributes, in the order of the attribute table. */
export const playerAttributes = component('SxPoints', DETAILS_WIDTH, CELL_SIZE.height * 4 + 16, {
  parts: [
    ...attributeNames.map((_, i) => {
      const [x, y] = [(i % 2) * CELL_SIZE.width, 8 + Math.floor(i / 2) * CELL_SIZE.height];
      return text('0', {
        name: `sx${i}`,
        x: x + 8 + NAME_WIDTH,
        y,
        width: CELL_SIZE.width - NAME_WIDTH - 12,
        height: CELL_SIZE.height,
        ...darkText(p, 26),
        color: '#b0451a',
      });
    }),
    ...attributeNames.map((name, i) => {
      const [x, y] = [(i % 2) * CELL_SIZE.width, 8 + Math.floor(i / 2) * CELL_SIZE.height];
      return text(name, {
        x: x + 8,
        y,
        width: NAME_WIDTH,
        height: CELL_SIZE.height,
        ...darkText(p, 24),
        align: 'left',
      });
    }),
  ],
});

/** The button that buys the selected upgrade, for a skill point or by watching a video. */
export const buyUpgradeButton: ComponentSource = (() => {
  const face = buyButton('PointLabel', p, DETAILS_WIDTH, 84);
  const halfWidth = DETAILS_WIDTH / 2;
  const captionStyle = {
    ...whiteTextOn(buttonColor(p, 'buy'), 34),
    pages: { purse: { short: { outlineColor: darkerShade(buttonColor(p, 'grey')) } } },
  };
  return {
    ...face,
    controllers: { ...face.controllers, video: ['points', 'video'] },
    parts: [
      ...face.parts.map(
        (part): PartSource =>
          part.name === 'title'
            ? { ...part, x: halfWidth + 6, width: halfWidth - 24, visibleOn: { video: ['points'] } }
            : part,
      ),
      text('花点数', {
        x: 20,
        width: halfWidth - 10,
        height: 74,
        ...captionStyle,
        visibleOn: { video: ['points'] },
      }),
      picture(uiIcon('video', 54), { x: 70, y: 11, visibleOn: { video: ['video'] } }),
      text('免费学一级', {
        x: 126,
        width: DETAILS_WIDTH - 150,
        height: 74,
        ...captionStyle,
        visibleOn: { video: ['video'] },
      }),
    ],
  };
})();
