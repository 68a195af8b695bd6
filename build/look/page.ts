import type { DisplayObject } from '#engine';
import { DESIGN_HEIGHT, DESIGN_WIDTH, loader, loadFont, runFor, Screen, stage } from '#engine';
import '#richtext';
import type { LoadedPackage, PackageData } from '#toolkit';
import { Component, Shape, TextField, UiPackage, uiSettings } from '#toolkit';

/** A component on one of its pages. */
interface View {
  readonly label: string;
  readonly component: Component;
}

interface Size {
  readonly width: number;
  readonly height: number;
}

declare global {
  /**
   * Arranges the views of a component, or those of all top-level components in a package. Returns the page size that
   * they need.
   */
  var layOut: (path: string, name?: string) => Promise<Size>;
  /** Draws the arranged views and returns a data URL. */
  var draw: () => Promise<string>;
}

/** Width of the screen in the game. */
const SCREEN_WIDTH_PX = 1280;
/** On wider pages, the stage would have empty margins. */
const MAX_ASPECT_RATIO = 1600 / DESIGN_HEIGHT;
const VIEW_GAP_PX = 16;
/** The overview is as wide as one screen with its gaps. */
const OVERVIEW_WIDTH_PX = VIEW_GAP_PX + SCREEN_WIDTH_PX + VIEW_GAP_PX;
const LABEL_HEIGHT_PX = 26;
const LETTER_WIDTH_PX = 11;
const BACKGROUND_COLOR = 0x6d8797;
const CELL_COLOR = 0x5d7687;
/** After this time, most opening animations have ended. */
const OPENING_ANIMATION_MS = 1000;

const screen = await Screen.open(document.body);
screen.stopRealTime();
const overview = new Component();

globalThis.layOut = async (path, name) => {
  await loadFont(uiSettings.font, 'res/font.woff2');
  const loadedPackage = await openPackage(path);
  const names = Object.values(loadedPackage.data.items).flatMap((item) =>
    item.type === 'component' ? item.name : [],
  );
  if (name !== undefined && !names.includes(name)) {
    throw new Error(`${loadedPackage.name} has no component "${name}". Available: ${names.join(', ')}`);
  }
  const views =
    name === undefined
      ? topLevelComponents(loadedPackage.data).map((name) => createView(loadedPackage, name))
      : viewsOfPages(loadedPackage, name);
  fillOverview(arrangeInGrid(views));
  const { width, height } = overview;
  // On a narrower page, the stage would have empty margins.
  return { width: Math.max(width, (height * DESIGN_WIDTH) / DESIGN_HEIGHT), height };
};

globalThis.draw = async () => {
  // The page was just resized, and the screen notices that in the next frame.
  await new Promise(requestAnimationFrame);
  // Added only now: drawing is slow without a graphics card, and each resize would draw everything again.
  stage.addChild(overview);
  overview.scaleX = stage.height / overview.height;
  overview.scaleY = overview.scaleX;
  runFor(OPENING_ANIMATION_MS);
  screen.draw();
  return cropToDataUrl(document.querySelector('canvas')!, overview.width, overview.height);
};

function cropToDataUrl(picture: HTMLCanvasElement, width: number, height: number): string {
  const cropped = document.createElement('canvas');
  Object.assign(cropped, { width, height });
  cropped.getContext('2d')!.drawImage(picture, 0, 0);
  return cropped.toDataURL();
}

/** Loads a package and its sheets. `path` has no extension. */
async function openPackage(path: string): Promise<LoadedPackage> {
  const dataUrl = `${path}.json`;
  await loadFiles([dataUrl], 'json');
  const loadedPackage = UiPackage.add(path, loader.get<PackageData>(dataUrl)!);
  await loadFiles(loadedPackage.sheetUrls, 'picture');
  return loadedPackage;
}

function loadFiles(urls: readonly string[], type: 'json' | 'picture'): Promise<unknown> {
  const files = urls.map((url) => ({ url, type }));
  return new Promise((done) => loader.load(files, { done }));
}

/** Returns the components that are not part of another one. */
function topLevelComponents({ id, items }: PackageData): string[] {
  const parts = Object.values(items).flatMap((item) => (item.type === 'component' ? item.parts : []));
  const nestedItems = new Set(parts.map((part) => ('item' in part ? part.item : '')));
  return Object.entries(items).flatMap(([itemId, item]) =>
    item.type === 'component' && !nestedItems.has(`ui://${id}${itemId}`) ? item.name : [],
  );
}

function createView(loadedPackage: LoadedPackage, name: string, label = name): View {
  return { label, component: UiPackage.create(loadedPackage.name, name, Component) };
}

