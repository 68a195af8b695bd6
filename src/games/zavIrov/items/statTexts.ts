import type { XianProp } from '#core/rows/zavIrov';
import type { TextField } from '#toolkit';

/** Shows the first two texts. There is no space for more. */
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

/** Describes what a potion restores. */
export function potionEffectTexts({ HpUp, ManaUp }: XianProp): string[] {
  if (HpUp) return [`生命+${formatPercent(HpUp)}`];
  return ManaUp ? [`法力+${formatPercent(ManaUp)}`] : [];
}
