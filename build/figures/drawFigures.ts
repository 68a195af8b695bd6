import type { SkeletonData, SkinData, SlotData } from '#animation';
import type { Art, FigureSource, MarkupBySlot, Rig } from '#kit';
import type { DrawnArea, SheetFormat } from '../draw/drawSheets.ts';
import { drawSheets } from '../draw/drawSheets.ts';
import { bakeFigures } from './bake.ts';
import { PartSet } from './PartSet.ts';

export interface DrawnFigures {
  readonly data: SkeletonData;
  readonly sheet: Uint8Array;
}

/** Draws a file of figures and its sheet. */
export async function drawFigures(source: FigureSource, format: SheetFormat): Promise<DrawnFigures> {
  const { skins, parts } = drawParts(source);
  const { images, areas } = await drawSheets([...parts.values()], format, { onOneSheet: true });
  if (images.length !== 1)
    throw new Error(`${source.path}: the pictures don't fit on one sheet. Split the figures into two files`);
  const data: SkeletonData = {
    ...bakeFigures({ ...source, rig: withoutUnusedBones(source, skins) }),
    skins,
    sheet: `${source.path.split('/').at(-1)}.${format.type}`,
    resolution: format.resolution,
    pictures: picturesByName([...parts.keys()], areas),
  };
  return { data, sheet: images[0]! };
}

/** Draws everything that a sheet needs. Returns the parts by name, and the skins with the names of their parts. */
function drawParts(source: FigureSource): { skins: SkinData[]; parts: ReadonlyMap<string, Art> } {
  const partSet = new PartSet(source.scale);
  const shownLooks = looksInActions(source);
  const skins = source.skins.map(([name, drawSkin]) => {
    const neededParts = withoutUnusedLooks(drawSkin(), shownLooks);
    return { name, slots: partSet.addAll(neededParts) };
  });
  // Extras are not part of a skin. The game puts them into a slot.
  for (const [name, slot, drawExtra] of source.extras) {
    const markup = drawExtra()[slot];
    if (markup) partSet.addNamed(name, markup);
  }
  return { skins, parts: partSet.arts };
}

/** Removes special looks of a slot, such as "face/angry", if no action of the file shows them. */
function withoutUnusedLooks(parts: MarkupBySlot, shownLooks: ReadonlySet<string>): MarkupBySlot {
  const isUnusedLook = (name: string) => name.includes('/') && !shownLooks.has(name);
  return Object.fromEntries(Object.entries(parts).filter(([name]) => !isUnusedLook(name)));
}

/** Returns the looks that actions show, for example "face/angry" for the slot "face". */
function looksInActions({ actions }: FigureSource): ReadonlySet<string> {
  const looks = new Set<string>();
  for (const [, move] of actions) {
    for (const [slot, looksByMoment] of Object.entries(move.looks ?? {})) {
      for (const look of Object.values(looksByMoment)) looks.add(`${slot}/${look}`);
    }
  }
  return looks;
}

/** Returns the position of each picture on the sheet. The names and the areas have the same order. */
function picturesByName(names: readonly string[], areas: readonly DrawnArea[]): SkeletonData['pictures'] {
  const pictures = areas.map(({ frame, x, y }, i) => {
    return [names[i]!, { frame, x: roundTo2Decimals(x), y: roundTo2Decimals(y) }] as const;
  });
  return Object.fromEntries(pictures);
}

const roundTo2Decimals = (value: number) => Math.round(value * 100) / 100;

/**
 * Removes the loose bones (hair, capes and tails) that no skin needs. The slots of all other bones stay even if they are
 * empty, because the game may fill them.
 */
function withoutUnusedBones({ rig, extras }: FigureSource, skins: readonly SkinData[]): Rig {
  const looseBones = new Set(rig.bones.filter(({ loose }) => loose).map(({ name }) => name));
  const isFilled = (slot: string) =>
    skins.some((skin) => skin.slots[slot]) || extras.some(([, extraSlot]) => extraSlot === slot);
  const isUnusedSlot = ({ name, bone }: SlotData) => looseBones.has(bone) && !isFilled(name);
  const slots = rig.slots.filter((slot) => !isUnusedSlot(slot));
  const bonesOfSlots = new Set(slots.flatMap(({ bone, bends = [] }) => [bone, ...bends]));
  const isUnusedBone = (name: string) => looseBones.has(name) && !bonesOfSlots.has(name);
  const bones = rig.bones.filter(({ name }) => !isUnusedBone(name));
  return { ...rig, slots, bones };
}
