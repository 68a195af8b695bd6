import type { Art, Color } from '#kit';
import {
  art,
  box,
  fittedIntoSquare,
  heldSvg,
  lettering,
  lighter,
  line,
  moved,
  OUTLINE,
  oreColors,
  outlined,
  path,
  scaledAt,
  shadedPath,
} from '#kit';

const drawDrill = (color: Color): string =>
  shadedPath('M-14 -15 L30 -15 L36 15 L-14 15 Z', color, { inside: line('M-6 -8 h28', '#ffffff', 4, 0.6) }) +
  shadedPath('M-2 14 L12 14 L10 34 L-4 34 Z', '#5c6b7a') +
  shadedPath('M34 -19 L90 0 L34 19 Z', '#dfe9f2', {
    inside: line('M44 -13 l4 26 M56 -9 l4 18 M68 -6 l3 11', OUTLINE, 4),
  });

/**
 * Drawings of the tools. The keys are the `Icon` names in the table of tools. Better tools have more striking colours.
 */
const toolDrawings: Readonly<Record<string, string>> = {
  t101: heldSvg('pickaxe', '#b9773a'),
  t102: heldSvg('pickaxe', '#8f95a3'),
  t103: heldSvg('pickaxe', oreColors.copper),
  t104: heldSvg('pickaxe', '#eef3f8'),
  t105: heldSvg('pickaxe', oreColors.gold),
  t106: heldSvg('pickaxe', oreColors.emerald),
  t107: heldSvg('pickaxe', oreColors.ruby),
  t108: heldSvg('pickaxe', '#58d3ff'),
  t109: heldSvg('trident', '#3fd6c4'),
  t110: heldSvg('pickaxe', '#7a5a66'),
  t111: heldSvg('pickaxe', '#4b3a94'),
  // The table enlarges some tools to twice the size of the first pickaxe. They are drawn smaller here, so that they
  // don't hide the miner.
  t112: scaledAt(6, 0, 0.72, heldSvg('greatsword', '#ff6a4a')),
  t113: scaledAt(6, 0, 0.72, heldSvg('greatsword', '#8fe0ff')),
  t114: drawDrill('#ffb02e'),
  t115: scaledAt(14, -2, 0.5, heldSvg('bow', '#a55cf0')),
  t119: heldSvg('pickaxe', oreColors.diamond) + line('M78 -34 v18 M69 -25 h18', '#ffffff', 5),
};

/** Draws a pass with the number of its mine. */
const drawPass = (color: Color, number: string): Art =>
  art(
    96,
    96,
    moved(
      48,
      48,
      path('M-42 -24 H42 V-8 a8 8 0 0 0 0 16 V24 H-42 V8 a8 8 0 0 0 0 -16z', color, outlined) +
        box(-28, -15, 56, 30, 5, lighter(color, 0.6)) +
        lettering(0, 10, 28, number, OUTLINE),
      -12,
    ),
  );

const ICON_SIZE = 96;
/** The drawn area of a tool in the miner's hand. The grip is at the same position in all of these pictures. */
export const HELD_TOOL_AREA = { x: -40, y: -56, width: 176, height: 112 } as const;
const HELD_TOOL_SCALE = 0.6;

/** Draws all tools. `firstLetter` replaces the "t" in their names, for example "g101" instead of "t101". */
const drawAllTools = (firstLetter: string, drawPicture: (svg: string) => Art) =>
  Object.fromEntries(
    Object.entries(toolDrawings).map(([name, svg]) => [name.replace('t', firstLetter), drawPicture(svg)]),
  );

/**
 * Pictures of the tools and passes. The keys are the `Icon` names in the table of tools. With "g" instead of "t", they
 * are for the tool in the miner's hand.
 */
export const toolPictures: Readonly<Record<string, Art>> = {
  ...drawAllTools('t', (svg) => fittedIntoSquare(svg, ICON_SIZE)),
  ...drawAllTools('g', (svg) =>
    art(
      HELD_TOOL_AREA.width * HELD_TOOL_SCALE,
      HELD_TOOL_AREA.height * HELD_TOOL_SCALE,
      scaledAt(
        -HELD_TOOL_AREA.x * HELD_TOOL_SCALE,
        -HELD_TOOL_AREA.y * HELD_TOOL_SCALE,
        HELD_TOOL_SCALE,
        svg,
      ),
    ),
  ),
  t116: drawPass('#5fa8e8', '二'),
  t118: drawPass('#c77bf0', '三'),
};
