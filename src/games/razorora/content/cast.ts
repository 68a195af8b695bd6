import type { PersonLook, PersonOptions } from '#kit';
import { cast } from '#shell/content/cast/cast';
import type { attackMoves } from './moves.ts';

export interface FighterLook extends PersonOptions {
  readonly look: PersonLook;
  /** Names of the animations for all attacks of this fighter. The player, a partner and the boss use different ones. */
  readonly attacks: readonly (keyof typeof attackMoves)[];
  /** Background colour of the portrait and the card. */
  readonly color: `#${string}`;
  readonly scale: number;
}

const DEFAULT_SCALE = 1;

/** The appearance of all fighters. The keys are the names of the figures in the role table. */
export const fighters = {
  boxer: {
    look: { ...cast.red, gloves: '#ffd23c', hat: 'band', hatColor: '#ffffff', sleeves: 'none', mood: 'wild' },
    attacks: ['punch', 'kick', 'push'],
    color: '#ffb08a',
    scale: DEFAULT_SCALE,
  },
  monk: {
    carries: 'staff',
    look: { ...cast.monk, held: 'staff', heldColor: '#b8763a' },
    attacks: ['staff', 'rush', 'slam'],
    color: '#ffe08a',
    scale: DEFAULT_SCALE,
  },
  ninja: {
    carries: 'blade',
    look: {
      hat: 'ninja',
      hatColor: '#3a3f6a',
      clothes: 'robe',
      coat: '#3a3f6a',
      trim: '#e8503f',
      belt: '#e8503f',
      trousers: '#2b2f52',
      boots: '#20233f',
      back: 'scarf',
      backColor: '#e8503f',
      held: 'katana',
      mood: 'sly',
    },
    attacks: ['blade', 'throw', 'rush'],
    color: '#a9b4ff',
    scale: DEFAULT_SCALE,
  },
  ox: {
    build: 'strong',
    look: {
      head: 'ox',
      clothes: 'vest',
      coat: '#a8402f',
      trim: '#8a5a3c',
      belt: '#ffd23c',
      trousers: '#4a3a5a',
      boots: '#3a2a2a',
      gloves: '#5a3a2c',
      mood: 'angry',
    },
    attacks: ['punch', 'rush', 'slam'],
    color: '#ffb46a',
    scale: 1.03,
  },
  robot: {
    build: 'strong',
    look: {
      head: 'robot',
      clothes: 'metal',
      coat: '#9fb4c8',
      trim: '#ffc531',
      belt: '#5a6a80',
      trousers: '#6a7c94',
      boots: '#3f4c60',
      gloves: '#ffc531',
    },
    attacks: ['punch', 'push', 'throw', 'slam'],
    color: '#a8e2ff',
    scale: 0.98,
  },
  cat: {
    carries: 'blade',
    look: { ...cast.cat, coat: '#8a4fd0', hat: 'pirate', hatColor: '#4a2f7a', held: 'saber', back: 'cape' },
    attacks: ['blade', 'kick', 'rush', 'push'],
    color: '#d9b4ff',
    scale: DEFAULT_SCALE,
  },
  bones: {
    carries: 'blade',
    look: {
      head: 'skull',
      skin: '#f4efe2',
      hat: 'crown',
      clothes: 'robe',
      coat: '#3f8a6a',
      trim: '#ffd23c',
      trousers: '#2a5a48',
      boots: '#20382f',
      gloves: '#f4efe2',
      back: 'cape',
      backColor: '#7a2f8a',
      held: 'wand',
      mood: 'sly',
    },
    attacks: ['blade', 'push', 'call', 'slam'],
    color: '#a8f0c0',
    scale: DEFAULT_SCALE,
  },
  champion: {
    build: 'strong',
    look: {
      hair: 'mohawk',
      hairColor: '#ffd23c',
      glasses: 'dark',
      beard: 'stubble',
      clothes: 'bare',
      skin: '#d99a6a',
      belt: '#ffd23c',
      trousers: '#2f2f48',
      boots: '#ffffff',
      gloves: '#e8403a',
      back: 'cape',
      backColor: '#e8403a',
      mood: 'wild',
    },
    attacks: ['punch', 'rush', 'call', 'slam'],
    color: '#ffe46a',
    scale: 1.03,
  },
} as const satisfies Record<string, FighterLook>;
