import { figures, person } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { looks } from './looks.ts';

export default looks.map(({ scale, wears }, i) =>
  figures({
    path: `ZaRUD/role_${i + 1}`,
    body: person({ carries: 'blade' }),
    skins: { plain: { ...cast.tamer, ...wears } },
    actions: { stand: 'stand', run: 'run', strike: 'blade', fall: 'die' },
    scale,
  }),
);
