import { pack } from '#kit';
import { homeComponents, homePictures } from './home/index.ts';
import { runComponents, runPictures } from './run/index.ts';
import { spares } from './spares.ts';

export default pack({
  name: 'GameRivivuZivo',
  id: 'm2hvd435',
  folder: 'subpack2/fgui',
  components: [...homeComponents, ...runComponents, ...spares],
  pictures: { ...homePictures, ...runPictures },
});
