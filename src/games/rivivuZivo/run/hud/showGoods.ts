import { UIHelper } from '#shell/UIHelper';
import type { IconItem } from '../../ui/GameRivivuZivo.gen.ts';
import { isWeapon } from '../isWeapon.ts';

interface Shown {
  readonly Icon: string;
  readonly Quality: number;
  readonly Type: number;
}

/** Shows goods or a weapon on the colour of its quality. */
export function showGoods(item: IconItem, { Icon, Quality, Type }: Shown): void {
  item.m_Quality.selectedIndex = Quality - 1;
  item.m_kind.selectedPage = isWeapon(Type) ? 'weapon' : 'goods';
  item.icon = UIHelper.getItemURL('GameRivivuZivo', Icon);
}
