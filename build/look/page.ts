import type { DisplayObject } from '#engine';
import { DESIGN_HEIGHT, DESIGN_WIDTH, loader, loadFont, runFor, Screen, stage } from '#engine';
import '#richtext';
import type { LoadedPackage, PackageData } from '#toolkit';
import { Component, Shape, TextField, UiPackage, uiSettings } from '#toolkit';

/** One component as it looks on one of its pages. */
interface View {
  readonly label: string;
  readonly component: Component;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

declare global {
  /** Lays a component, or all of a package that stand by themselves, on the stage and returns how large the page must be for that. */
  var layOut: (path: string, name?: string) => Promise<Size>;
  /** Draws what was laid out, as the address of a picture. */
  var draw: () => Promise<string>;
}

/** What a screen shows at once. Wider backgrounds are cut off there. */
const SCREEN_WIDTH = 1280;
/** On a page that is wider than this for its height the stage keeps a rim. */
const WIDEST = 1600 / DESIGN_HEIGHT;
const GAP = 16;
const LABEL_HEIGHT = 26;
const LETTER_WIDTH = 11;
const GROUND = 0x6d8797;
const FIELD = 0x5d7687;
/** What moves by itself has come to rest, or is well under way. */
const SETTLE_MS = 1000;

const screen = await Screen.open(document.body);
screen.stopRealTime();
const sheet = new Component();

globalThis.layOut = async (path, name) => {
  await loadFont(uiSettings.font, 'res/font.woff2');
  const home = await openPackage(path);
  const names = Object.values(home.data.items).flatMap((item) =>
    item.type === 'component' ? item.name : [],
  );
  if (name !== undefined && !names.includes(name)) {
    throw new Error(`${home.name} has no component "${name}"; it has ${names.join(', ')}`);
  }
  const views =
    name === undefined ? alone(home.data).map((name) => view(home, name)) : viewsOfPages(home, name);
  show(arrange(views));
  const { width, height } = sheet;
  // On a squarer page the stage would keep a rim.
  return { width: Math.max(width, (height * DESIGN_WIDTH) / DESIGN_HEIGHT), height };
};

globalThis.draw = async () => {
  // The page has just been given another size, which the screen hears of with the next frame.
  await new Promise(requestAnimationFrame);
  // Not before: drawing takes long without a graphics card, and a new size is drawn at once.
  stage.addChild(sheet);
  sheet.scaleX = stage.height / sheet.height;
  sheet.scaleY = sheet.scaleX;
  runFor(SETTLE_MS);
  screen.draw();
  return cut(document.querySelector('canvas')!, sheet.width, sheet.height);
};

/** The upper left part of a picture. */
function cut(picture: HTMLCanvasElement, width: number, height: number): string {
  const part = document.createElement('canvas');
  Object.assign(part, { width, height });
  part.getContext('2d')!.drawImage(picture, 0, 0);
  return part.toDataURL();
}

async function openPackage(path: string): Promise<LoadedPackage> {
  const url = `${path}.json`;
  await new Promise<void>((done) => loader.load([{ url, type: 'json' }], { done: () => done() }));
  const home = UiPackage.add(path, loader.get<PackageData>(url)!);
  const sheets = home.sheetUrls.map((url) => ({ url, type: 'picture' as const }));
  await new Promise<void>((done) => loader.load(sheets, { done: () => done() }));
  return home;
}

/** The components that are not seen in another one already. */
function alone({ id, items }: PackageData): string[] {
  const parts = Object.values(items).flatMap((item) => (item.type === 'component' ? item.parts : []));
  const inside = new Set(parts.map((part) => ('item' in part ? part.item : '')));
  return Object.entries(items).flatMap(([itemId, item]) =>
    item.type === 'component' && !inside.has(`ui://${id}${itemId}`) ? item.name : [],
  );
}

function view(home: LoadedPackage, name: string, label = name): View {
  return { label, component: UiPackage.create(home.name, name, Component) };
}

function viewsOfPages(home: LoadedPackage, name: string): View[] {
  const first = view(home, name);
  const others = first.component.controllers.flatMap(({ name: controller, pages }) =>
    pages.slice(1).map((page) => {
      const other = view(home, name, `${controller}: ${page}`);
      other.component.getController(controller)!.selectedPage = page;
      return other;
    }),
  );
  return [first, ...others];
}

interface Cell extends Size {
  readonly view: View;
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

/** Lays views in rows, as large as they can be while the whole is no higher than wide. */
function arrange(views: readonly View[]): Cell[] {
  for (let columns = 1; ; columns++) {
    const cells = inRows(views, SCREEN_WIDTH / columns);
    if (columns > views.length || heightOf(cells) <= SCREEN_WIDTH + 2 * GAP) return cells;
  }
}

function inRows(views: readonly View[], room: number): Cell[] {
  let [x, y, rowHeight] = [GAP, GAP, 0];
  return views.map((view): Cell => {
    const { width, height } = view.component;
    const scale = Math.min(1, room / (width || 1), room / (height || 1));
    const [w, h] = [Math.max(width * scale, view.label.length * LETTER_WIDTH), height * scale + LABEL_HEIGHT];
    if (x > GAP && x + w > SCREEN_WIDTH + GAP) [x, y, rowHeight] = [GAP, y + rowHeight + GAP, 0];
    const cell = { view, x, y, scale, width: w, height: h };
    x += w + GAP;
    rowHeight = Math.max(rowHeight, h);
    return cell;
  });
}

const heightOf = (cells: readonly Cell[]) => Math.max(...cells.map(({ y, height }) => y + height)) + GAP;

function show(cells: readonly Cell[]): void {
  const width = Math.max(...cells.map((cell) => cell.x + cell.width + GAP));
  const height = Math.max(heightOf(cells), width / WIDEST);
  sheet.setSize(width, height);
  put(field(GROUND, sheet.width, height), 0, 0);
  for (const { view, x, y, scale } of cells) {
    const { label, component } = view;
    const title = new TextField({ size: 18, outlineColor: 0x223344 });
    title.text = label;
    const [width, height] = [component.width * scale, component.height * scale];
    const top = y + LABEL_HEIGHT;
    component.scale.set(scale);
    if (component.width >= SCREEN_WIDTH) component.clipsContent = true;
    put(field(FIELD, width, height), x, top);
    put(component, x + component.anchorX * width, top + component.anchorY * height);
    put(title, x, y);
  }
}

function field(color: number, width: number, height: number): Shape {
  const shape = new Shape({ shape: 'rect', color });
  shape.setSize(width, height);
  return shape;
}

function put(object: DisplayObject, x: number, y: number): void {
  sheet.addChild(object.moveTo(x, y));
}
