import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import { showAffordability } from '#shell/controls/showAffordability';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Btn22, SkinShopWnd } from '../../ui/DovaVev.gen.ts';
import { MaoScreen } from '../../windows.ts';
import { MaoCoinWindow } from '../MaoCoinWindow.ts';
import { MaoConst } from '../MaoConst.ts';
import { skinPictureUrl } from '../MaoRoleView.ts';
import { skinNames } from './skinNames.ts';

/** Skins are numbered from 1. 0 stands for none. */
const nameOfSkin = (skin: number): string | undefined => skinNames[skin - 1];
const allSkinNumbers = skinNames.map((_name, i) => i + 1);
/** The skins up to this number cost a video, the others coins. */
const LAST_SKIN_FOR_VIDEO = 5;

/** The tabs above the list of skins. */
enum SkinFilter {
  All,
  Owned,
  Missing,
}

/** The shop for the cat's skins. A press on an owned skin puts it on or takes it off. */
export class MaoSkinWindow extends MaoScreen<SkinShopWnd> {
  /** The skins in the list, which can be filtered. */
  private m_skinIds: readonly number[] = [];
  /** The skin in the preview; 0 if there is none. */
  private m_selectId = 0;

  constructor() {
    super(SkinShopWnd);
  }

  protected override onConstruct(): void {
    const { m_has: filter, m_list, m_closeBtn, m_coinBtn, m_videoBtn, m_priceTF } = this.view;
    filter.onChange(this, this.onHasChange);
    m_list.setRenderer(Btn22, (item, i) => renderSkin(item, this.m_skinIds[i]!));
    m_list.onClickRow = (_item, i) => this.selectSkin(this.m_skinIds[i]!);

    this.setCloseButton(m_closeBtn);
    this.addButton(m_coinBtn, () => this.buySkin(this.m_selectId));
    this.addButton(m_videoBtn, () => this.getSkinForVideo(this.m_selectId));
    m_priceTF.text = String(MaoConst.SkinCoin);
  }

  /** Lists all skins, and shows the one that the cat wears. */
  protected override onShow(): void {
    super.onShow();
    this.view.m_has.selectedIndex = SkinFilter.All;
    this.m_selectId = GameData.inst.wearSkinMao;
    this.onHasChange();
    this.view.m_list.scrollTo(0);
    EventBus.On(EventNames.MVC_CASHMAO_CHANGE, this, this.onCoinChange);
    this.onCoinChange();
  }

  private getSkinForVideo(skin: number): void {
    if (canObtainSkin(skin)) watchVideo(this, () => this.addSkin(skin));
  }

  private buySkin(skin: number): void {
    if (!canObtainSkin(skin)) return;
    if (GameData.inst.useCoinMao(MaoConst.SkinCoin)) this.addSkin(skin);
    else WindowMgr.Instance.openWindow(MaoCoinWindow);
  }

  private onCoinChange(): void {
    showAffordability(this.view.m_purse, MaoConst.SkinCoin, GameData.inst.CoinMao);
  }

  /** Lists the skins that belong to the selected tab. */
  private onHasChange(): void {
    this.m_skinIds = [...skinsMatching(this.view.m_has.selectedIndex)];
    this.view.m_list.count = this.m_skinIds.length;
    this.previewSkin(this.m_selectId);
  }

  /** Shows a skin in the preview. If the player owns it, the cat also puts it on or takes it off. */
  private selectSkin(skin: number): void {
    if (GameData.inst.hasSkinMao(skin)) this.toggleWornSkin(skin);
    this.previewSkin(skin);
    const { m_t0: hopAnimation } = this.view;
    hopAnimation.play();
  }

  private toggleWornSkin(skin: number): void {
    const game = GameData.inst;
    game.wearSkinMao = game.wearSkinMao === skin ? 0 : skin;
    EventBus.Send(EventNames.MVC_Wear_EQ);
    this.view.m_list.count = this.m_skinIds.length;
  }

  /** Shows a skin next to the list, and how the player can get it. */
  private previewSkin(skin: number): void {
    const { m_skin, m_name, m_offer, m_hint } = this.view;
    this.m_selectId = skin;
    m_skin.icon = skin ? skinPictureUrl(skin) : '';
    m_name.text = nameOfSkin(skin) ?? '点一件皮肤看看吧';
    m_offer.selectedPage = skinOfferPage(skin);
    m_hint.text = skinHint(skin, this.m_skinIds.includes(skin));
  }

  private addSkin(skin: number): void {
    if (!GameData.inst.addSkinMao(skin)) return;
    Tips.showTips(`获得皮肤：${nameOfSkin(skin)}`);
    this.onHasChange();
  }
}

function skinsMatching(filter: SkinFilter): readonly number[] {
  const game = GameData.inst;
  if (filter === SkinFilter.Owned) return game.getSkinMao();
  if (filter === SkinFilter.Missing) return allSkinNumbers.filter((skin) => !game.hasSkinMao(skin));
  return allSkinNumbers;
}

const canObtainSkin = (skin: number): boolean => skin > 0 && !GameData.inst.hasSkinMao(skin);

function skinHint(skin: number, isListed: boolean): string {
  if (!skin) return `前${LAST_SKIN_FOR_VIDEO}件看视频就送\n其余用金币换`;
  const action = isListed ? '再点一次' : '在“已拥有”里\n点它一下';
  return `${action}就能${GameData.inst.wearSkinMao === skin ? '脱下' : '换上'}`;
}

function skinOfferPage(skin: number): string {
  if (!canObtainSkin(skin)) return 'owned';
  return skin <= LAST_SKIN_FOR_VIDEO ? 'video' : 'coins';
}

function renderSkin(item: Btn22, skin: number): void {
  item.icon = skinPictureUrl(skin);
  item.text = nameOfSkin(skin) ?? '';
  item.m_eq.selectedPage = skinStatePage(skin);
}

function skinStatePage(skin: number): 'worn' | 'owned' | 'locked' {
  if (skin === GameData.inst.wearSkinMao) return 'worn';
  return GameData.inst.hasSkinMao(skin) ? 'owned' : 'locked';
}
