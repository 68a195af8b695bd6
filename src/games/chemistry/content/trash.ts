import { icon, roundButton } from '#kit';

/** Stands at a thing on the table that was just pressed, and throws it away. */
export const Ljt = {
  ...roundButton('Ljt', '#ee5a4f', 52, icon('noto:wastebasket', 34)),
  id: 'le8bq2',
  controllers: { c1: ['0'] },
};
