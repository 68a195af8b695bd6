import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HjmwEvents } from '../HjmwEvents.ts';
import { strongestWeaponIn } from '../hud/nextStep.ts';
import { itemById } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';
import type { TrialScreenData } from '../screens.ts';
import { switchScreen } from '../screens.ts';
import { SoloScreen } from '../solo/SoloScreen.ts';
import type { Monster } from '../ui/GameHjmWorld.gen.ts';
import { MapTrial } from '../ui/GameHjmWorld.gen.ts';
import { DeathPlace } from '../windows/HjmwResultWindow.ts';
import type { LootArguments } from '../world/Drops.ts';
import { World } from '../world/World.ts';
import { HjmwTrialPauseWindow } from './HjmwTrialPauseWindow.ts';
import { Waves } from './Waves.ts';

/** The trial: an arena in which a single player survives as many waves of monsters as possible. */
export class HjmwTrialWindow extends SoloScreen<TrialScreenData> {
  protected override onConstruct(): void {
    super.onConstruct();
    const { m_btnFb, m_btnShop, m_btnGzt, m_btnOre, m_btnHand } = this.view.m_gameUI;
    for (const button of [m_btnFb, m_btnShop, m_btnGzt, m_btnOre, m_btnHand]) button.visible = false;
  }

  /** Starts the trial, which is paused until the player closes the window on top. */
  protected override onShow(): void {
    super.onShow();
    // The home button of the pause window leads back to the world, too.
    EventBus.On(EventNames.MVC_GO_HOME, this, this.onTrialExit);
    EventBus.On(HjmwEvents.MVC_Hjmw_TRIAL_EXIT, this, this.onTrialExit);
    this.startTrial();
    WindowMgr.Instance.openWindow(HjmwTrialPauseWindow, this.uiOpenData);
  }

  private startTrial(): void {
    const { m_game, m_gameUI } = this.view;
    const map = m_game.addChild(MapTrial.createInstance());
    const world = new World([map], [this.role], { canPlaceItems: false });
    const waves = new Waves(world, m_gameUI.m_hint);
    this.takeWeaponInHand();
    this.addPlayerTo(world, () => ({ type: DeathPlace.InTrial, wave: waves.m_wave }));
    // This starts the first wave. The player must be there before, because new monsters look for the player.
    map.addScript(waves);
    this.listenToKills(world, waves);
  }

  private listenToKills({ drops }: World, waves: Waves): void {
    EventBus.On(EventNames.MVC_Hjmw_KILL_DROP_ITEM, this, (monster: Monster, ...loot: LootArguments) => {
      drops.scatterLoot(...loot);
      waves.removeMonster(monster);
    });
  }

  /** The player can't attack with food or a block. */
  private takeWeaponInHand(): void {
    const { own } = this.role;
    if (isWeapon(itemById(own.heldItemId))) return;
    own.heldItemId = strongestWeaponIn(own.bag)?.ID ?? own.heldItemId;
  }

  private onTrialExit(): void {
    switchScreen(this, this.uiOpenData?.returnScreen ?? 'solo');
  }
}
