import { beforeAll, expect, test } from 'vitest';
import { openPackage } from '#tests/harness/openPackage';
import { tableFiles } from '../../../src/table/order.ts';
import { FakeMiniGame } from './FakeMiniGame.ts';
import { fakePage } from './fakePage.ts';
import { Place } from './Place.ts';

let folder: string;

beforeAll(async () => {
  const site = await openPackage();
  await site.content.makeAll(site.first);
  await site.close();
  folder = site.folder;
}, 120_000);

/** Runs the package from its first script on. */
function start(globals: readonly string[], page: Readonly<Record<string, unknown>> = {}) {
  const host = new FakeMiniGame(folder, (file) => place.run(file));
  const place: Place = new Place(folder, {
    ...page,
    ...Object.fromEntries(globals.map((name) => [name, host])),
  });
  place.run('game.js');
  return { host, place };
}

const adapters = (name: string) => [`adapters/${name}-game.js`, `adapters/${name}-engine.js`];

test.each([
  { globals: ['wx'], loads: adapters('wechat') },
  { globals: ['swan', 'swanGlobal'], loads: adapters('baidu') },
  { globals: ['swan', 'swanGlobal', 'wx'], loads: adapters('baidu') },
  { globals: ['swan', 'wx'], loads: adapters('wechat') },
  { globals: ['qg'], loads: [] },
])('$globals: the adapters, then the loader with everything in its order', ({ globals, loads }) => {
  const { place } = start(globals, loads.length ? {} : fakePage(folder, 'oppo'));
  const libraries = ['engine', 'physics', 'animation', 'toolkit', 'richtext'];
  expect(place.scripts).toEqual([
    'game.js',
    ...loads,
    'index.js',
    ...libraries.map((name) => `libs/${name}.js`),
    ...tableFiles.map((name) => `table/${name}.js`),
    'js/bundle.js',
  ]);
  expect(place.read('[typeof loadLib, screenOrientation]')).toEqual(['function', 'landscape']);
  expect(place.read('Object.keys(sdata)')).toEqual(
    tableFiles.map((name) => (name === 'weapon' ? 'Weapon' : name)),
  );
});

test('WeChat goes straight to the launcher, with its own letters, sounds and touches', async () => {
  const { host, place } = start(['wx']);
  const { x, y } = await place.reach('LauncherWnd/gamesBtn');
  expect(place.scripts).toContain('subpack2/game.js');
  host.tap(x, y);
  await place.reach('GameListWnd/closeBtn');
  expect(host.fonts).toEqual(['res/font.ttf']);
  expect(host.sounds.find(({ loop }) => loop)).toMatchObject({
    src: 'subpack2/sound/launcher.mp3',
    playing: true,
  });
});

test('Baidu asks for consent and keeps it', async () => {
  const { host, place } = start(['swan', 'swanGlobal']);
  const { x, y } = await place.reach('PrivacyWnd/Btnyes');
  host.tap(x, y);
  await place.reach('LoadingScreenWnd/startBtn');
  expect(JSON.parse(host.stored.get('gameData') ?? '{}')).toMatchObject({ secret: 1 });
});

test.each([
  { runtime: 'a quick game', globals: ['qg'], maker: 'huawei' },
  { runtime: 'Douyin', globals: ['tt'], maker: '' },
])('$runtime brings its own page and asks for consent', async ({ globals, maker }) => {
  const { place } = start(globals, fakePage(folder, maker));
  await place.reach('PrivacyWnd/Btnyes');
});
