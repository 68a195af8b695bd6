import fs from 'node:fs';
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import type { Art, Color, ComponentSource, LookSource, PartSource } from '#kit';
import * as kit from '#kit';

/**
 * Shows what the drawing kit makes, to judge it by eye:
 *
 *     npx tsx build/sheetOfKit.ts src/games/gallery/content/shop.ts /tmp/shop.png [page ...]
 *
 * Of a module it draws every picture, component and list of pictures that it exports, each on the pages named.
 */

/** Pixels of the sheet for each design pixel. */
const RESOLUTION = 1.5;
const SHEET_WIDTH = 1280;
const GAP = 24;

const fontFile = createRequire(import.meta.url).resolve(
  '@expo-google-fonts/noto-sans-sc/800ExtraBold/NotoSansSC_800ExtraBold.ttf',
);

export function toPng(picture: Art, background: Color = '#9fc7d8'): Buffer {
  const { x, y, width, height, svg } = picture;
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="${x} ${y} ${width} ${height}" width="${width * RESOLUTION}" height="${height * RESOLUTION}">${svg}</svg>`;
  return new Resvg(markup, {
    background,
    font: { fontFiles: [fontFile], loadSystemFonts: false, defaultFontFamily: 'Noto Sans SC' },
  })
    .render()
    .asPng();
}

/** Pictures in rows, each standing on its own piece of the sheet. */
export function sheet(pictures: readonly Art[]): Art {
  let [x, y, tallest] = [GAP, GAP, 0];
  const placed = pictures.map((picture) => {
    if (x > GAP && x + picture.width > SHEET_WIDTH - GAP) [x, y, tallest] = [GAP, y + tallest + GAP, 0];
    const here = kit.at(x, y, cut(picture));
    x += picture.width + GAP;
    tallest = Math.max(tallest, picture.height);
    return here;
  });
  return kit.art(SHEET_WIDTH, y + tallest + GAP, placed.map((each) => each.svg).join(''));
}

type Pages = readonly string[];

/** What a parent sets of a component that it holds. */
interface Setting {
  readonly title?: string;
  readonly icon?: Art;
  readonly width?: number;
  readonly height?: number;
}

/** A component as it looks when nobody has touched it, or on the named pages of its controllers. */
export function draw(component: ComponentSource, pages: Pages = [], setting: Setting = {}): Art {
  const { width = component.width, height = component.height } = setting;
  const here = Object.entries(component.controllers ?? {}).map(
    ([name, all]) => [name, all.find((page) => pages.includes(page)) ?? all[0]!] as const,
  );
  const grown = [width - component.width, height - component.height] as const;
  const parts = component.parts.map((part) =>
    drawPart(resized(onPages(part, here), ...grown), pages, setting),
  );
  return kit.art(width, height, parts.join(''));
}

/** The part with what its pages change, or hidden where it doesn't show. */
function onPages(
  part: PartSource,
  here: readonly (readonly [controller: string, page: string])[],
): PartSource {
  const looks = here.map(([name, page]): LookSource => part.pages?.[name]?.[page] ?? {});
  const shown = here.every(([name, page]) => part.only?.[name]?.includes(page) ?? true);
  return Object.assign({}, part, ...looks, shown ? {} : { visible: false });
}

function resized(part: PartSource, byWidth: number, byHeight: number): PartSource {
  const [holdX, holdY] = part.hold ?? ['start', 'start'];
  const shares = { start: [0, 0], middle: [0.5, 0], end: [1, 0], stretch: [0, 1] } as const;
  return {
    ...part,
    x: (part.x ?? 0) + byWidth * shares[holdX][0],
    y: (part.y ?? 0) + byHeight * shares[holdY][0],
    width: part.width === undefined ? undefined : part.width + byWidth * shares[holdX][1],
    height: part.height === undefined ? undefined : part.height + byHeight * shares[holdY][1],
  };
}

function drawPart(part: PartSource, pages: Pages, setting: Setting): string {
  if (part.visible === false) return '';
  const inner = part.part === 'component' ? part.item : undefined;
  const { x = 0, y = 0, alpha = 1, scaleX = 1, scaleY = 1, angle = 0 } = part;
  const { width = inner?.width ?? 0, height = inner?.height ?? 0 } = part;
  const [anchorX, anchorY] = part.anchor ?? inner?.anchor ?? [0, 0];
  const place = `translate(${x} ${y}) rotate(${angle}) scale(${scaleX} ${scaleY}) translate(${-anchorX * width} ${-anchorY * height})`;
  return `<g transform="${place}" opacity="${alpha}">${face(part, width, height, pages, setting)}</g>`;
}

function face(part: PartSource, width: number, height: number, pages: Pages, setting: Setting): string {
  switch (part.part) {
    case 'picture':
      return drawPicture(
        part.name === 'icon' && setting.icon ? { ...part, art: setting.icon } : part,
        width,
        height,
      );
    case 'text':
      return drawText(part, width, height, part.name === 'title' ? setting.title : undefined);
    case 'shape': {
      const color = part.color ?? '#ffffff';
      if (part.shape === 'ellipse') return kit.oval(width / 2, height / 2, width / 2, height / 2, color);
      return part.shape === 'rect' ? kit.box(0, 0, width, height, part.radius ?? 0, color) : '';
    }
    case 'list': {
      const { item, layout, gap = 0, lineGap = 0, count = 0 } = part;
      const fitting = Math.floor((width + gap) / (item.width + gap));
      const columns = { column: 1, row: count, flow: fitting }[layout];
      return kit.times(count, (i) => {
        const [column, row] = [i % columns, Math.floor(i / columns)];
        const down = item.height + (layout === 'flow' ? lineGap : gap);
        return kit.moved(column * (item.width + gap), row * down, draw(item, pages).svg);
      });
    }
    case 'component': {
      const { item, value, max = 100, title, icon } = part;
      const filled = value === undefined ? item : withValue(item, value / max);
      return draw(filled, pages, { title, icon, width, height }).svg;
    }
    default:
      return '';
  }
}

function drawPicture(part: kit.PictureSource, width: number, height: number): string {
  if (!part.art) return '';
  const corner = cut(part.art);
  if (corner.edges) return kit.stretched(corner, width, height).svg;
  if (part.tiled) {
    const columns = Math.ceil(width / corner.width);
    const tile = (i: number) =>
      kit.moved((i % columns) * corner.width, Math.floor(i / columns) * corner.height, corner.svg);
    return kit.times(columns * Math.ceil(height / corner.height), tile);
  }
  const scale = Math.min(width / corner.width, height / corner.height);
  const [x, y] = [(width - corner.width * scale) / 2, (height - corner.height * scale) / 2];
  return kit.moved(x, y, corner.svg, 0, scale);
}

/** What reaches over a picture's box is lost in the game, so it is here. */
function cut(picture: Art): Art {
  const corner = kit.cornered(picture);
  if (corner.edges) return corner;
  const { width, height, svg } = corner;
  const hole = `<rect width="${width}" height="${height}"/>`;
  return kit.art(width, height, kit.clipped(`cut${width}x${height}`.replaceAll('.', '_'), hole, svg));
}

function drawText(part: kit.TextSource, width: number, height: number, title?: string): string {
  const { size = 24, align = 'left', valign = 'top', color = '#ffffff', rim, rimWidth = 3 } = part;
  const lines = (title || part.text || '').split('\n');
  const lineHeight = size * 1.25;
  const x = { left: 0, center: width / 2, right: width }[align];
  const y = (height - lines.length * lineHeight) * { top: 0, middle: 0.5, bottom: 1 }[valign];
  const anchor = { left: 'start', center: 'middle', right: 'end' }[align];
  const edge = rim ? `${kit.stroke(rim, rimWidth * 2)} paint-order="stroke"` : '';
  const style = `font-family="Noto Sans SC" font-weight="800" font-size="${size}" text-anchor="${anchor}" fill="${color}"`;
  return kit.times(
    lines.length,
    (i) => `<text x="${x}" y="${y + i * lineHeight + size * 0.99}" ${style}${edge}>${lines[i]}</text>`,
  );
}

function withValue(bar: ComponentSource, share: number): ComponentSource {
  return {
    ...bar,
    parts: bar.parts.map((part) =>
      part.name === 'bar' ? { ...part, width: (part.width ?? 0) * share } : part,
    ),
  };
}

const isArt = (value: unknown): value is Art => typeof value === 'object' && value !== null && 'svg' in value;
const isComponent = (value: unknown): value is ComponentSource =>
  typeof value === 'object' && value !== null && 'kind' in value && 'parts' in value;

function picturesOf(value: unknown, pages: Pages): Art[] {
  if (isArt(value)) return [value];
  if (isComponent(value)) return [draw(value, pages)];
  if (typeof value !== 'object' || value === null) return [];
  return Object.values(value).flatMap((each) => picturesOf(each, pages));
}

const [file, target = '/tmp/sheet.png', ...pages] = process.argv.slice(2);
if (file && import.meta.url.endsWith(process.argv[1]!.split('/').pop()!)) {
  const module: Record<string, unknown> = await import(new URL(file, `file://${process.cwd()}/`).href);
  const pictures = picturesOf(module, pages);
  const only = pictures.length === 1 ? pictures[0] : undefined;
  fs.writeFileSync(target, toPng(only ?? sheet(pictures)));
}
