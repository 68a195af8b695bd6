/*
 * Builds the figures for the hero, the enemy and one explosion per obstacle look. The explosions
 * are numbered by their position in `obstacleLooks`, from `bang0` on.
 */
import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { explosionBody } from './explosion.ts';
import { dodgeMove, fleeMove, flyMove, triumphMove, tumbleMove } from './flying.ts';
import { obstacleLooks } from './obstacleLooks.ts';

const body = person();
/**
 * Shared by hero and enemy, like `body`, so both keep the same size.
 */
const scale = 1.32;

export default [
  figures({
    path: 'Superman/hero',
    body,
    skins: { superman: cast.superman },
    actions: { shanbi: dodgeMove, yidong: flyMove, shengli: triumphMove },
    scale,
  }),
  figures({
    path: 'Superman/enemy',
    body,
    skins: { villain: cast.villain },
    actions: { yidong: fleeMove, shengli: tumbleMove },
    scale,
  }),
  ...obstacleLooks.map(({ color, scrap }, i) =>
    figures({ path: `Superman/bang${i}`, body: explosionBody, skins: { bang: { color, scrap } } }),
  ),
];
