import { icon, roundButton } from '#kit';

/** Throws a lab item away. Appears beside the item when the player presses it. */
export const trashButton = {
  ...roundButton('Ljt', '#ee5a4f', 52, icon('game-icons:trash-can', 34, '#ffffff')),
  id: 'le8bq2',
  // A single page, so it changes nothing.
  controllers: { c1: ['0'] },
};
