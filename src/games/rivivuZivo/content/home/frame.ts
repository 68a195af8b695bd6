import type { PartSource } from '#kit';
import { darkText, pinToCenter, schoolyard, text, windowBackground, windowCloseButton } from '#kit';
import { campusPalette } from '../palette.ts';
import { rolePages, roleTag } from '../run/people/roleTag.ts';
import { moneyLabels } from './money.ts';

/** Background of all home windows. */
export const schoolBackground = schoolyard(campusPalette);

/** The large panel of a full-screen window, and the area inside for its content. */
const windowPanelArea = { x: 50, y: 104, width: 1180, height: 596 } as const;
export const windowContentArea = { x: 84, y: 166, width: 1112, height: 504 } as const;

const roleLabel = roleTag({ x: 890, y: 88, scaleX: 1.8, scaleY: 1.8 });

/**
 * Background of a home window as a single part: the school, the panel with its title, the label of the selected player,
 * and the money, which stays in the corner of a wide screen.
 */
export function screenBackground(
  name: string,
  title: string,
  extraParts: readonly PartSource[] = [],
): PartSource {
  const windowOptions = { ...windowPanelArea, title, backdrop: schoolBackground };
  const { item, ...background } = windowBackground(name, campusPalette, windowOptions, [
    roleLabel,
    ...extraParts,
  ]);
  const parts = [...pinToCenter(item.parts), ...moneyLabels];
  const controllers = { roleIndex: rolePages };
  return { ...background, item: { ...item, parts, controllers }, name: 'ground', pin: ['stretch', 'start'] };
}

export const screenCloseButton = (index: number): PartSource => windowCloseButton(windowPanelArea, { index });

/**
 * A text below the list that explains what the player can do. With this text, the list has to fit into `areaAboveHint`.
 */
export const screenHint = (hint: string): PartSource =>
  text(hint, {
    x: windowContentArea.x,
    y: 648,
    width: windowContentArea.width,
    height: 34,
    ...darkText(campusPalette, 22),
  });
export const areaAboveHint = { ...windowContentArea, height: 476 } as const;
