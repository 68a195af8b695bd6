/*
 * Joins the home, run and placeholder components into one package. In the merged pictures, a run
 * picture replaces a home picture with the same key.
 */
import { pack } from '#kit';
import { homeComponents, homePictures } from './home/index.ts';
import { placeholders } from './placeholders.ts';
import { runComponents, runPictures } from './run/index.ts';

export default pack({
  name: 'GameRivivuZivo',
  id: 'm2hvd435',
  folder: 'subpack2/fgui',
  components: [...homeComponents, ...runComponents, ...placeholders],
  pictures: { ...homePictures, ...runPictures },
});
