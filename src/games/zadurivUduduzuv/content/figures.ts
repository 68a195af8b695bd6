import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { bang } from './bang.ts';
import { dodges, flees, flies, triumphs, tumbles } from './flying.ts';
import { props } from './props.ts';

const body = person();
const scale = 1.32;

export default [
  figures({
    path: 'Superman/hero',
    body,
    skins: { superman: cast.superman },
    actions: { shanbi: dodges, yidong: flies, shengli: triumphs },
    scale,
  }),
  figures({
    path: 'Superman/enemy',
    body,
    skins: { villain: cast.villain },
    actions: { yidong: flees, shengli: tumbles },
    scale,
  }),
  ...props.map(({ color, scrap }, i) =>
    figures({ path: `Superman/bang${i}`, body: bang, skins: { bang: { color, scrap } } }),
  ),
];
