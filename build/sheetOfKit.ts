import fs from 'node:fs';
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import type { Art, Color, ComponentSource, LookSource, PartSource } from '#kit';
import * as kit from '#kit';

/**
 * Shows what the drawing kit makes, to judge it by eye:
 *
 *     npx tsx build/sheetOfKit.ts src/kit/gallery/content/shop.ts /tmp/shop.png [page ...]
 *
 * Of a module it draws every picture, component and list of pictures that it exports, each on the pages named.
 */

/** Pixels of the sheet for each design pixel. */
const RESOLUTION = 1.5;
const SHEET_WIDTH = 1280;
const GAP = 24;

const require = createRequire(import.meta.url);
const fontFiles = ['700Bold/NotoSansSC_700Bold', '900Black/NotoSansSC_900Black'].map((font) =>
  require.resolve(`@expo-google-fonts/noto-sans-sc/${font}.ttf`),
);

export function toPng(picture: Art, background: Color = '#9fc7d8'): Buffer {
  const { x, y, width, height, svg } = picture;
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="${x} ${y} ${width} ${height}" width="${width * RESOLUTION}" height="${height * RESOLUTION}">${svg}</svg>`;
  return new Resvg(markup, {
    background,
    font: { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Noto Sans SC' },
  })
    .render()
    .asPng();
}

/** Pictures in rows, each standing on its own piece of the sheet. */
export function sheet(pictures: readonly Art[]): Art {
  let [x, y, tallest] = [GAP, GAP, 0];
  const placed = pictures.map((picture) => {
    if (x > GAP && x + picture.width > SHEET_WIDTH - GAP) [x, y, tallest] = [GAP, y + tallest + GAP, 0];
    const here = kit.at(x - picture.x, y - picture.y, picture);
    x += picture.width + GAP;
    tallest = Math.max(tallest, picture.height);
    return here;
  });
  return kit.art(SHEET_WIDTH, y + tallest + GAP, placed.map((each) => each.svg).join(''));
}

type Pages = readonly string[];

/** A component as it looks when nobody has touched it, or on the named pages of its controllers. */
export function draw(
  component: ComponentSource,
  pages: Pages = [],
  own: { title?: string; icon?: Art } = {},
): Art {
  const here = Object.fromEntries(
    Object.entries(component.controllers ?? {}).map(([name, all]) => [
      name,
      all.find((page) => pages.includes(page)) ?? all[0]!,
    ]),
  );
  const parts = component.parts.map((part) => drawPart(withPage(part, here), pages, own));
  return kit.art(component.width, component.height, parts.join(''));
}

/** The part with what its pages change, or nothing where it doesn't show. */
function withPage(part: PartSource, here: Readonly<Record<string, string>>): PartSource {
  const shown = Object.entries(part.only ?? {}).every(([name, pages]) => pages.includes(here[name] ?? ''));
  const looks = Object.entries(here).map(([name, page]): LookSource => part.pages?.[name]?.[page] ?? {});
  return Object.assign({}, part, ...looks, shown ? {} : { visible: false });
}

function drawPart(part: PartSource, pages: Pages, own: { title?: string; icon?: Art }): string {
  if (part.visible === false) return '';
  const { x = 0, y = 0, alpha = 1, scaleX = 1, scaleY = 1, angle = 0 } = part;
  const [width, height] = [part.width ?? 0, part.height ?? 0];
  const [anchorX, anchorY] = part.anchor ?? [0, 0];
  const inner = face(part, width, height, pages, own);
  const place = `translate(${x} ${y}) rotate(${angle}) scale(${scaleX} ${scaleY}) translate(${-anchorX * width} ${-anchorY * height})`;
  return `<g transform="${place}" opacity="${alpha}">${inner}</g>`;
}

function face(
  part: PartSource,
  width: number,
  height: number,
  pages: Pages,
  own: { title?: string; icon?: Art },
): string {
  switch (part.part) {
    case 'picture': {
      const picture = part.name === 'icon' ? (own.icon ?? part.art) : part.art;
      if (!picture) return '';
      const corner = kit.cornered(picture);
      if (corner.edges) return kit.stretched(corner, width, height).svg;
      const scale = [width / corner.width, height / corner.height];
      return `<g transform="scale(${scale})">${corner.svg}</g>`;
    }
    case 'text': {
      const size = part.size ?? 24;
      const words = (part.name === 'title' ? own.title : undefined) ?? part.text ?? '';
      const anchor = { left: 'start', center: 'middle', right: 'end' }[part.align ?? 'left'];
      const tx = { left: 0, center: width / 2, right: width }[part.align ?? 'left'];
      const lines = words.split('\n');
      const step = size * 1.25;
      const free = height - lines.length * step;
      const ty = { top: 0, middle: free / 2, bottom: free }[part.valign ?? 'top'];
      const rim = part.rim
        ? ` stroke="${part.rim}" stroke-width="${(part.rimWidth ?? 2) * 2}" paint-order="stroke" stroke-linejoin="round"`
        : '';
      return lines
        .map(
          (words, i) =>
            `<text x="${tx}" y="${ty + i * step + size}" font-family="Noto Sans SC" font-weight="700" font-size="${size}" text-anchor="${anchor}" fill="${part.color ?? '#000000'}"${rim}>${words}</text>`,
        )
        .join('');
    }
    case 'shape':
      return part.shape === 'ellipse'
        ? kit.oval(width / 2, height / 2, width / 2, height / 2, part.color ?? '#ffffff')
        : part.shape === 'rect'
          ? kit.box(0, 0, width, height, part.radius ?? 0, part.color ?? '#ffffff')
          : '';
    case 'list': {
      const { item, layout, gap = 0, lineGap = 0 } = part;
      const across =
        layout === 'column'
          ? 1
          : layout === 'row'
            ? Number.POSITIVE_INFINITY
            : Math.floor((width + gap) / (item.width + gap));
      return kit.times(part.count ?? 0, (i) => {
        const [column, row] = [i % across, Math.floor(i / across)];
        const down = layout === 'flow' ? lineGap : gap;
        return kit.moved(
          (column || 0) * (item.width + gap),
          row * (item.height + down),
          draw(item, pages).svg,
        );
      });
    }
    case 'component': {
      const { item, value, max = 100 } = part;
      const bar = value === undefined ? item : withValue(item, value / max);
      const drawn = draw(bar, pages, { title: part.title, icon: part.icon }).svg;
      return `<g transform="scale(${(part.width ?? item.width) / item.width} ${(part.height ?? item.height) / item.height})">${drawn}</g>`;
    }
    default:
      return '';
  }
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
