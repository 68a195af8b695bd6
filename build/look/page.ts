import type { DisplayObject } from '#engine';
import { loader, loadFont, runFor, Screen, stage } from '#engine';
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
  /** Lays a component, or all of a package, on the stage and returns how much room that takes. */
  var layOut: (path: string, name?: string) => Promise<Size>;
  var draw: () => void;
}

const SHEET_WIDTH = 1600;
const GAP = 16;
const LABEL_HEIGHT = 26;
const GROUND = 0x6d8797;
const FIELD = 0x5d7687;
/** What moves by itself has come to rest, or is well under way. */
const SETTLE_MS = 1000;

await loadFont(uiSettings.font, 'res/font.woff2');
const screen = await Screen.open(document.body);
screen.hold();
const sheet = new Component();
stage.addChild(sheet);

globalThis.layOut = async (path, name) => {
  const home = await openPackage(path);
  const names = Object.values(home.data.items).flatMap((item) =>
    item.type === 'component' ? item.name : [],
  );
  if (name !== undefined && !names.includes(name)) {
    throw new Error(`${home.name} has no component "${name}"; it has ${names.join(', ')}`);
  }
  const views = name === undefined ? names.map((name) => view(home, name)) : viewsOfPages(home, name);
  return arrange(views, name === undefined ? SHEET_WIDTH / 4 : roomFor(views.length));
};

globalThis.draw = () => {
  sheet.scaleX = stage.height / sheet.height;
  sheet.scaleY = sheet.scaleX;
  runFor(SETTLE_MS);
  screen.draw();
};

/** Few pages are shown large. */
function roomFor(count: number): number {
  return SHEET_WIDTH / Math.min(3, Math.ceil(Math.sqrt(count)));
}

async function openPackage(path: string): Promise<LoadedPackage> {
  const url = `${path}.json`;
  await new Promise<void>((done) => loader.load([{ url, type: 'json' }], { done: () => done() }));
  const home = UiPackage.add(path, loader.get<PackageData>(url)!);
  const sheets = home.sheetUrls.map((url) => ({ url, type: 'picture' as const }));
  await new Promise<void>((done) => loader.load(sheets, { done: () => done() }));
  return home;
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

/** Lays views in rows, none of them larger than its room. */
function arrange(views: readonly View[], room: number): Size {
  let [x, y, rowHeight, right] = [GAP, GAP, 0, 0];
  for (const { label, component } of views) {
    const { width, height } = component;
    const scale = Math.min(1, (room - 2 * GAP) / width, room / height);
    const [w, h] = [Math.max(width * scale, 1), Math.max(height * scale, 1)];
    if (x > GAP && x + w + GAP > SHEET_WIDTH) [x, y, rowHeight] = [GAP, y + rowHeight + GAP, 0];
    const title = new TextField({ size: 18, rim: 0x223344 });
    title.text = label;
    put(title, x, y);
    const field = new Shape({ shape: 'rect', color: FIELD });
    field.setSize(w, h);
    put(field, x, y + LABEL_HEIGHT);
    component.scale.set(scale);
    put(component, x + component.anchorX * w, y + LABEL_HEIGHT + component.anchorY * h);
    x += Math.max(w, title.width) + GAP;
    right = Math.max(right, x);
    rowHeight = Math.max(rowHeight, h + LABEL_HEIGHT);
  }
  const height = y + rowHeight + GAP;
  // A page that is higher than wide would be shown turned.
  sheet.setSize(Math.max(right, height), height);
  const ground = new Shape({ shape: 'rect', color: GROUND });
  ground.setSize(sheet.width, sheet.height);
  sheet.addChildAt(ground, 0);
  return { width: sheet.width, height: sheet.height };
}

function put(object: DisplayObject, x: number, y: number): void {
  sheet.addChild(object.moveTo(x, y));
}
