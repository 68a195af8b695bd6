import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDRole } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import type { Caption } from '#shell/map/FadeCoveredCaptions';
import { FadeCoveredCaptions } from '#shell/map/FadeCoveredCaptions';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { BoostShrine } from './BoostShrine.ts';
import { Land } from './Land.ts';
import { LandGuide } from './LandGuide.ts';
import { pictureUrlOf } from './pets.ts';
import type { Monster } from './ui/GameZaRUD.gen.ts';
import { GameWnd } from './ui/GameZaRUD.gen.ts';
import { KnockEggWnd } from './windows/KnockEggWnd.ts';
import { PetBagWnd } from './windows/PetBagWnd.ts';
import { ZaRudPauseWnd } from './windows/ZaRudPauseWnd.ts';

/** The game screen: a map with monsters that wait to be attacked, and a nest with eggs. */
export class ZaRudGameWnd extends GameScreen<GameWnd> {
  private land!: Land;

  constructor() {
    super(GameWnd, { closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    // Listen before the map is created: the player script sends the level as soon as it starts.
    EventBus.On(EventNames.MVC_ZARUD_EXP_CHANGE, this, this.showLevel);
    this.land = m_game.addScript(new Land(this.view));
    this.fadeCoveredMonsterNames();
    this.setUpControls();
    const guide = ui.m_hint.addScript(new LandGuide(ui, this.land));
    ui.m_hint.addScript(new StayBelowTips());
    this.land.addDirectionArrow(() => guide.destinations);
  }

  /** The names of monsters fade where buttons or panels cover them. */
  private fadeCoveredMonsterNames(): void {
    const { m_game, m_gameUI: ui } = this.view;
    const { m_joystick, m_hand, children } = ui;
    const panels = children.filter((child) => child !== m_joystick && child !== m_hand);
    const monsterNames = this.land.monsters.map(({ owner }) => nameCaptionOf(owner));
    m_game.addScript(new FadeCoveredCaptions(ui, [m_joystick.m_base, ...panels], monsterNames));
  }

  private setUpControls(): void {
    const { m_gameUI: ui } = this.view;
    ui.m_joystick.addScript(new TouchJoystick());
    attackWhileHeld(ui.m_atkBtn, 'J', () => EventBus.Send(EventNames.MVC_ZARUD_TOUCH_ATTACK));
    this.addButton(ui.m_handBtn, () => this.onHandButton());
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZaRudPauseWnd));
    this.addButton(ui.m_petBagBtn, () => WindowMgr.Instance.openWindow(PetBagWnd));
    ui.m_handBtn.addScript(new ButtonKey('E'));
    ui.m_petBagBtn.addScript(new ButtonKey('B'));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZaRUD/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
  }

  protected override update(): void {
    this.updateHandButton();
    scrollMapTo(this.view.m_game, this.land.role, MAP_MARGINS);
  }

  // ---- Button for the event point at the player's position

  /** The button appears at the nest and at the shrines that double attack or health. */
  private updateHandButton(): void {
    const { m_handBtn } = this.view.m_gameUI;
    const { reachableEventPoint, eggNest } = this.land;
    m_handBtn.visible = reachableEventPoint !== null;
    m_handBtn.text = reachableEventPoint === eggNest ? '敲蛋' : '翻倍';
    m_handBtn.m_video.visible = reachableEventPoint?.getScript(BoostShrine)?.offersVideo ?? false;
  }

  private onHandButton(): void {
    const { reachableEventPoint, eggNest } = this.land;
    if (reachableEventPoint === eggNest) WindowMgr.Instance.openWindow(KnockEggWnd);
    else reachableEventPoint?.getScript(BoostShrine)?.offerBoost();
  }

  // ---- Level and experience

  /** Shows the level's weapon on the attack button. At the last level, the bar is full and has no numbers. */
  private showLevel({ Lv, Icon, UpExp = 0 }: ZaRUDRole, exp: number): void {
    const { m_levelBar, m_atkBtn } = this.view.m_gameUI;
    m_atkBtn.icon = pictureUrlOf(`held_${Icon}`);
    const isMaxLevel = UpExp <= 0;
    m_levelBar.m_title.visible = !isMaxLevel;
    if (isMaxLevel) {
      m_levelBar.m_LvTF.text = '满级';
      m_levelBar.value = m_levelBar.max;
    } else {
      m_levelBar.m_LvTF.text = `等级 ${Lv}`;
      m_levelBar.max = UpExp;
      m_levelBar.value = exp;
    }
  }
}

/** The line above a monster's head with its number and name. */
const nameCaptionOf = ({ m_idTF, m_nameTF }: Monster): Caption => ({
  parts: [m_idTF, m_nameTF],
  get area() {
    return { x: 0, y: 0, width: m_nameTF.x + m_nameTF.textWidth, height: m_nameTF.height };
  },
});
