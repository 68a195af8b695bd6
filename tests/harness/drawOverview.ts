import sharp from 'sharp';
import { serve } from '#build/serve';
import { closeBrowser, GamePage } from './GamePage.ts';
import { StepRunner } from './StepRunner.ts';

// Draws the picture in the README: the launcher, with twelve games around it.
//
//     npm run build && npx tsx tests/harness/drawOverview.ts

const FILE = 'docs/games.webp';
const QUALITY = 78;
const CELL = { width: 400, height: 225 } as const;
const GAP = 6;
/** Figures appear a moment after their game. */
const FIGURES_DELAY_MS = 1500;

/** The launch name of each game, then steps as in `npm run play`. */
const games: readonly (readonly [name: string, ...steps: string[]])[] = [
  ['ZuriDevo', 'd:900'],
  ['DivaZave', '500'],
  ['DuVu', '500'],
  ['Superman', '1500'],
  ['Mao', '500'],
  ['Mining', '500'],
  ['HjmWorld', '500'],
  ['School', '500'],
  ['ZezOzovud', '500'],
  ['ZaRUD', '500'],
  ['ZovaraZuz', '500'],
  ['ZoreravMeat', 'd:900'],
];
/** The cells of the games, by column and row. The launcher covers the four cells in the middle. */
const cells = [0, 1, 2, 3].flatMap((row) =>
  [0, 1, 2, 3].filter((column) => row % 3 === 0 || column % 3 === 0).map((column) => [column, row] as const),
);

async function screenshotOf(url: string, name: string, steps: readonly string[]): Promise<Buffer> {
  const game = await GamePage.openAndStart(url, name);
  await (name ? game.waitForGame() : game.waitFor('LauncherWnd/gamesBtn'));
  await game.page.waitForTimeout(FIGURES_DELAY_MS);
  const runner = new StepRunner(game, false);
  for (const step of steps) await runner.run(step);
  const screenshot = await game.takeScreenshot();
  await game.page.close();
  return screenshot;
}

/** A screenshot that covers `span` cells each way. */
async function placed(screenshot: Buffer, [column, row]: readonly [number, number], span = 1) {
  const lengthOf = (cell: number) => span * (cell + GAP) - GAP;
  const input = await sharp(screenshot)
    .resize(lengthOf(CELL.width), lengthOf(CELL.height), { fit: 'cover' })
    .toBuffer();
  return { input, left: column * (CELL.width + GAP), top: row * (CELL.height + GAP) };
}

const server = await serve('dist');
try {
  const launcher = await placed(await screenshotOf(server.url, '', ['500']), [1, 1], 2);
  const pictures = [launcher];
  for (const [i, [name, ...steps]] of games.entries()) {
    pictures.push(await placed(await screenshotOf(server.url, name, steps), cells[i]!));
    console.log(name);
  }
  const [width, height] = [4 * (CELL.width + GAP) - GAP, 4 * (CELL.height + GAP) - GAP];
  await sharp({ create: { width, height, channels: 3, background: '#ffffff' } })
    .composite(pictures)
    .webp({ quality: QUALITY })
    .toFile(FILE);
} finally {
  await closeBrowser();
  await server.close();
}
