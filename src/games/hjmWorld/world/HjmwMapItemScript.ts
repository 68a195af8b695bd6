import type { HjmWorldMapItem } from '#core/rows/hjmWorld';
import type { Box } from '#engine';
import type { Component } from '#toolkit';
import { HJMW_CELL_SIZE_PX } from '../constants.ts';
import { itemById, pictureUrlOf } from '../items.ts';
import { MapItem } from '../ui/GameHjmWorld.gen.ts';

const CRACK_STAGE_COUNT = 4;

/** An object that fills a cell of the world until it is destroyed, such as a tree, a flower or a heap of ore. */
export class HjmwMapItemScript implements Box {
  readonly width = HJMW_CELL_SIZE_PX;
  readonly height = HJMW_CELL_SIZE_PX;
  private hp: number;
  /** The view of this object on the map of each player. It is created when that player comes near. */
  private readonly viewsByMap = new Map<Component, MapItem>();

  constructor(
    readonly row: HjmWorldMapItem,
    readonly x: number,
    readonly y: number,
    /** Whether the object is saved and appears again in the next world. */
    readonly isPlacedByPlayer: boolean,
  ) {
    this.hp = row.Hp ?? 0;
  }

  /** Players can walk over flowers and grass. */
  get isSolid(): boolean {
    return !this.row.More;
  }

  /** Players collect grass as planks. Placed planks still look like planks, but placed logs become trees again. */
  private get appearance(): Pick<HjmWorldMapItem, 'Icon' | 'Name'> {
    const looksLikeItem = this.isPlacedByPlayer && !this.isSolid;
    const collectedItem = looksLikeItem ? itemById(this.row.ID) : null;
    return collectedItem ?? this.row;
  }

  /** Creates the view on this map, unless there is one already. */
  showOn(map: Component): void {
    if (this.viewsByMap.has(map)) return;
    const { Icon, Name } = this.appearance;
    const view = map.addChild(MapItem.createInstance().moveTo(this.x, this.y));
    view.icon = pictureUrlOf(Icon);
    view.m_nameTF.text = Name;
    this.showHpAndCracks(view);
    this.viewsByMap.set(map, view);
  }

  /** Damages the object on all maps, and returns whether it is destroyed now. */
  takeDamage(damage: number): boolean {
    this.hp -= damage;
    for (const view of this.viewsByMap.values()) {
      this.showHpAndCracks(view);
      view.m_cutHp.text = `${damage}`;
      view.m_cutHpShow.play();
      view.m_hurt.play();
    }
    return this.hp <= 0;
  }

  /** Trees and heaps of ore crack in several stages before they break. `IsOre` is set for both. */
  private showHpAndCracks(view: MapItem): void {
    const { Hp: maxHp = 0, IsOre: hasCracks } = this.row;
    view.m_hpBar.max = maxHp;
    view.m_hpBar.value = this.hp;
    if (!hasCracks) return;
    const hpPerStage = maxHp / CRACK_STAGE_COUNT;
    const crackStage = Math.floor((maxHp - this.hp) / hpPerStage);
    view.m_ph.selectedIndex = Math.min(CRACK_STAGE_COUNT - 1, crackStage);
  }

  dispose(): void {
    for (const view of this.viewsByMap.values()) view.dispose();
  }
}
