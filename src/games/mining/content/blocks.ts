/*
 * Draws the blocks of a mine and defines how they look when they are hit. `oreBlocks` holds the
 * art for each ore, and `OreComp` turns it into pages of one component, so a block changes its
 * look by switching controllers: `oreType` for the kind, `cracks` for the damage, `empty` once it
 * is broken. The transitions `hit` and `cut` play the shaking and the damage number.
 */
import type { Art, Color, ComponentSource } from '#kit';
import {
  component,
  cracks,
  hpBar,
  oreBlock,
  oreColors,
  palettes,
  picture,
  place,
  text,
  whiteTextOn,
} from '#kit';

const SOIL_COLOR: Color = '#b98354';
const STONE_COLOR: Color = '#a3a7b4';

/** Pictures of the blocks, by the `Icon` of their table row. */
export const oreBlocks = {
  '101': oreBlock(SOIL_COLOR),
  '102': oreBlock(STONE_COLOR, undefined, 2),
  '103': oreBlock('#8a8c99', oreColors.coal, 3),
  '104': oreBlock(STONE_COLOR, oreColors.copper, 4),
  '105': oreBlock(STONE_COLOR, oreColors.iron, 5),
  '106': oreBlock('#a98a8a', '#ff5a3c', 6),
  '107': oreBlock(STONE_COLOR, '#3558d8', 7),
  '108': oreBlock(STONE_COLOR, oreColors.gold, 8),
  '109': oreBlock('#93899e', oreColors.ruby, 9),
  '110': oreBlock('#8793a8', oreColors.diamond, 10),
  '111': oreBlock('#8f8aa6', oreColors.amethyst, 11),
  '112': oreBlock('#849a92', oreColors.emerald, 12),
} satisfies Record<string, Art>;

const BLOCK_SIZE = { width: 74, height: 74 } as const;
/**
 * The page "surface" looks like ore 101. `Object.keys` lists number-like keys first, so the pages
 * run from "101" to "112" and "surface" comes last, although it is written first. Select these
 * pages by name rather than by index.
 */
const artByOre = { surface: oreBlocks['101'], ...oreBlocks };
/**
 * On "none" the crack picture is hidden. Page "1" uses the picture's own art, and only "2" and "3"
 * replace it.
 */
const crackStages = ['none', '1', '2', '3'] as const;
/**
 * Counted from the start of `hit`. The shaking ends much earlier, after 4 steps of 40 ms, or 160
 * ms.
 */
const HP_BAR_DURATION_MS = 1400;

/** A block of a mine. A broken one is invisible and shows the background of the mine. */
export const OreComp: ComponentSource = component('OreComp', BLOCK_SIZE.width, BLOCK_SIZE.height, {
  clickThrough: true,
  controllers: { oreType: Object.keys(artByOre), empty: ['whole', 'broken'], cracks: crackStages },
  parts: [
    picture(artByOre.surface, {
      name: 'face',
      ...BLOCK_SIZE,
      visibleOn: { empty: ['whole'] },
      pages: { oreType: Object.fromEntries(Object.entries(artByOre).map(([page, art]) => [page, { art }])) },
    }),
    picture(cracks(1), {
      name: 'crack',
      ...BLOCK_SIZE,
      visibleOn: { empty: ['whole'], cracks: ['1', '2', '3'] },
      pages: { cracks: { 2: { art: cracks(2) }, 3: { art: cracks(3) } } },
    }),
    place(hpBar('OreHp', palettes.mine, 58, 10, 'enemy'), {
      name: 'hpBar',
      x: 8,
      y: 58,
      visible: false,
      visibleOn: { empty: ['whole'] },
    }),
    text('', {
      name: 'cutHp',
      y: 20,
      ...BLOCK_SIZE,
      height: 34,
      alpha: 0,
      ...whiteTextOn('#7a2a12', 26),
      color: '#ffd84a',
    }),
  ],
  transitions: {
    hit: {
      steps: [
        ...[-3, 3, -2, 0].map((x, i) => ({ part: 'face', at: i * 40, to: { x }, ms: 40 })),
        { part: 'hpBar', to: { visible: true } },
        { part: 'hpBar', at: HP_BAR_DURATION_MS, to: { visible: false } },
      ],
    },
    cut: {
      steps: [
        { part: 'cutHp', from: { y: 26, alpha: 1 }, to: { y: -6 }, ms: 460, ease: 'quadOut' },
        { part: 'cutHp', at: 460, to: { alpha: 0 }, ms: 140 },
      ],
    },
  },
});
