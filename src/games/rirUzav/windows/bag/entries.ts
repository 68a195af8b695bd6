import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { fishPictureUrl, pictureUrl } from '../../pictures.ts';
import type { BagListItem, BagWnd } from '../../ui/GameRirUzav.gen.ts';

export enum BagTab {
  Fish = 0,
  Rods = 1,
  Skills = 2,
}
/** Page of the filter that shows all qualities. */
export const ALL_QUALITIES_PAGE = 7;
const UNOWNED_ALPHA = 0.45;

/** An item in the bag, or a rod or skill that the player can still unlock. */
export interface BagEntry {
  readonly id: number;
  readonly name: string;
  readonly picture: string;
  /** For the card in the list, if it shows another picture than the panel. */
  readonly cardPicture?: string;
  readonly quality: number;
  readonly count?: number;
  readonly isOwned: boolean;
}

/** Returns the items for the selected tab and filter. */
export function entriesForTab({ m_menu, m_clComp, m_dfComp }: BagWnd): readonly BagEntry[] {
  if (m_menu.selectedIndex === BagTab.Skills) return skillEntries(m_dfComp.m_df.selectedIndex + 1);
  const qualityFilter = m_clComp.m_cl.selectedIndex;
  const entries = m_menu.selectedIndex === BagTab.Fish ? fishEntries() : rodEntries();
  return entries.filter(({ quality }) => qualityFilter >= ALL_QUALITIES_PAGE || quality === qualityFilter);
}

const fishEntries = (): readonly BagEntry[] =>
  GameData.inst.RirUzavBag.map(({ id, count }): BagEntry => {
    const { Name = '', Quality = 0 } = TableMgr.inst.sys_RirUzav.getData(id) ?? {};
    return { id, name: Name, picture: fishPictureUrl(id), quality: Quality, count, isOwned: true };
  });

const rodEntries = (): readonly BagEntry[] =>
  TableMgr.inst.sys_RirUzavRod.getArr().map(({ ID, Name, Icon, Quality }) => ({
    id: ID,
    name: Name,
    picture: pictureUrl(Icon),
    quality: Quality,
    isOwned: GameData.inst.getRirUzavRod(ID) !== undefined,
  }));

const skillEntries = (skillType: number): readonly BagEntry[] =>
  TableMgr.inst.sys_RirUzavSkill
    .getArr()
    .filter(({ type }) => type === skillType)
    .map(
      ({ ID, Name, Icon, type }): BagEntry => ({
        id: ID,
        name: Name,
        picture: pictureUrl(Icon),
        cardPicture: pictureUrl(`jn${type}`),
        quality: 0,
        isOwned: GameData.inst.hasRirUzavSkill(ID) !== undefined,
      }),
    );

/** Shows an item on a card in the list. Items that the player can still unlock are pale. */
export function showEntry(card: BagListItem, tab: BagTab, entry: BagEntry): void {
  card.m_type.selectedIndex = tab;
  card.m_Quality.selectedIndex = entry.quality;
  card.m_numTF.text = `${entry.count ?? ''}`;
  card.m_icon.alpha = entry.isOwned ? 1 : UNOWNED_ALPHA;
  card.data = entry.id;
  card.icon = entry.cardPicture ?? entry.picture;
  card.text = entry.name;
  card.name = entry.name;
}
