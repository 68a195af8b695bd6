import type { XianProp } from '#core/rows/zavIrov';
import type { TextField } from '#toolkit';

/** There is room for two lines about a thing; the others stay untold. */
export function showLines(
  { m_SXnameTF0, m_SXnameTF1 }: { readonly m_SXnameTF0: TextField; readonly m_SXnameTF1: TextField },
  lines: readonly string[],
): void {
  [m_SXnameTF0, m_SXnameTF1].forEach((field, i) => {
    field.visible = lines[i] !== undefined;
    field.text = lines[i] ?? '';
  });
}

const percent = (part: number) => `${Math.round(part * 100)}%`;

/** What a potion gives back. */
export function effectOf({ HpUp, ManaUp }: XianProp): string[] {
  if (HpUp) return [`生命+${percent(HpUp)}`];
  return ManaUp ? [`法力+${percent(ManaUp)}`] : [];
}
