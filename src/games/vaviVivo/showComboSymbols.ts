import type { OrderBox, SkillItem } from './ui/VaviVivo.gen.ts';

/** Shows the symbols of a combo in a row of six slots. Unused slots are hidden. */
export function showComboSymbols(
  { m_sk0, m_sk1, m_sk2, m_sk3, m_sk4, m_sk5 }: OrderBox | SkillItem,
  symbols: readonly number[],
): void {
  for (const [i, slot] of [m_sk0, m_sk1, m_sk2, m_sk3, m_sk4, m_sk5].entries()) {
    const symbol = symbols[i];
    slot.visible = symbol !== undefined;
    if (symbol !== undefined) slot.m_w.selectedIndex = symbol;
  }
}
