import type { SkeletonData, SkinData } from '#animation';
import type { FigureSource, Rig } from '#kit';
import type { SheetFormat } from '../draw/drawSheets.ts';
import { drawSheets } from '../draw/drawSheets.ts';
import { bakeFigures } from './bake.ts';
import { PartSet } from './PartSet.ts';

export interface DrawnFigures {
  readonly data: SkeletonData;
  readonly sheet: Uint8Array;
}

/** Draws a file of figures and its sheet. */
export async function drawFigures(source: FigureSource, format: SheetFormat): Promise<DrawnFigures> {
  const { path, scale } = source;
  const partSet = new PartSet(scale);
  const skins = addSkins(source, partSet);
  for (const [name, slot, parts] of source.extras) partSet.add(parts()[slot] ?? null, name);

  const { images, areas } = await drawSheets([...partSet.arts.values()], format, true);
  if (images.length !== 1)
    throw new Error(`${path}: the pictures don't fit on one sheet. Split the figures into two files`);
  const pictures = [...partSet.arts.keys()].map((name, i) => {
    const { frame, x, y } = areas[i]!;
    return [name, { frame, x: roundTo2Decimals(x), y: roundTo2Decimals(y) }] as const;
  });
  return {
    sheet: images[0]!,
    data: {
      ...bakeFigures({ ...source, rig: withoutUnusedBones(source, skins) }),
      skins,
      sheet: `${path.split('/').at(-1)}.${format.type}`,
      resolution: format.resolution,
      pictures: Object.fromEntries(pictures),
    },
  };
}

/** Adds the parts of all skins, and returns the skins with the names of these parts. */
function addSkins(source: FigureSource, partSet: PartSet): SkinData[] {
  const looks = looksInActions(source);
  // Alternative parts, such as "face/angry", are drawn only if an action of this file shows them.
  const isNeeded = (part: string) => !part.includes('/') || looks.has(part);
  return source.skins.map(([name, parts]) => {
    const neededParts = Object.entries(parts()).filter(([part]) => isNeeded(part));
    return { name, slots: partSet.addAll(Object.fromEntries(neededParts)) };
  });
}

/** Returns the alternative parts that actions show, as "slot/look". */
function looksInActions({ actions }: FigureSource): ReadonlySet<string> {
  const names = new Set<string>();
  for (const [, { looks = {} }] of actions) {
    for (const [slot, looksByMoment] of Object.entries(looks)) {
      for (const look of Object.values(looksByMoment)) names.add(`${slot}/${look}`);
    }
  }
  return names;
}

/**
 * Removes the bones of hair, capes and tails that no skin has. Other empty slots stay, because the game may fill
 * them.
 */
function withoutUnusedBones({ rig, extras }: FigureSource, skins: readonly SkinData[]): Rig {
  const looseBones = new Set(rig.bones.filter(({ loose }) => loose).map(({ name }) => name));
  const isFilled = (slot: string) =>
    skins.some((skin) => skin.slots[slot]) || extras.some(([, extraSlot]) => extraSlot === slot);
  const slots = rig.slots.filter(({ name, bone }) => !looseBones.has(bone) || isFilled(name));
  const usedBones = new Set(slots.flatMap(({ bone, bends = [] }) => [bone, ...bends]));
  const bones = rig.bones.filter(({ name, loose }) => !loose || usedBones.has(name));
  return { ...rig, slots, bones };
}

const roundTo2Decimals = (value: number) => Math.round(value * 100) / 100;
