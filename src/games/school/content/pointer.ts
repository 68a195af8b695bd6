import { place, pointingHand } from '#kit';

/** A hand that points to the next button in a window. */
export const pointer = place(pointingHand('Hand'), {
  name: 'pointer',
  visible: false,
  pin: ['start', 'start'],
});
