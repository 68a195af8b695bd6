/*
 * Holds the settings in which this game differs from the rescue game: package, jump event,
 * animations, figures, scale and sounds.
 */
import { EventNames } from '#core/EventNames';
import type { PlatformerConfig } from '../PlatformerConfig.ts';

/**
 * The keys match those of MeatAct but some values differ: Jump is 'tiao' here and 'tiaoyue' there.
 */
export enum ZoreravAct {
  Idle = 'daiji',
  Move = 'yidong',
  Jump = 'tiao',
  Fall = 'diaoluo',
  FallDown0 = 'shuaijiao',
  FallDown1 = 'shuaijiao2',
}

/** In this game, the player runs over snowy mountains, followed by an ice spirit. */
export const zoreravConfig: PlatformerConfig = {
  packageName: 'Zorerav',
  jumpEvent: EventNames.MVC_JUMP_BTN,
  animations: ZoreravAct,
  figures: {
    body: 'Zorerav/body',
    dizziness: 'Zorerav/dizziness',
    burst: 'Zorerav/burst',
    walker: 'Zorerav/walker',
    hunter: 'Zorerav/hunter',
  },
  playerFigureScale: 1,
  sounds: { jump: 'Zorerav/jump', hit: 'Zorerav/hit', boss: 'Zorerav/boss', music: 'Zorerav/zoreravBgm' },
};
