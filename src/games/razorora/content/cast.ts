/*
 * Holds the table that gives each fighter figure its drawn look, attack animations, card colour
 * and scale. It is plain data with no functions. Some entries spread a shared look from the common
 * cast first and then list their own fields, so the later fields win: the cat keeps the shared cat
 * look but gets its own coat colour. The table is checked against the interface while its literal
 * keys and values stay in the type, so a misspelt attack name fails to compile.
 */
import type { PersonLook, PersonOptions } from '#kit';
import { cast } from '#shell/content/cast/cast';
import type { attackMoves } from './moves.ts';

/**
 * The inherited options sit beside the look, not inside it. The ninja carries 'blade' while its
 * look holds 'katana', so a change of weapon may touch both places.
 */
export interface FighterLook extends PersonOptions {
  readonly look: PersonLook;
  /** Names of the animations for all attacks of this fighter. The player, a partner and the boss use different ones. */
  readonly attacks: readonly (keyof typeof attackMoves)[];
  /** Background colour of the portrait and the card. */
  readonly color: `#${string}`;
  /**
   * Required, so fighters of ordinary size must state the default too.
   */
  readonly scale: number;
}

/**
 * Shared by five fighters. The ox, the robot and the champion have absolute values that don't
 * follow it: raising it to 1.1 would put the boxer above the ox, which stays at 1.03.
 */
const DEFAULT_SCALE = 1;

/** The appearance of all fighters. The keys are the names of the figures in the role table. */
export const fighters = {
  boxer: {
    look: {
      ...cast.red,
      gloveColor: '#ffd23c',
      hat: 'band',
      hatColor: '#ffffff',
      sleeves: 'none',
      mood: 'wild',
    },
    attacks: ['punch', 'kick', 'push'],
    color: '#ffb08a',
    scale: DEFAULT_SCALE,
  },
  monk: {
    carries: 'staff',
    look: { ...cast.monk, held: 'staff', heldItemColor: '#b8763a' },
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
      coatColor: '#3a3f6a',
      trimColor: '#e8503f',
      beltColor: '#e8503f',
      trouserColor: '#2b2f52',
      bootColor: '#20233f',
      back: 'scarf',
      backItemColor: '#e8503f',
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
      coatColor: '#a8402f',
      trimColor: '#8a5a3c',
      beltColor: '#ffd23c',
      trouserColor: '#4a3a5a',
      bootColor: '#3a2a2a',
      gloveColor: '#5a3a2c',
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
      coatColor: '#9fb4c8',
      trimColor: '#ffc531',
      beltColor: '#5a6a80',
      trouserColor: '#6a7c94',
      bootColor: '#3f4c60',
      gloveColor: '#ffc531',
    },
    attacks: ['punch', 'push', 'throw', 'slam'],
    color: '#a8e2ff',
    scale: 0.98,
  },
  cat: {
    carries: 'blade',
    look: {
      ...cast.cat,
      coatColor: '#8a4fd0',
      hat: 'pirate',
      hatColor: '#4a2f7a',
      held: 'saber',
      back: 'cape',
    },
    attacks: ['blade', 'kick', 'rush', 'push'],
    color: '#d9b4ff',
    scale: DEFAULT_SCALE,
  },
  bones: {
    carries: 'blade',
    look: {
      head: 'skull',
      skinColor: '#f4efe2',
      hat: 'crown',
      clothes: 'robe',
      coatColor: '#3f8a6a',
      trimColor: '#ffd23c',
      trouserColor: '#2a5a48',
      bootColor: '#20382f',
      gloveColor: '#f4efe2',
      back: 'cape',
      backItemColor: '#7a2f8a',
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
      skinColor: '#d99a6a',
      beltColor: '#ffd23c',
      trouserColor: '#2f2f48',
      bootColor: '#ffffff',
      gloveColor: '#e8403a',
      back: 'cape',
      backItemColor: '#e8403a',
      mood: 'wild',
    },
    attacks: ['punch', 'rush', 'call', 'slam'],
    color: '#ffe46a',
    scale: 1.03,
  },
} as const satisfies Record<string, FighterLook>;
