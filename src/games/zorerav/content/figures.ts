/*
 * Describes the figures of two sets, Zorerav and ZoreravMeat. Each entry ties a path to a body and
 * its skins, and an action table maps the action names to moves of that body. A move is given by
 * its name or as an object, which is needed where its shadow has to be removed first. Both sets
 * share the ordinary person body and get their star figures from one function.
 */
import type { PersonLook } from '#kit';
import { bird, crawler, figures, monster, person, tentacled, withoutShadow } from '#kit';
import { cast } from '#shell/content/cast/cast';
import { burstBody, dizzinessBody } from './stars.ts';

const personBody = person();
/**
 * The types allow a move to be missing, hence the `!` where these are used. It checks nothing at
 * run time, so a renamed move would be passed on as undefined.
 */
const { rise, fall, hit, die } = personBody.moves;
const strongBody = person({ build: 'strong' });

/**
 * The spread comes first so that the values below replace those of the miner. At the end, it would
 * win wherever both set the same property.
 */
export const rescuerLook: PersonLook = {
  ...cast.miner,
  hatColor: '#f0453c',
  trimColor: '#fff3dc',
  coatColor: '#ff9a2e',
  trouserColor: '#ff9a2e',
  gloveColor: '#ffd9b0',
  mood: 'glad',
};

/**
 * Only the folder differs between the calls, so a change here reaches both sets.
 */
const starFigures = (folder: string) => [
  figures({
    path: `${folder}/dizziness`,
    body: dizzinessBody,
    skins: { plain: {} },
    actions: { kong: 'none', yun: 'round' },
  }),
  figures({ path: `${folder}/burst`, body: burstBody, skins: { plain: {} } }),
];

export default [
  figures({
    path: 'Zorerav/body',
    body: personBody,
    skins: { plain: cast.skier },
    actions: {
      daiji: 'stand',
      yidong: 'run',
      tiao: withoutShadow(rise!),
      diaoluo: hit!,
      shuaijiao: die!,
      shuaijiao2: withoutShadow(fall!),
    },
    scale: 0.55,
  }),
  figures({
    path: 'Zorerav/walker',
    body: bird('penguin'),
    skins: { plain: { angry: true } },
    actions: { daiji: 'stand', yidong: 'walk' },
    scale: 0.65,
  }),
  figures({
    path: 'Zorerav/hunter',
    body: monster('ghost'),
    skins: { plain: { color: '#a5dcff', angry: true } },
    actions: { gongji: withoutShadow(monster('ghost').moves.bite!) },
    scale: 1.6,
  }),
  ...starFigures('Zorerav'),
  figures({
    path: 'ZoreravMeat/body',
    body: strongBody,
    skins: { plain: rescuerLook },
    actions: {
      daiji: 'stand',
      yidong: 'run',
      tiaoyue: withoutShadow(strongBody.moves.rise!),
      diaoluo: 'hit',
      shuaidao: 'die',
      shuaidao2: withoutShadow(strongBody.moves.fall!),
    },
    // The game enlarges the figure by `bodyScale`, which is 1.5.
    scale: 0.36,
  }),
  figures({
    path: 'ZoreravMeat/walker',
    body: crawler('crab'),
    skins: { plain: { angry: true } },
    actions: { daiji: 'stand', yidong: 'walk' },
    scale: 0.65,
  }),
  figures({
    path: 'ZoreravMeat/hunter',
    body: tentacled('octopus'),
    skins: { plain: { color: '#a05ad0', angry: true } },
    actions: { gongji: withoutShadow(tentacled('octopus').moves.bite!) },
    scale: 1.3,
  }),
  figures({
    path: 'ZoreravMeat/person',
    body: personBody,
    skins: {
      girl: cast.girl,
      farmer: cast.farmer,
      blue: cast.blue,
      boy: cast.boy,
      angler: cast.angler,
    },
    actions: { daiji: 'stand', paodong: 'run', kaixin: 'cheer' },
    scale: 0.5,
  }),
  ...starFigures('ZoreravMeat'),
];
