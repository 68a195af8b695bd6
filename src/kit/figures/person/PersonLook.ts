import type { Color } from '../../art/color.ts';
import type { BackItem } from './back.ts';
import type { Clothes } from './clothes.ts';
import type { Mood } from './face.ts';
import type { Glasses } from './glasses.ts';
import type { Hair } from './hair.ts';
import type { Hat } from './hats.ts';
import type { Beard, HeadKind } from './head.ts';
import type { HeldItem } from './heldItem.ts';

/** The appearance of a person. Everything has a default. */
export interface PersonLook {
  readonly head?: HeadKind;
  readonly skinColor?: Color;
  readonly mood?: Mood;
  readonly eyeColor?: Color;
  readonly hair?: Hair;
  readonly hairColor?: Color;
  readonly beard?: Beard;
  readonly glasses?: Glasses;
  readonly hat?: Hat;
  readonly hatColor?: Color;
  readonly clothes?: Clothes;
  readonly coatColor?: Color;
  /** Colour of collars, stripes and shirts under a jacket. */
  readonly trimColor?: Color;
  readonly sleeves?: 'long' | 'short' | 'none';
  /** By default it depends on the clothes. */
  readonly sleeveColor?: Color;
  readonly beltColor?: Color | null;
  readonly trouserColor?: Color;
  readonly bootColor?: Color;
  readonly gloveColor?: Color;
  readonly held?: HeldItem;
  readonly heldItemColor?: Color;
  /** Item in the other hand. */
  readonly heldInOtherHand?: HeldItem;
  readonly back?: BackItem;
  readonly backItemColor?: Color;
}
