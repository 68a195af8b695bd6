import { findIcons } from '#kit';
import { exitWithError } from './exitWithError.ts';

// Lists the icons whose names contain a word: npx tsx build/icons.ts fish
// A full name such as "noto:fish" also works. The part before the colon is ignored.
const [word] = process.argv[2]?.split(':').slice(-1) ?? [];
if (!word) exitWithError('Enter a word, for example: npx tsx build/icons.ts fish');
console.log(findIcons(word).join('\n') || `No icon name contains "${word}".`);
