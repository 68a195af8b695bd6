import type { Color, ComponentSource } from '#kit';
import { component, icon, picture } from '#kit';

/** Text colour for amounts of money on a light background. */
export const MONEY_COLOR: Color = '#9a5a12';

export const moneyBag = (name: string): ComponentSource =>
  component(name, 280, 60, {
    clickThrough: true,
    parts: [picture(icon('noto:money-bag', 60), {})],
  });
