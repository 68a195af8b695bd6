import type { IdAndCount, Row } from './Row.ts';

/** A kind of block in a mine. */
export interface HjmWorldOre extends Row {
  readonly Name: string;
  /** The item that the player receives for each block, and how many of it. */
  readonly Resource: IdAndCount;
  /** Damage that destroys the block. */
  readonly Hp: number;
  readonly Icon: string;
  /** Smallest depth of these blocks in the mine. 1: just below the surface. */
  readonly UpLine: number;
  /** Largest depth of these blocks in the mine, counted in blocks from the surface. */
  readonly DownLine: number;
  /** Number of the mine that contains these blocks: 1, 2 or 3. */
  readonly MapId: number;
}

/** An item in a player's bag. */
export interface HjmWorldTool extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** 1: placeable, 2: ore, 3: crafted weapon, 4: food, 5: bought weapon. */
  readonly Type: number;
  /** For food: hit points that it restores. */
  readonly Hp: number;
  /** For weapons: damage per hit. */
  readonly Atk: number;
  /** For weapons: attack range in a mine, in blocks. */
  readonly AtkRadius: number;
  /**
   * What the player receives for selling one piece: diamonds for a bought weapon, otherwise coins. 0: it can't be sold.
   */
  readonly Price: number;
  /** Items that the player needs for crafting this item. */
  readonly Material?: readonly IdAndCount[];
  /** What the player pays for this item: coins for crafting it, or diamonds for buying it. */
  readonly MaterialCoin?: number;
  /** For weapons: how the player holds it outside of mines. 0: like a sword, 1: like a spear. */
  readonly WpIndex?: number;
  /** For weapons: sound of an attack. */
  readonly Sound?: string;
  /** For placeable items: id of the object that appears on the map. */
  readonly MapItemId?: number;
  /** For weapons: animation of an attack. 0: the player swings the weapon, 1: the player thrusts it. */
  readonly Transition?: number;
}

/** An object on the map. Entrances to mines have none of the optional values. */
export interface HjmWorldMapItem extends Row {
  readonly Name: string;
  readonly Icon: string;
  /** Whether the object is small and scattered over the map, such as flowers. Players walk through it. */
  readonly More?: boolean;
  /** For monsters and bosses: their level. Higher levels live farther from home. */
  readonly Level?: number;
  /** 1: scenery, 2: monster, 3: boss, 4: mine. */
  readonly Type: number;
  /** Whether damage is visible in several stages. */
  readonly IsOre?: boolean;
  /** Damage that destroys the object. */
  readonly Hp?: number;
  /** For monsters and bosses: damage per attack. */
  readonly Atk?: number;
  /** Items that appear when the object is destroyed. */
  readonly Drop?: readonly IdAndCount[];
  /** Coins that the player receives for destroying the object. */
  readonly Coin?: number;
  /** Experience that the player receives for destroying the object. */
  readonly Exp?: number;
  /** Sound when a monster dies. */
  readonly Sound?: string;
}
