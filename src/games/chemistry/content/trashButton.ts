import { icon, roundButton } from '#kit';

/** Appears beside a lab item after a press, and throws it away. */
export const TrashButton = {
  ...roundButton('Ljt', '#ee5a4f', 52, icon('game-icons:trash-can', 34, '#ffffff')),
  id: 'le8bq2',
  controllers: { c1: ['0'] },
};
