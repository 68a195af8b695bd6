/*
 * Builds a set of figures for each entry of roleLooks, numbered from 1, whose outfit overrides the
 * tamer's look.
 */
import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { roleLooks } from './roleLooks.ts';

export default roleLooks.map(({ scale, outfit: wears }, i) =>
  figures({
    path: `ZaRUD/role_${i + 1}`,
    body: person({ carries: 'blade' }),
    skins: { plain: { ...cast.tamer, ...wears } },
    actions: { stand: 'stand', run: 'run', strike: 'blade', fall: 'die' },
    scale,
  }),
);
