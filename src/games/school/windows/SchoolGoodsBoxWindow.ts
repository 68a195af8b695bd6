import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { SchoolGoods } from '#core/rows/school';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { Stack } from '#savedata/stacks';
import { PointingHand } from '#shell/effects/PointingHand';
import { PopUp } from '#shell/window/PopUp';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BAG_MAX_NUM } from '../constants.ts';
import { effectTextOf, equippedOfType, isBagFull, pictureUrlOf, setUpGoodsList } from '../goods.ts';
import { HeroFigure } from '../HeroFigure.ts';
import { SchoolGoodsType } from '../kinds.ts';
import { nextHomeStep } from '../nextHomeStep.ts';
import { isDiaryPage } from '../scene/SchoolRun.ts';
import type { WornRow } from '../ui/GameSchool.gen.ts';
import { BagWnd } from '../ui/GameSchool.gen.ts';
import { GoodsLocation, GoodsWnd } from './GoodsWnd.ts';

/** What the window shows beside the bag. The numbers are pages of the view. */
export enum BagSidePanel {
  Equipment = 0,
  Container = 1,
}

interface BagWndData {
  readonly type: BagSidePanel;
  /** The goods in the container. The window removes goods from this list when the player takes them. */
  readonly goods?: Stack[];
  /** At home, the player can sell goods instead of dropping them. */
  readonly inHome: boolean;
}

const MIN_SHOWN_BOX_SLOTS = 6;
const SCHOOL_UNIFORM = { Name: '校服', Res: 'uniform', Type: SchoolGoodsType.Goods_Dress } as const;

/** Shows the bag beside the equipment or a container ("box"). All changes of the bag except purchases are made here. */
export class SchoolGoodsBoxWindow extends PopUp<BagWnd, BagWndData> {
  private readonly hero = new HeroFigure();

  constructor() {
    super(BagWnd, { isFullWindow: true, pausesGame: 'atOnce' });
  }

  protected override onConstruct(): void {
    const { m_closeBtn, m_bagList, m_boxList, m_pointer, m_worn } = this.view;
    m_worn.m_hero.addChild(this.hero);
    this.setCloseButton(m_closeBtn);
    const getGoodsInBag = () => GameData.inst.getSchoolBag();
    const getGoodsInBox = () => this.goodsInBox;
    setUpGoodsList(m_bagList, getGoodsInBag, (goods) => openGoods(this.bagLocation, goods));
    setUpGoodsList(m_boxList, getGoodsInBox, (goods) => openGoods(GoodsLocation.Found, goods));
    m_pointer.addScript(new PointingHand(() => this.targetToPress()));
  }

  private get bagLocation(): GoodsLocation {
    return this.uiOpenData?.inHome ? GoodsLocation.Home : GoodsLocation.Bag;
  }

  private get goodsInBox(): Stack[] {
    return this.uiOpenData?.goods ?? [];
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_PICK_GOODS, this, this.onPickGoods);
    EventBus.On(EventNames.MVC_DROP_GOODS, this, this.onDropGoods);
    this.view.m_type.selectedIndex = this.uiOpenData?.type ?? BagSidePanel.Equipment;
    this.refresh();
  }

  /** Updates the bag, the container and the equipment. Both lists also show free slots. */
  private refresh(): void {
    const { m_bag, m_bagList, m_boxList, m_boxTF, m_found } = this.view;
    const bagCount = GameData.inst.getSchoolBag().length;
    const boxCount = this.goodsInBox.length;
    m_bag.text = `${bagCount}/${BAG_MAX_NUM}`;
    m_bagList.count = Math.max(bagCount, BAG_MAX_NUM);
    m_boxList.count = Math.max(boxCount, MIN_SHOWN_BOX_SLOTS);
    m_boxTF.text = boxCount > 0 ? '点一下，拿走它' : '这里空了';
    m_found.m_light.visible = boxCount > 0;
    this.showEquipment();
  }

  /** Without equipment, the player wears a school uniform and has no gun. */
  private showEquipment(): void {
    const { m_gun, m_dress } = this.view.m_worn;
    const gun = equippedOfType(SchoolGoodsType.Goods_Gun);
    const dress = equippedOfType(SchoolGoodsType.Goods_Dress);
    this.hero.showEquipment();
    m_gun.visible = gun !== undefined;
    if (gun) showEquippedItem(m_gun, gun);
    showEquippedItem(m_dress, dress ?? SCHOOL_UNIFORM);
  }

  /** Diary pages need no slot in the bag. The scene counts them. */
  private onPickGoods(entry: Stack): void {
    const needsSlot = !isDiaryPage(entry);
    if (needsSlot && isBagFull()) {
      Tips.showTips('背包已满');
      return;
    }
    if (needsSlot) GameData.inst.addSchoolBag(entry.id, entry.num);
    remove(this.goodsInBox, entry);
    SoundMgr.instance.playSound(needsSlot ? 'School/take' : 'School/asked');
    this.refresh();
  }

  private onDropGoods(id: number, count: number): void {
    GameData.inst.removeSchoolBag(id, count);
    this.refresh();
  }

  private targetToPress(): DisplayObject | null {
    if (!this.uiOpenData?.inHome) return null;
    const step = nextHomeStep();
    if (!step || step.action === 'buy') return this.view.m_closeBtn;
    const index = GameData.inst.getSchoolBag().findIndex(({ id }) => id === step.goods.ID);
    return this.view.m_bagList.rowAt(index);
  }
}

function openGoods(type: GoodsLocation, goods: Stack): void {
  WindowMgr.Instance.openWindow(GoodsWnd, { type, goods });
}

function showEquippedItem(row: WornRow, goods: Pick<SchoolGoods, 'Name' | 'Res' | 'Type'>): void {
  row.icon = pictureUrlOf(goods);
  row.text = goods.Name;
  row.m_about.text = effectTextOf(goods);
}
