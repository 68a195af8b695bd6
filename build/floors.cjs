// Import rules. A folder may import the folders before it in this list, but not those after it. Games don't import
// each other.
const floors = ['engine', 'toolkit', 'core', 'savedata', 'platform', 'shell', 'games'];

/**
 * Makes one rule for each folder except the last, which has nothing after it. For "savedata" at
 * index 3, the forbidden targets are ^src/(platform|shell|games)/. The slice starts at 0, so i is
 * also the index in the full list.
 */
const upwardImports = floors.slice(0, -1).map((floor, i) => ({
  name: `${floor}-imports-higher-folder`,
  severity: 'error',
  from: { path: `^src/${floor}/` },
  to: { path: `^src/(${floors.slice(i + 1).join('|')})/` },
}));

// Rules for dependency-cruiser, with paths as regular expressions. In the rule between games, $1
// is the folder captured by the from path, so a game can still import its own files. The kit rule
// starts at index 2 of the list, which leaves engine and toolkit open to drawings. With
// tsPreCompilationDeps, imports that only bring in types count too.
module.exports = {
  forbidden: [
    ...upwardImports,
    {
      name: 'game-imports-other-game',
      comment: 'Games open each other with `launch()`.',
      severity: 'error',
      from: { path: '^src/games/([^/]+)/' },
      to: { path: '^src/games/', pathNot: '^src/games/$1/' },
    },
    {
      name: 'kit-imports-game-code',
      comment: 'The only game code that drawings may use is the width of the margins around maps.',
      severity: 'error',
      from: { path: '^src/kit/' },
      to: { path: `^src/(${floors.slice(2).join('|')})/`, pathNot: '^src/shell/map/mapMargins\\.ts$' },
    },
    {
      name: 'game-imports-content',
      comment:
        'Only the builder uses descriptions and drawings. The game loads the files that are built from them.',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/(kit/|.*/content/)' },
      to: { path: '^(src/kit/|src/.*/content/|build/)' },
    },
    { name: 'missing-file', severity: 'error', from: {}, to: { couldNotResolve: true } },
  ],
  options: {
    parser: 'swc',
    tsPreCompilationDeps: true,
    doNotFollow: { path: 'node_modules' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'node', 'default'],
      extensions: ['.ts', '.js'],
    },
  },
};
