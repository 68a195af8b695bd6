import type { Art, Color, HeldItem } from '#kit';
import { art, heldSvg, moved, outlined, outlineStroke, path } from '#kit';

interface WeaponDrawing {
  readonly kind: HeldItem;
  readonly color?: Color;
  /** Makes weapons of different kinds look about equally large. */
  readonly scale: number;
  /** SVG that is drawn behind the weapon. */
  readonly backgroundSvg?: string;
}

/** Handles above and below the barrel. */
const MINIGUN_HANDLES =
  path('M-16 8 H-4 L-8 28 H-20 Z', '#4a5260', outlined) +
  path('M-14 -12 V-22 H10 V-12', 'none', outlineStroke(6));

/** The keys are the names in the column `Icon` of the weapon table ("wq_" and a number). */
const weaponDrawings: Readonly<Record<string, WeaponDrawing>> = {
  wq_1: { kind: 'broom', scale: 1 },
  wq_2: { kind: 'pan', scale: 1.3 },
  wq_3: { kind: 'pistol', color: '#5fb8ff', scale: 1.55 },
  wq_4: { kind: 'bat', scale: 1.3 },
  wq_5: { kind: 'revolver', scale: 1.5 },
  wq_6: { kind: 'axe', color: '#ff6a55', scale: 1 },
  wq_7: { kind: 'smg', scale: 1.35 },
  wq_8: { kind: 'katana', scale: 1.08 },
  wq_9: { kind: 'raygun', scale: 1.4 },
  wq_10: { kind: 'shotgun', scale: 1 },
  wq_11: { kind: 'greatsword', scale: 0.88 },
  wq_12: { kind: 'rifle', color: '#4f7fa8', scale: 1 },
  wq_13: { kind: 'trident', color: '#4fd8e8', scale: 0.7 },
  wq_14: { kind: 'hammer', color: '#8a63e8', scale: 1.2 },
  wq_15: { kind: 'sniper', color: '#7a5fa8', scale: 0.86 },
  wq_16: { kind: 'saber', color: '#ff8f6a', scale: 1.2 },
  wq_17: { kind: 'minigun', color: '#d8603c', scale: 1.05, backgroundSvg: MINIGUN_HANDLES },
  wq_18: { kind: 'launcher', color: '#e2493b', scale: 0.9 },
  wq_19: { kind: 'greatsword', color: '#ffd65c', scale: 0.88 },
  wq_20: { kind: 'minigun', color: '#ffc531', scale: 1.05, backgroundSvg: MINIGUN_HANDLES },
  wq_21: { kind: 'axe', color: '#9a6cf0', scale: 1.1 },
  wq_22: { kind: 'raygun', color: '#ff8fc8', scale: 1.55 },
  wq_23: { kind: 'wand', color: '#8fe9ff', scale: 1 },
  wq_24: { kind: 'launcher', color: '#5f6fe8', scale: 0.9 },
};

const [WIDTH, HEIGHT] = [140, 76];
/** The point at which a hand holds the weapon. */
const GRIP_POSITION = [40, 40] as const;

/** Pictures of the weapons, with the same keys as `weaponDrawings`. */
export const weaponPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(weaponDrawings).map(([name, { kind, color, scale, backgroundSvg = '' }]) => [
    name,
    art(WIDTH, HEIGHT, moved(...GRIP_POSITION, backgroundSvg + heldSvg(kind, color), 0, scale)),
  ]),
);
