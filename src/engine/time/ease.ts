/** Maps the elapsed share of the time (0 to 1) to the progress of a change. */
export type Ease = (progress: number) => number;

const BACK_OVERSHOOT = 1.70158;

const linear: Ease = (t) => t;
const quadIn: Ease = (t) => t * t;
const quadOut: Ease = (t) => t * (2 - t);
const cubicIn: Ease = (t) => t ** 3;
const cubicOut: Ease = (t) => 1 - (1 - t) ** 3;
const sineIn: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2);
const sineOut: Ease = (t) => Math.sin((t * Math.PI) / 2);
const backIn: Ease = (t) => t * t * ((BACK_OVERSHOOT + 1) * t - BACK_OVERSHOOT);
const backOut: Ease = (t) => 1 - backIn(1 - t);
const elasticOut: Ease = (t) =>
  t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin(((t - 0.075) * Math.PI * 2) / 0.3) + 1;

/** One bounce away from the goal. It is farthest away, at `peak`, when `t` is `middle` / 2.75. */
const singleBounce = (t: number, middle: number, peak: number) => 7.5625 * (t - middle / 2.75) ** 2 + peak;

const bounceOut: Ease = (t) => {
  if (t < 1 / 2.75) return singleBounce(t, 0, 0);
  if (t < 2 / 2.75) return singleBounce(t, 1.5, 0.75);
  if (t < 2.5 / 2.75) return singleBounce(t, 2.25, 0.9375);
  return singleBounce(t, 2.625, 0.984375);
};

/** Uses one function for the first half and another one for the second half. */
const joinHalves =
  (first: Ease, second: Ease): Ease =>
  (t) =>
    t < 0.5 ? first(t * 2) / 2 : 0.5 + second(t * 2 - 1) / 2;

export const ease = {
  linear,
  quadIn,
  quadOut,
  quadInOut: joinHalves(quadIn, quadOut),
  cubicIn,
  cubicOut,
  cubicInOut: joinHalves(cubicIn, cubicOut),
  sineIn,
  sineOut,
  sineInOut: joinHalves(sineIn, sineOut),
  backIn,
  backOut,
  elasticOut,
  bounceOut,
} as const;

export type EaseName = keyof typeof ease;
