import { OUTLINE, stroke } from './shapes.ts';

/** More transparent parts, such as steam or a beam of light, get no outline. */
const MIN_OPACITY = 0.7;

const GRADIENT = /<(linear|radial)Gradient [^>]*id="([^"]+)"[\s\S]*?<\/\1Gradient>/g;
/** The attributes of an opening tag, with the space before them. */
const ATTRIBUTES = /(?<=<\w+) [^>]*?(?=\/?>)/g;
const PAINT_ATTRIBUTES = / (?:fill|opacity|stroke[\w-]*)="[^"]*"/g;

/**
 * Returns the shapes of an icon in the outline's colour, enlarged by `width` on all sides. Drawn behind the icon, they
 * form its outline.
 */
export function iconOutline(body: string, width: number): string {
  const transparentGradients = findTransparentGradients(body);
  const withoutGradients = body.replace(GRADIENT, '');
  const shapes = withoutGradients.replace(ATTRIBUTES, (attributes) => {
    const geometry = attributes.replace(PAINT_ATTRIBUTES, '');
    return geometry + outlinePaint(attributes, width, transparentGradients);
  });
  return `<g fill="${OUTLINE}"${stroke(OUTLINE, 2 * width)}>${shapes}</g>`;
}

/** Returns the fills that refer to gradients with transparent colours. */
function findTransparentGradients(body: string): ReadonlySet<string> {
  const transparentOnes = [...body.matchAll(GRADIENT)].filter(([markup]) => markup.includes('stop-opacity'));
  return new Set(transparentOnes.map(([, , id]) => `url(#${id})`));
}

/**
 * Returns the paint attributes that a shape of an icon needs in the icon's outline. Shapes without a fill or stroke
 * attribute inherit those of the outline.
 */
function outlinePaint(attributes: string, width: number, transparentGradients: ReadonlySet<string>): string {
  const attribute = (name: string) => new RegExp(` ${name}="([^"]*)"`).exec(attributes)?.[1];
  const fill = attribute('fill') ?? '';
  const opacity = Number(attribute('opacity') ?? 1);
  const isFilled = fill !== 'none';
  const hasStroke = attribute('stroke') !== undefined;

  const isVisible = isFilled || hasStroke;
  if (!isVisible || opacity < MIN_OPACITY || transparentGradients.has(fill))
    return ' fill="none" stroke="none"';

  const strokeWidth = Number(attribute('stroke-width') ?? 1) + 2 * width;
  const widerStroke = hasStroke ? ` stroke-width="${strokeWidth}"` : '';
  // A filled shape behind glass would darken the glass.
  const isGlass = opacity < 1;
  const isOnlyLine = !isFilled || isGlass;
  return isOnlyLine ? ` fill="none"${widerStroke}` : widerStroke;
}
