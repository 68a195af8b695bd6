import { findIcons } from '#kit';

// Lists the icons whose names contain a word: npx tsx build/icons.ts fish
const word = process.argv[2];
if (!word) throw new Error('Which word? For example: npx tsx build/icons.ts fish');
console.log(findIcons(word).join('\n') || `No icon has "${word}" in its name.`);
