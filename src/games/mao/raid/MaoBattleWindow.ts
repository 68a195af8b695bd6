import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Point } from '#engine';
import { stage } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { trackSingleButton } from '#shell/controls/trackHeldButton';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Button } from '#toolkit';
import { isMechaWorn } from '../goods/worn.ts';
import { ShootGameWnd } from '../ui/DovaVev.gen.ts';
import { CratePanel } from './hud/CratePanel.ts';
import { DrugMenu } from './hud/DrugMenu.ts';
import { GunButtons } from './hud/GunButtons.ts';
import { RaidArrows } from './hud/RaidArrows.ts';
import { RaidHints } from './hud/RaidHints.ts';
import { Raid } from './Raid.ts';
import type { RaidRequest } from './RaidRequest.ts';
import { MaoBattleBagWindow } from './windows/MaoBattleBagWindow.ts';
import { MaoPauseWindow } from './windows/MaoPauseWindow.ts';

/** Height of the cat's light above its feet in a night raid. */
const LIGHT_HEIGHT_ABOVE_FEET_PX = 50;

/** How far the screen may show the area outside of the map, so that the controls don't cover the cat at an edge. */
const MAP_VIEW_MARGINS = { ...MAP_MARGINS, above: 130 } as const;

/** The screen of a raid. The cat jumps from a plane and fights the soldiers and the boss on the map. */
export class MaoBattleWindow extends GameScreen<ShootGameWnd, RaidRequest> {
  private raid: Raid | null = null;

  constructor() {
    super(ShootGameWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const hud = this.view.m_gameUI;
    hud.m_ctrl.addScript(new SteeringJoystick());
    trackSingleButton(hud.m_atkBtn, {
      key: 'J',
      onPress: () => EventBus.Send(EventNames.MVC_ATK_DOWN, [true]),
      onRelease: () => EventBus.Send(EventNames.MVC_ATK_DOWN, [false]),
    });
    hud.m_ypBtn.addScript(new DrugMenu());
    hud.addScript(new GunButtons());
    this.assignKeys();

    this.addButton(hud.m_pauseBtn, () => WindowMgr.Instance.openWindow(MaoPauseWindow));
    this.addButton(hud.m_bagBtn, () => WindowMgr.Instance.openWindow(MaoBattleBagWindow));
    this.addButton(hud.m_flyBtn, () => EventBus.Send(EventNames.MVC_JJ_FLY));
  }

  /** The joystick and the attack button have their own keys. */
  private assignKeys(): void {
    const hud = this.view.m_gameUI;
    const buttonKeys: readonly (readonly [Button, string])[] = [
      [hud.m_openBtn, 'K'],
      [hud.m_ypBtn, 'H'],
      [hud.m_flyBtn, 'L'],
      [hud.m_gun0, '1'],
      [hud.m_gun1, '2'],
      [hud.m_bagBtn, 'B'],
    ];
    for (const [button, key] of buttonKeys) button.addScript(new ButtonKey(key));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Dav/battle');
    EventBus.On(EventNames.MVC_Mao_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_Player_Death, this, this.closeBag);
    if (this.uiOpenData) this.initGame(this.uiOpenData);
  }

  /** Starts the raid. The controls are hidden until the cat has landed. */
  private initGame(request: RaidRequest): void {
    const { m_yx: lighting, m_showUI, m_map, m_gameUI: hud } = this.view;
    lighting.selectedPage = request.yx ? 'dark' : 'light';
    m_showUI.selectedPage = 'drop';
    hud.m_flyBtn.visible = isMechaWorn();
    this.raid = m_map.addScript(new Raid(request, hud, () => this.showControls()));
    hud.addScript(new CratePanel(this.raid.crates));
    hud.addScript(new RaidHints(this.raid));
    m_map.addScript(new RaidArrows(this.raid));
  }

  private showControls(): void {
    this.view.m_showUI.selectedPage = 'fight';
  }

  protected override update(): void {
    const cat = this.raid?.hero.comp;
    if (!cat) return;
    scrollMapTo(this.view.m_map, cat, MAP_VIEW_MARGINS);
    this.moveLightTo(cat.convertPointTo(stage, cat.pivot));
  }

  /** Takes the position of the cat's feet on the stage. */
  private moveLightTo({ x, y }: Point): void {
    const { m_yxComp: darkness, m_yxMark: glow } = this.view;
    darkness.m_yxPoint.moveTo(x, y - LIGHT_HEIGHT_ABOVE_FEET_PX);
    glow.moveTo(x, y - LIGHT_HEIGHT_ABOVE_FEET_PX);
  }

  /** Closes the bag when the cat dies. Otherwise it would cover the fight after a revival. */
  private closeBag(): void {
    WindowMgr.Instance.getOpenWindow(MaoBattleBagWindow)?.close();
  }
}
