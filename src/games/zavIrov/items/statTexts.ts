import type { XianProp } from '#core/rows/zavIrov';
import type { TextField } from '#toolkit';

/** There is room for two lines about a thing; the others stay untold. */
export function showStatTexts(
  { m_SXnameTF0, m_SXnameTF1 }: { readonly m_SXnameTF0: TextField; readonly m_SXnameTF1: TextField },
  texts: readonly string[],
): void {
  [m_SXnameTF0, m_SXnameTF1].forEach((field, i) => {
    field.visible = texts[i] !== undefined;
    field.text = texts[i] ?? '';
  });
}

const formatPercent = (share: number) => `${Math.round(share * 100)}%`;

/** What a potion gives back. */
export function potionEffectTexts({ HpUp, ManaUp }: XianProp): string[] {
  if (HpUp) return [`生命+${formatPercent(HpUp)}`];
  return ManaUp ? [`法力+${formatPercent(ManaUp)}`] : [];
}
