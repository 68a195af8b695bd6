import { OUTLINE, stroke } from './shapes.ts';

/** More transparent parts, such as steam or a beam of light, get no outline. */
const MIN_OPACITY = 0.7;

const GRADIENT = /<(linear|radial)Gradient [^>]*id="([^"]+)"[\s\S]*?<\/\1Gradient>/g;
const OPENING_TAG = /<(\w+)([^>]*?)(\/?)>/g;
const PAINT_ATTRIBUTES = / (?:fill|opacity|stroke[\w-]*)="[^"]*"/g;

/**
 * Returns the shapes of an icon in the outline's colour, enlarged by `width` on all sides. Drawn behind the icon, they
 * form its outline.
 */
export function iconOutline(body: string, width: number): string {
  const transparentFills = new Set(
    [...body.matchAll(GRADIENT)].flatMap(([gradient, , id]) =>
      gradient.includes('stop-opacity') ? `url(#${id})` : [],
    ),
  );
  const shapes = body
    .replace(GRADIENT, '')
    .replace(OPENING_TAG, (_, tag: string, attributes: string, end: string) => {
      const geometry = attributes.replace(PAINT_ATTRIBUTES, '');
      return `<${tag}${geometry}${outlinePaint(attributes, width, transparentFills)}${end}>`;
    });
  return `<g fill="${OUTLINE}"${stroke(OUTLINE, 2 * width)}>${shapes}</g>`;
}

/** Returns the paint attributes that a shape needs in the outline. It inherits all others, such as the colour. */
function outlinePaint(attributes: string, width: number, transparentFills: ReadonlySet<string>): string {
  const valueOfAttribute = (name: string) => new RegExp(` ${name}="([^"]*)"`).exec(attributes)?.[1];
  const fill = valueOfAttribute('fill') ?? '';
  const opacity = Number(valueOfAttribute('opacity') ?? 1);
  const hasStroke = valueOfAttribute('stroke') !== undefined;

  const isInvisible = fill === 'none' && !hasStroke;
  if (isInvisible || opacity < MIN_OPACITY || transparentFills.has(fill)) return ' fill="none" stroke="none"';

  // A filled shape behind glass would darken the glass.
  const ownFill = fill === 'none' || opacity < 1 ? ' fill="none"' : '';
  if (!hasStroke) return ownFill;
  return `${ownFill} stroke-width="${Number(valueOfAttribute('stroke-width') ?? 1) + 2 * width}"`;
}
