/*
 * Lists figure files that together show the bodies and the items a person can wear. Items of one
 * sort share a file, with a skin for each, whereas each kind of body gets a file of its own, which
 * is why those results are spread into the list. Both helpers end in `figures`, which keeps
 * functions for the skins, so loading this list builds the bodies but draws no markup until a
 * builder calls them.
 */
import { beast } from './beast/beast.ts';
import { beastKinds } from './beast/beastProportions.ts';
import { bird, birdKinds } from './bird/bird.ts';
import type { FigureBody } from './FigureBody.ts';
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
function fileWithSkinPerItem<Name extends string>(
  path: string,
  names: readonly Name[],
  look: (name: Name) => PersonLook,
): FigureSource {
  // The path also chooses the body: only 'held' gets one that carries a blade, so renaming that
  // group would change its pose too. All skins in a file share this body and differ just in their
  // look. Item names become keys, so a repeated name would leave a single skin.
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
  body: (kind: Kind) => FigureBody<object>,
): FigureSource[] {
  // The kind serves as both file name and skin name: 'frog' gives `catalogue/frog` with one skin,
  // `frog`. Kinds must therefore differ from each other across all lists, and from group names
  // such as 'hat', or two files get the same path. Without `actions`, every move of the body is
  // included.
  return kinds.map((kind) => figures({ path: `catalogue/${kind}`, body: body(kind), skins: { [kind]: {} } }));
}

/**
 * All bodies and everything that a person can wear. No game uses these files; they only give an overview:
 *
 *     npx tsx build/figures/strip.ts src/kit/figures/catalogue.ts --lineup
 */
export default [
  fileWithSkinPerItem('head', headNames, (head) => ({ head })),
  fileWithSkinPerItem('hair', hairNames, (hair) => ({ hair, hairColor: '#b5652f' })),
  fileWithSkinPerItem('hat', hatNames, (hat) => ({ hat })),
  fileWithSkinPerItem('beard', beardNames, (beard) => ({ beard })),
  fileWithSkinPerItem('glasses', glassesNames, (glasses) => ({ glasses })),
  fileWithSkinPerItem('clothes', clothesNames, (clothes) => ({
    clothes,
    coatColor: '#3f78c9',
    trimColor: '#ffd65c',
  })),
  fileWithSkinPerItem('back', backItemNames, (back) => ({ back, backItemColor: '#e2613f' })),
  fileWithSkinPerItem('held', heldItemNames, (held) => ({ held })),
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
