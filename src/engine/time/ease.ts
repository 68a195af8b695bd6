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

const bounceOut: Ease = (t) => {
  const [from, floor] =
    t < 1 / 2.75 ? [0, 0] : t < 2 / 2.75 ? [1.5, 0.75] : t < 2.5 / 2.75 ? [2.25, 0.9375] : [2.625, 0.984375];
  return 7.5625 * (t - from / 2.75) ** 2 + floor;
};

/** Uses one function for the first half and another one for the second half. */
const inOut =
  (first: Ease, second: Ease): Ease =>
  (t) =>
    t < 0.5 ? first(t * 2) / 2 : 0.5 + second(t * 2 - 1) / 2;

export const ease = {
  linear,
  quadIn,
  quadOut,
  quadInOut: inOut(quadIn, quadOut),
  cubicIn,
  cubicOut,
  cubicInOut: inOut(cubicIn, cubicOut),
  sineIn,
  sineOut,
  sineInOut: inOut(sineIn, sineOut),
  backIn,
  backOut,
  elasticOut,
  bounceOut,
} as const;

export type EaseName = keyof typeof ease;
