import { EventNames } from '#core/EventNames';
import type { PlatformerConfig } from '../PlatformerConfig.ts';

export enum MeatAct {
  Idle = 'daiji',
  Move = 'yidong',
  Jump = 'tiaoyue',
  Fall = 'diaoluo',
  FallDown0 = 'shuaidao',
  FallDown1 = 'shuaidao2',
}

/**
 * In this game, the player runs along a burning harbour and rescues people with long arms. "Meat" is part of the game's
 * name in launch events and in the package.
 */
export const meatConfig: PlatformerConfig = {
  packageName: 'GameZoreravMeat',
  jumpEvent: EventNames.MVC_JUMP,
  animations: MeatAct,
  figures: {
    body: 'ZoreravMeat/body',
    dizziness: 'ZoreravMeat/dizziness',
    burst: 'ZoreravMeat/burst',
    walker: 'ZoreravMeat/walker',
    hunter: 'ZoreravMeat/hunter',
  },
  playerFigureScale: 1.5,
  sounds: { jump: 'Zorerav/jump', hit: 'ZoreravMeat/hit', boss: 'ZoreravMeat/hit', music: 'ZoreravMeat/bgm' },
};
