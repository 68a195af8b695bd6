import type { Art, Color, Palette } from '#kit';
import {
  artAt,
  bush,
  crystals,
  darker,
  flower,
  groundTile,
  lilyPad,
  mushroom,
  oval,
  pot,
  rock,
  scaled,
  torch,
  tree,
  tuft,
} from '#kit';
import { valley as p } from '../palette.ts';
import type { Area } from './plan.ts';
import { columns, LAIR, PLACE, rows } from './plan.ts';
import { GRASS } from './slimeMeadow.ts';

export interface Country {
  readonly name: string;
  readonly area: Area;
  readonly floor: Art;
  readonly edge: Color;
  /** Flat enough to walk over. */
  readonly strewn: readonly Art[];
  /** What grows at the foot of its upper wall. */
  readonly tall: readonly Art[];
}
const cell = (column: number, row: number): Area => [columns[column]!, rows[row]!, PLACE.width, PLACE.height];
export const tinted = (colors: Partial<Palette>): Palette => ({ ...p, ...colors });
const puddle = (color: Color): Art =>
  artAt(-60, -26, 120, 52, oval(0, 0, 54, 20, darker(color, 0.15)) + oval(0, 3, 48, 15, color));

/** By number: in this order one grows strong enough for them. */
export const countries: readonly Country[] = [
  {
    name: '软泥草地',
    area: cell(1, 1),
    floor: groundTile(tinted({ ground: GRASS }), 'grass'),
    edge: '#7fb65a',
    strewn: [tuft(tinted({ ground: GRASS }))],
    tall: [scaled(0.8, tree(p, 'round', 1)), bush(p, 2), scaled(0.7, tree(p, 'blossom', 3))],
  },
  {
    name: '蘑菇林地',
    area: cell(0, 0),
    floor: groundTile(tinted({ soil: '#b8906c' }), 'soil'),
    edge: '#8f6a4c',
    strewn: [scaled(0.5, mushroom('#d9c9a8')), tuft(tinted({ leaf: '#7f9a5a' })), scaled(0.35, rock(p, 2))],
    tall: [mushroom('#e0584a'), scaled(0.75, tree(p, 'autumn', 2)), mushroom('#e8a04a')],
  },
  {
    name: '青蛙沼泽',
    area: cell(0, 2),
    floor: groundTile(tinted({ ground: '#86b48c' }), 'grass'),
    edge: '#5f8f6f',
    strewn: [puddle('#6fb9b4'), scaled(0.8, lilyPad(p, 1)), tuft(p)],
    tall: [bush(tinted({ leaf: '#4f8f6a' }), 1), scaled(0.7, tree(tinted({ leaf: '#4f8f6a' }), 'round', 4))],
  },
  {
    name: '毒蝎沙地',
    area: cell(1, 0),
    floor: groundTile(tinted({ ground: '#f0d391' }), 'sand'),
    edge: '#cfa765',
    strewn: [
      scaled(0.45, rock(tinted({ stone: '#d8b088' }), 1)),
      scaled(0.35, rock(tinted({ stone: '#d8b088' }), 3)),
    ],
    tall: [
      scaled(0.8, tree(p, 'cactus', 1)),
      rock(tinted({ stone: '#d8b088' }), 2),
      scaled(0.7, tree(p, 'cactus', 2)),
    ],
  },
  {
    name: '蛛网洞窟',
    area: cell(1, 2),
    floor: groundTile(tinted({ stone: '#9a8fc0' }), 'stone'),
    edge: '#6f6596',
    strewn: [scaled(0.5, crystals('#c08bff')), scaled(0.4, rock(tinted({ stone: '#8a80b0' }), 2))],
    tall: [crystals('#c08bff'), rock(tinted({ stone: '#8a80b0' }), 1)],
  },
  {
    name: '雪狼冰原',
    area: cell(2, 1),
    floor: groundTile(p, 'snow'),
    edge: '#bcd6e8',
    strewn: [scaled(0.5, crystals('#9fe4ff')), scaled(0.4, rock(tinted({ stone: '#c3d6e6' }), 1))],
    tall: [scaled(0.75, tree(p, 'snowy', 1)), crystals('#9fe4ff'), scaled(0.65, tree(p, 'snowy', 2))],
  },
  {
    name: '幽魂墓园',
    area: cell(2, 0),
    floor: groundTile(tinted({ soil: '#7c86a4' }), 'soil'),
    edge: '#596284',
    strewn: [scaled(0.55, pot('#8f98b8')), tuft(tinted({ leaf: '#56628a' })), flower(p, 5)],
    tall: [scaled(0.75, tree(p, 'bare', 1)), torch(p), scaled(0.7, tree(p, 'bare', 3))],
  },
  {
    name: '烈焰焦土',
    area: cell(2, 2),
    floor: groundTile(tinted({ soil: '#8a5550' }), 'soil'),
    edge: '#5f3634',
    strewn: [puddle('#ff8a3a'), scaled(0.4, rock(tinted({ stone: '#6f4a4a' }), 2))],
    tall: [
      torch(p),
      scaled(0.7, tree(tinted({ wood: '#5a3a38' }), 'bare', 2)),
      rock(tinted({ stone: '#6f4a4a' }), 1),
    ],
  },
  {
    name: '魔龙巢穴',
    area: [columns[3], LAIR.y, PLACE.width, LAIR.height],
    floor: groundTile(tinted({ soil: '#7561ac' }), 'soil'),
    edge: '#4a3b78',
    strewn: [scaled(0.5, crystals('#ff6ad8')), puddle('#b04ad0')],
    tall: [crystals('#ff6ad8'), torch(p)],
  },
];
