import type { HjmWorldMapItem } from '#core/rows/hjmWorld';
import type { Box } from '#shell/map/boxes';
import { HJMW_CELL } from '../constants.ts';
import { pictureOf } from '../goods.ts';
import type { MapItem } from '../ui/GameHjmWorld.gen.ts';

/** Cracks come in so many stages. */
const STAGES = 4;

/** A tree, a flower, a heap: something that fills a cell of the world until it is struck down. */
export class Block implements Box {
  readonly width = HJMW_CELL;
  readonly height = HJMW_CELL;
  private hp: number;

  constructor(
    readonly row: HjmWorldMapItem,
    readonly x: number,
    readonly y: number,
    /** On each map one. */
    private readonly views: readonly MapItem[],
    /** Whether somebody has put it up: it will stand there again. */
    readonly isBuilt: boolean,
  ) {
    this.hp = row.Hp ?? 0;
    for (const view of views) view.icon = pictureOf(row.Icon);
  }

  /** Flowers and grass are walked over. */
  get isSolid(): boolean {
    return !this.row.More;
  }

  /** Whether it falls. */
  strike(damage: number): boolean {
    const { Hp = 0, IsOre, Name } = this.row;
    this.hp -= damage;
    const stage = Math.min(STAGES - 1, Math.floor((Hp - this.hp) / (Hp / STAGES)));
    for (const view of this.views) {
      if (IsOre) view.m_ph.selectedIndex = stage;
      view.m_nameTF.text = Name;
      view.m_hpBar.max = Hp;
      view.m_hpBar.value = this.hp;
      view.m_cutHp.text = `${damage}`;
      view.m_cutHpShow.play();
      view.m_hurt.play();
    }
    return this.hp <= 0;
  }

  dispose(): void {
    for (const view of this.views) view.dispose();
  }
}
