import { OUTLINE, stroke } from './shapes.ts';

const GRADIENT_PATTERN = /<(linear|radial)Gradient [^>]*id="([^"]+)"[\s\S]*?<\/\1Gradient>/g;
/** The attributes of an opening tag, with the space before them. */
const ATTRIBUTES_PATTERN = /(?<=<\w+) [^>]*?(?=\/?>)/g;
const PAINT_ATTRIBUTE_PATTERN = / (?:fill|opacity|stroke[\w-]*)="[^"]*"/g;

/**
 * Returns the shapes of an icon in the outline's colour, enlarged by `width` on all sides. Drawn behind the icon, they
 * form its outline.
 */
export function iconOutline(body: string, width: number): string {
  const shapes = withoutGradients(body);
  const darkShapes = shapes.replace(ATTRIBUTES_PATTERN, (attributes) => outlineAttributes(attributes, width));
  return `<g fill="${OUTLINE}"${stroke(OUTLINE, 2 * width)}>${darkShapes}</g>`;
}

/** Removes all gradients. Shapes that were filled with transparent ones get the fill "transparent". */
function withoutGradients(body: string): string {
  let shapes = body.replace(GRADIENT_PATTERN, '');
  for (const [gradient, , id] of body.matchAll(GRADIENT_PATTERN)) {
    const isTransparent = gradient.includes('stop-opacity');
    if (isTransparent) shapes = shapes.replaceAll(`fill="url(#${id})"`, 'fill="transparent"');
  }
  return shapes;
}

/** Removes the colours of a shape, so that it takes those of the group around it. Invisible shapes stay invisible. */
function outlineAttributes(attributes: string, width: number): string {
  const geometry = attributes.replace(PAINT_ATTRIBUTE_PATTERN, '');
  if (!isSolid(attributes)) return `${geometry} fill="none" stroke="none"`;
  return geometry + outlineFill(attributes) + outlineStrokeWidth(attributes, width);
}

/** Returns false for invisible shapes and for very transparent ones, such as steam or a beam of light. */
function isSolid(attributes: string): boolean {
  const fill = attributeOf(attributes, 'fill');
  const hasStroke = attributeOf(attributes, 'stroke') !== undefined;
  const isInvisible = fill === 'none' && !hasStroke;
  return !isInvisible && fill !== 'transparent' && opacityOf(attributes) >= 0.7;
}

/** Returns `fill="none"` for the outlines of hollow and transparent shapes, so that their middle stays empty. */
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
