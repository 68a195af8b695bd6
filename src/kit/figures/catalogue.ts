import type { Body } from './Body.ts';
import { beast } from './beast/beast.ts';
import { beastKinds } from './beast/beastProportions.ts';
import { bird, birdKinds } from './bird/bird.ts';
import type { FigureSource } from './figures.ts';
import { figures } from './figures.ts';
import { crawler, crawlerKinds } from './monster/crawler.ts';
import { dragon } from './monster/dragon.ts';
import { flyer, flyerKinds } from './monster/flyer.ts';
import { frog } from './monster/frog.ts';
import { monster, monsterKinds } from './monster/monster.ts';
import { snake, snakeKinds } from './monster/snake.ts';
import { backItemNames } from './person/back.ts';
import { bodyBuildNames } from './person/bodyBuild.ts';
import { clothesNames } from './person/clothes.ts';
import { glassesNames } from './person/glasses.ts';
import { hairNames } from './person/hair.ts';
import { hatNames } from './person/hats.ts';
import { beardNames, headNames } from './person/head.ts';
import { heldItemNames } from './person/heldItem.ts';
import type { PersonLook } from './person/PersonLook.ts';
import { person } from './person/person.ts';
import { fish, fishKinds } from './sea/fish.ts';
import { tentacled, tentacledKinds } from './sea/tentacled.ts';
import { turtle } from './sea/turtle.ts';

/** Returns a file in which each skin wears another item. */
function filePerItemType<Name extends string>(
  path: string,
  names: readonly Name[],
  look: (name: Name) => PersonLook,
): FigureSource {
  return figures({
    path: `catalogue/${path}`,
    body: person({ carries: path === 'held' ? 'blade' : 'nothing' }),
    skins: Object.fromEntries(names.map((name) => [name, look(name)])),
    actions: ['stand'],
  });
}

/** Returns one file for each kind, in its natural colours. */
function filePerKind<Kind extends string>(
  kinds: readonly Kind[],
  body: (kind: Kind) => Body<object>,
): FigureSource[] {
  return kinds.map((kind) => figures({ path: `catalogue/${kind}`, body: body(kind), skins: { [kind]: {} } }));
}

/**
 * All bodies and everything that a person can wear. No game uses these files; they only give an overview:
 *
 *     npx tsx build/figures/strip.ts src/kit/figures/catalogue.ts --lineup
 */
export default [
  filePerItemType('head', headNames, (head) => ({ head })),
  filePerItemType('hair', hairNames, (hair) => ({ hair, hairColor: '#b5652f' })),
  filePerItemType('hat', hatNames, (hat) => ({ hat })),
  filePerItemType('beard', beardNames, (beard) => ({ beard })),
  filePerItemType('glasses', glassesNames, (glasses) => ({ glasses })),
  filePerItemType('clothes', clothesNames, (clothes) => ({ clothes, coat: '#3f78c9', trim: '#ffd65c' })),
  filePerItemType('back', backItemNames, (back) => ({ back, backColor: '#e2613f' })),
  filePerItemType('held', heldItemNames, (held) => ({ held })),
  ...filePerKind(bodyBuildNames, (build) => person({ build })),
  ...filePerKind(beastKinds, beast),
  ...filePerKind(birdKinds, bird),
  ...filePerKind(fishKinds, fish),
  ...filePerKind(tentacledKinds, tentacled),
  ...filePerKind(monsterKinds, monster),
  ...filePerKind(crawlerKinds, crawler),
  ...filePerKind(flyerKinds, flyer),
  ...filePerKind(snakeKinds, snake),
  ...filePerKind(['turtle'], turtle),
  ...filePerKind(['frog'], frog),
  ...filePerKind(['dragon'], dragon),
];
