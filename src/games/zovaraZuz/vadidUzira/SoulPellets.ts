import type { UpClickEnemy } from '#core/rows/zovaraZuz';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { flyReward } from '#shell/effects/flyReward';
import { overlap } from '#shell/map/boxes';
import { GoodsType } from '../shared/GrowthStore.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';
import type { VadidUziraGameWnd } from '../ui/ZovaraZuz.gen.ts';
import { soulPellet } from '../ui/ZovaraZuz.gen.ts';
import { pelletRowOf } from './goods.ts';
import { VadidUziraData } from './VadidUziraData.ts';

/** Percentage of kills that leave a pellet if the bonus for drops is off. */
const PELLET_DROP_PERCENT = 50;

/**
 * Pellets that dead enemies leave behind. They stay where the enemy died, even in the air. The player picks them up
 * by touching them.
 */
export class SoulPellets {
  private SoulPelletArr: soulPellet[] = [];

  constructor(private readonly view: VadidUziraGameWnd) {}

  /** The pellet that was dropped first. */
  get oldestPellet(): DisplayObject | null {
    return this.SoulPelletArr[0] ?? null;
  }

  /** Lets a dead enemy leave its pellet behind, always or by chance. */
  dropPellet({ PropID }: UpClickEnemy, { x, y, width }: Box): void {
    const hasDropBonus = VadidUziraData.inst.isOpenFallAD;
    if (!hasDropBonus && Utils.MakeRandomInt(100) >= PELLET_DROP_PERCENT) return;
    const pellet = soulPellet.createInstance();
    pellet.data = PropID;
    pellet.m_icon.icon = pictureUrl(pelletRowOf(PropID)?.Res);
    pellet.moveTo(x + (width - pellet.width) / 2, y - pellet.height / 2);
    this.view.m_Scene.m_enemyScene.addChild(pellet);
    this.SoulPelletArr.push(pellet);
  }

  pickUpTouchedPellets(): void {
    for (const pellet of this.SoulPelletArr) {
      if (overlap(pellet, this.view.m_Scene.m_player)) this.pickUp(pellet);
    }
    this.SoulPelletArr = this.SoulPelletArr.filter((pellet) => !pellet.disposed);
  }

  private pickUp(pellet: soulPellet): void {
    const { m_banner: bag } = this.view;
    flyReward(this.view, pellet.m_icon.icon, pellet, bag);
    SoundMgr.instance.playSound('ZovaraZuz/reward');
    VadidUziraData.inst.addProp(Number(pellet.data), GoodsType.Pellet);
    pellet.dispose();
  }

  removeAllPellets(): void {
    for (const pellet of this.SoulPelletArr) pellet.dispose();
    this.SoulPelletArr = [];
  }
}
