import { place, pointingHand } from '#kit';

/** Shows in a window what to press next. */
export const pointer = place(pointingHand('Hand'), {
  name: 'pointer',
  visible: false,
  pin: ['start', 'start'],
});
