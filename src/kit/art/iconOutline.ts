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
  const bodyWithoutGradients = body.replace(GRADIENT, '');
  const shapes = bodyWithoutGradients.replace(ATTRIBUTES, (attributes) => {
    const geometry = attributes.replace(PAINT_ATTRIBUTES, '');
    if (!isSolid(attributes, transparentFills)) return `${geometry} fill="none" stroke="none"`;
    return geometry + outlinePaint(attributes, width);
  });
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

/** Returns the fill and the stroke of a shape, as far as they differ from the rest of the outline. */
function outlinePaint(attributes: string, width: number): string {
  const isFilled = attributeOf(attributes, 'fill') !== 'none';
  // A dark fill behind glass would darken the glass.
  const isGlass = opacityOf(attributes) < 1;
  const fill = isFilled && !isGlass ? '' : ' fill="none"';

  const hasStroke = attributeOf(attributes, 'stroke') !== undefined;
  if (!hasStroke) return fill;
  const strokeWidth = Number(attributeOf(attributes, 'stroke-width') ?? 1);
  return `${fill} stroke-width="${strokeWidth + 2 * width}"`;
}

const opacityOf = (attributes: string): number => Number(attributeOf(attributes, 'opacity') ?? 1);

const attributeOf = (attributes: string, name: string): string | undefined =>
  new RegExp(` ${name}="([^"]*)"`).exec(attributes)?.[1];
