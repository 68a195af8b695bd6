/*
 * Holds the table of fighters and derives their full drawings and portraits from it when the
 * module loads. One entry supplies both the body, through bodyOf, and the look that is drawn on
 * it, so the pictures here and the animated figures in figures.ts stay alike. The key of an entry
 * becomes part of several names: smith gives villager_smith, villager_smith_face and the figure
 * path duel/smith, so renaming a key changes them all.
 */
import type { Art, PersonLook } from '#kit';
import { artAt, figureArt, fittedIntoSquare, person } from '#kit';

/**
 * Taken from the parameter of person itself, so it follows changes there. NonNullable removes
 * undefined, which an optional parameter would allow.
 */
type PersonOptions = NonNullable<Parameters<typeof person>[0]>;

export interface VillagerLook extends PersonOptions {
  readonly look: PersonLook;
}

/** The fighters, by the names of their skeletons. The order is that of the table of villagers. */
export const villagers: Readonly<Record<string, VillagerLook>> = {
  smith: {
    build: 'strong',
    carries: 'tool',
    look: {
      hat: 'band',
      hatColor: '#e8503f',
      beard: 'full',
      clothes: 'apron',
      coatColor: '#8a5a3a',
      trimColor: '#f2e2c6',
      trouserColor: '#4a4f5c',
      gloveColor: '#5b3a29',
      held: 'hammer',
    },
  },
  farmer: {
    build: 'plain',
    carries: 'staff',
    look: {
      hat: 'straw',
      clothes: 'overalls',
      coatColor: '#3f78c9',
      trimColor: '#ffe08a',
      trouserColor: '#3f78c9',
      mood: 'glad',
      held: 'trident',
    },
  },
  hunter: {
    build: 'tall',
    carries: 'torch',
    look: {
      hat: 'hood',
      hatColor: '#3f8a4c',
      clothes: 'vest',
      coatColor: '#4c9f5a',
      trouserColor: '#6b4f36',
      back: 'quiver',
      held: 'bow',
      mood: 'sly',
    },
  },
  cook: {
    build: 'stout',
    carries: 'blade',
    look: {
      hat: 'chef',
      beard: 'moustache',
      clothes: 'apron',
      coatColor: '#ffffff',
      trimColor: '#e8503f',
      trouserColor: '#3a4560',
      held: 'pan',
      mood: 'glad',
    },
  },
  witch: {
    build: 'plain',
    carries: 'blade',
    look: {
      hat: 'wizard',
      hatColor: '#7a4fc0',
      hair: 'long',
      hairColor: '#e08a3c',
      clothes: 'robe',
      coatColor: '#7a4fc0',
      trimColor: '#ffd65c',
      held: 'wand',
      mood: 'sly',
    },
  },
  guard: {
    build: 'plain',
    carries: 'blade',
    look: {
      hat: 'helmet',
      clothes: 'armour',
      coatColor: '#4f8fd0',
      trouserColor: '#3d4f70',
      held: 'sword',
      heldInOtherHand: 'shield',
      back: 'cape',
      backItemColor: '#d8503e',
    },
  },
  chick: {
    build: 'child',
    carries: 'nothing',
    look: {
      head: 'chick',
      hat: 'eggshell',
      clothes: 'eggshell',
      coatColor: '#fff3dc',
      trouserColor: '#ff9f2e',
      bootColor: '#ff9f2e',
      mood: 'angry',
    },
  },
};

/**
 * Passes on only build and carries, so the look never reaches person. The result must have a
 * pistol move, because bowMove in figures.ts reads it without a check.
 */
export const bodyOf = ({ build, carries }: VillagerLook) => person({ build, carries });

/** Draws a villager. The area is large enough for the tallest hat and the longest tool. */
const drawVillager = (villager: VillagerLook): Art =>
  artAt(-80, -214, 188, 226, figureArt(bodyOf(villager), villager.look, { move: 'stand' }).svg);

/**
 * Slots that are not named here vanish from the portrait, so a new slot for something on the head
 * must be added.
 */
const HEAD_SLOTS = ['tail', 'head', 'face', 'hair'];

/** Draws only the head, for the portrait beside the health bar. */
function drawHead(villager: VillagerLook): Art {
  const body = bodyOf(villager);
  // figureArt expects the slots to hide, not those to keep, so the list is inverted: "hair" is in
  // HEAD_SLOTS, drops out here and therefore stays visible.
  const otherSlots = body.slots.map(({ name }) => name).filter((name) => !HEAD_SLOTS.includes(name));
  // A square suits the portrait places in the HUD, which are 66 by 66.
  return fittedIntoSquare(figureArt(body, villager.look, { hiddenSlots: otherSlots }).svg, 100, 0);
}

/** The pictures by the names that the table of villagers uses. Portraits have the suffix "_face". */
export const villagerPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  Object.entries(villagers).flatMap(([name, villager]) => [
    [`villager_${name}`, drawVillager(villager)],
    [`villager_${name}_face`, drawHead(villager)],
  ]),
);
