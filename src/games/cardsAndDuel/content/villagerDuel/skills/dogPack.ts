/*
 * Combines two frozen drawings of a biting dog with a dust cloud, and brings them to life by
 * moving whole pictures back and forth.
 */
import { beast, figureArt, picture, pingPong, scaled, smokePuff } from '#kit';
import { SkillId } from '../../../villagerDuel/SkillId.ts';
import { skillComponent } from './skillComponent.ts';

/** Dogs in a cloud of dust that hides the opponent. */
const HIT_BOX_SIZE = { width: 200, height: 170 } as const;
const FEET_Y = 150;
/**
 * The shadow is hidden because it would rise with the dog when leap or snap lifts the picture.
 */
const drawBitingDog = (moment: number) =>
  scaled(0.8, figureArt(beast('dog'), { angry: true }, { move: 'bite', moment, hiddenSlots: ['shadow'] }));

/**
 * One dog starts on the ground while the mirrored one starts 20 above it, and the three durations
 * differ, so the movements do not run in step.
 */
export const dogPack = skillComponent(
  SkillId.DogPack,
  HIT_BOX_SIZE.width,
  HIT_BOX_SIZE.height,
  [
    picture(drawBitingDog(0.5), { name: 'left', x: 40, y: FEET_Y }),
    picture(drawBitingDog(0.3), { name: 'right', x: 160, y: FEET_Y, scaleX: -1 }),
    picture(smokePuff(170), { name: 'dust', x: 100, y: 112, alpha: 0.9 }),
  ],
  {
    leap: pingPong('left', { y: FEET_Y, angle: -6 }, { y: FEET_Y - 26, angle: 10 }, 150),
    snap: pingPong('right', { y: FEET_Y - 20, angle: 8 }, { y: FEET_Y, angle: -8 }, 130),
    whirl: pingPong('dust', { scaleX: 0.95, scaleY: 1.05 }, { scaleX: 1.1, scaleY: 0.95 }, 170),
  },
);
