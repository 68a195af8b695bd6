/*
 * Combines the components of the sea and knife parts into one package, with the knife pictures.
 */
import { pack } from '#kit';
import { knifeComponents, knifePictures } from './knife/index.ts';
import { seaComponents } from './sea/index.ts';

export default pack({
  name: 'GameDivaZave',
  id: 'mztanmgx',
  folder: 'subpack2/fgui',
  components: [...seaComponents, ...knifeComponents],
  pictures: knifePictures,
});
