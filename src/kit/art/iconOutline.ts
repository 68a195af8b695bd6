import { OUTLINE, stroke } from './shapes.ts';

const GRADIENT = /<(linear|radial)Gradient [^>]*id="([^"]+)"[\s\S]*?<\/\1Gradient>/g;
/** The attributes of an opening tag, with the space before them. */
const ATTRIBUTES = /(?<=<\w+) [^>]*?(?=\/?>)/g;
const PAINT_ATTRIBUTES = / (?:fill|opacity|stroke[\w-]*)="[^"]*"/g;

/**
 * Returns the shapes of an icon in the outline's colour, enlarged by `width` on all sides. Drawn behind the icon, they
 * form its outline.
 */
export function iconOutline(body: string, width: number): string {
  const transparentFills = findTransparentFills(body);
  const shapes = body.replace(GRADIENT, '').replace(ATTRIBUTES, (attributes) => {
    const geometry = attributes.replace(PAINT_ATTRIBUTES, '');
    const hasOutline = isSolid(attributes, transparentFills);
    if (!hasOutline) return `${geometry} fill="none" stroke="none"`;
    return geometry + outlineFill(attributes) + outlineStrokeWidth(attributes, width);
  });
  // Shapes without a fill or a stroke of their own take these.
  return `<g fill="${OUTLINE}"${stroke(OUTLINE, 2 * width)}>${shapes}</g>`;
}

/** Returns the fills that refer to gradients with transparent colours. */
function findTransparentFills(body: string): ReadonlySet<string> {
  const transparentGradients = [...body.matchAll(GRADIENT)].filter(([markup]) =>
    markup.includes('stop-opacity'),
  );
  return new Set(transparentGradients.map(([, , id]) => `url(#${id})`));
}

/** Returns false for invisible shapes and for very transparent ones, such as steam or a beam of light. */
function isSolid(attributes: string, transparentFills: ReadonlySet<string>): boolean {
  const fill = attributeOf(attributes, 'fill') ?? '';
  const hasStroke = attributeOf(attributes, 'stroke') !== undefined;
  const isInvisible = fill === 'none' && !hasStroke;
  return !isInvisible && opacityOf(attributes) >= 0.7 && !transparentFills.has(fill);
}

/** Returns a fill only for shapes whose middle stays empty. */
function outlineFill(attributes: string): string {
  const isHollow = attributeOf(attributes, 'fill') === 'none';
  // A dark fill behind glass would darken the glass.
  const isGlass = opacityOf(attributes) < 1;
  return isHollow || isGlass ? ' fill="none"' : '';
}

/** Returns a stroke width only for shapes that have a stroke in the icon. Their outline is wider than this stroke. */
function outlineStrokeWidth(attributes: string, width: number): string {
  const hasStroke = attributeOf(attributes, 'stroke') !== undefined;
  if (!hasStroke) return '';
  const strokeWidth = Number(attributeOf(attributes, 'stroke-width') ?? 1);
  return ` stroke-width="${strokeWidth + 2 * width}"`;
}

const opacityOf = (attributes: string): number => Number(attributeOf(attributes, 'opacity') ?? 1);

const attributeOf = (attributes: string, name: string): string | undefined =>
  new RegExp(` ${name}="([^"]*)"`).exec(attributes)?.[1];
