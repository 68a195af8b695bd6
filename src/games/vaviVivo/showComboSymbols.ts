import type { OrderBox, SkillItem } from './ui/VaviVivo.gen.ts';

/** The symbols of an order in the six places of a row; the others are empty. */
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
