/*
 * Builds a credits text from the icon names it is given, by default those that `usedIcons`
 * returns. Names are grouped by the set in their prefix, and a set without a matching name leaves
 * no entry.
 */
import type { IconName, IconSet } from './icon.ts';
import { usedIcons } from './icon.ts';

/**
 * The record type demands an entry for every `IconSet`, so a new set without a credit does not
 * compile.
 */
const creditsByIconSet: Readonly<Record<IconSet, string>> = {
  noto: 'Noto Emoji by Google, https://github.com/googlefonts/noto-emoji, Apache License 2.0',
  'game-icons':
    'game-icons.net, https://game-icons.net, CC BY 3.0 (https://creativecommons.org/licenses/by/3.0/), ' +
    'recoloured; by Lorc, Delapouite, John Colburn, Felbrigg, John Redman, Carl Olsen, Sbed, PriorBlue, ' +
    'Willdabeast, Viscious Speed, Lord Berandas, Irongamer, HeavenlyDog, Lucas, Faithtoken, Skoll, ' +
    'Andy Meneely, Cathelineau, Kier Heyl, Aussiesim, Sparker, Zeromancer, Rihlsul, Quoting, Guard13007, ' +
    'DarkZaitzev, SpencerDub, GeneralAce135, Zajkonur, Catsu, Starseeker, Pepijn Poolman, Pierre Leducq, ' +
    'Caro Asercion',
  'fluent-emoji-flat':
    'Fluent Emoji by Microsoft, https://github.com/microsoft/fluentui-emoji, MIT License, ' +
    'Copyright (c) Microsoft Corporation',
};

/** Returns the credits for icons from open sets. They are shipped with the game. */
export function iconCredits(icons: readonly IconName[] = usedIcons()): string {
  // The colon is part of the match, and `+ 1` cuts it off with the set: `noto:cat` becomes `cat`.
  const namesInSet = (set: string) =>
    icons.filter((name) => name.startsWith(`${set}:`)).map((name) => name.slice(set.length + 1));
  return Object.entries(creditsByIconSet)
    .map(([set, credit]) => ({ credit, names: namesInSet(set) }))
    .filter(({ names }) => names.length > 0)
    .map(({ credit, names }) => `${credit}\nPictures: ${names.join(', ')}\n`)
    .join('\n');
}
