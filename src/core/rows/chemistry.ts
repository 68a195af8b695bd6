import type { Row } from './Row.ts';

/** An item that can be unlocked by watching a video. */
export interface Lockable extends Row {
  readonly Name: string;
  /** 1 if the item must be unlocked first. */
  readonly Lock: number;
}

/** A vessel or a tool. */
export interface Equipment extends Lockable {
  readonly icon: string;
  /** Menu page that contains the item: 0 vessels and tools, 1 things that burn. */
  readonly State: number;
}

/** An experiment. */
export interface TestTemplate extends Lockable {
  readonly icon: string;
}

/** A substance that can be in a vessel. */
export interface Chemical extends Row {
  /** 0 liquid, 1 lumps, 2 powder. */
  readonly State: number;
  /** Page that shows the colour of this chemical, in all controllers for colours. */
  readonly Colour: number;
  /** 1 for a liquid that leaves nothing behind when it boils away. */
  readonly Volatile?: 1;
}

export interface ChemicalsMenu extends Chemical, Lockable {
  /** Picture of the bottle in the menu. */
  readonly Bottle: string;
  /** Chemical formula on the label of the bottle. */
  readonly FormulaText: string;
}

export interface Reaction extends Row {
  /** Ids of the chemicals that react with each other. */
  readonly Formula: readonly number[];
  /** Id of the chemical that the reaction produces. */
  readonly Result: number;
  /** Minimum temperature of the vessel, from 1 to 10. */
  readonly Heat?: number;
  /** Id of the liquid that remains above a precipitate. */
  readonly Solution?: number;
  /** Visual effect during the reaction. */
  readonly Effect?: 'gas' | 'smoke' | 'steam' | 'violet' | 'flare';
  /** Name of the result that the player sees. */
  readonly Name: string;
}