/** Returns a view of a component as it first appears, then one for each other page that can be selected. */
function viewsOfPages(loadedPackage: LoadedPackage, name: string): View[] {
  const initialView = createView(loadedPackage, name);
  const views = [initialView];
  const { controllers } = initialView.component;
  for (const controller of controllers) {
    const otherPages = controller.pages.slice(1);
    for (const page of otherPages) {
      const view = createView(loadedPackage, name, `${controller.name}: ${page}`);
      view.component.getController(controller.name)!.selectedPage = page;
      views.push(view);
    }
  }
  return views;
}

interface Cell extends Size {
  readonly view: View;
  readonly x: number;
  readonly y: number;
  readonly scale: number;
}

/** Arranges views in rows, as large as possible while the overview is not higher than wide. */
function arrangeInGrid(views: readonly View[]): Cell[] {
  for (let columns = 1; ; columns++) {
    const maxViewSize = SCREEN_WIDTH_PX / columns;
    const cells = arrangeInRows(views, maxViewSize);
    const isHigherThanWide = totalHeight(cells) > OVERVIEW_WIDTH_PX;
    // Labels don't shrink, so a long list can be too high at any size.
    const isLastAttempt = columns > views.length;
    if (!isHigherThanWide || isLastAttempt) return cells;
  }
}

/** Arranges views from left to right, and from top to bottom. `maxSize` limits the width and the height of each one. */
function arrangeInRows(views: readonly View[], maxSize: number): Cell[] {
  const cells: Cell[] = [];
  const rightLimit = VIEW_GAP_PX + SCREEN_WIDTH_PX;
  let x = VIEW_GAP_PX;
  let y = VIEW_GAP_PX;
  let rowHeight = 0;
  for (const view of views) {
    const size = cellSize(view, maxSize);
    const isFirstInRow = x === VIEW_GAP_PX;
    const startsNewRow = !isFirstInRow && x + size.width > rightLimit;
    if (startsNewRow) {
      x = VIEW_GAP_PX;
      y += rowHeight + VIEW_GAP_PX;
      rowHeight = 0;
    }
    cells.push({ view, x, y, ...size });
    x += size.width + VIEW_GAP_PX;
    rowHeight = Math.max(rowHeight, size.height);
  }
  return cells;
}

/** Returns the size of a view with its label, and the scale at which its component is not larger than `maxSize`. */
function cellSize({ component, label }: View, maxSize: number) {
  const scale = Math.min(1, maxSize / (component.width || 1), maxSize / (component.height || 1));
  return {
    scale,
    width: Math.max(component.width * scale, label.length * LETTER_WIDTH_PX),
    height: component.height * scale + LABEL_HEIGHT_PX,
  };
}

const totalHeight = (cells: readonly Cell[]) =>
  Math.max(...cells.map(({ y, height }) => y + height)) + VIEW_GAP_PX;

function fillOverview(cells: readonly Cell[]): void {
  const width = Math.max(...cells.map((cell) => cell.x + cell.width + VIEW_GAP_PX));
  const height = Math.max(totalHeight(cells), width / MAX_ASPECT_RATIO);
  overview.setSize(width, height);
  addToOverview(rectangle(BACKGROUND_COLOR, width, height), 0, 0);
  for (const cell of cells) fillCell(cell);
}

/** Adds a component with its label above it. */
function fillCell({ view, x, y, scale }: Cell): void {
  const { label, component } = view;
  const isWholeScreen = component.width >= SCREEN_WIDTH_PX;
  // Some screens have parts outside their edges, which would cover other cells.
  if (isWholeScreen) component.clipsContent = true;
  component.scale.set(scale);

  const width = component.width * scale;
  const height = component.height * scale;
  const top = y + LABEL_HEIGHT_PX;
  addToOverview(rectangle(CELL_COLOR, width, height), x, top);
  // The position of a component is that of its anchor, which can be in its middle.
  const anchorX = x + component.anchorX * width;
  const anchorY = top + component.anchorY * height;
  addToOverview(component, anchorX, anchorY);
  addToOverview(title(label), x, y);
}

function title(text: string): TextField {
  const field = new TextField({ size: 18, outlineColor: 0x223344 });
  field.text = text;
  return field;
}

function rectangle(color: number, width: number, height: number): Shape {
  const shape = new Shape({ shape: 'rect', color });
  shape.setSize(width, height);
  return shape;
}

function addToOverview(object: DisplayObject, x: number, y: number): void {
  overview.addChild(object.moveTo(x, y));
}
