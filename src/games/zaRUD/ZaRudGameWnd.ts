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
import { Land } from './Land.ts';
import { LandGuide } from './LandGuide.ts';
import { pictureOf } from './pets.ts';
import { Shrine } from './Shrine.ts';
import type { Monster } from './ui/GameZaRUD.gen.ts';
import { GameWnd } from './ui/GameZaRUD.gen.ts';
import { KnockEggWnd } from './windows/KnockEggWnd.ts';
import { PetBagWnd } from './windows/PetBagWnd.ts';
import { ZaRudPauseWnd } from './windows/ZaRudPauseWnd.ts';

/** A land where monsters stand and wait, and eggs lie in their nest. */
export class ZaRudGameWnd extends GameScreen<GameWnd> {
  private land!: Land;

  constructor() {
    super(GameWnd, { closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_game, m_gameUI: ui } = this.view;
    // The role tells of his level as he comes.
    EventBus.On(EventNames.MVC_ZARUD_EXP_CHANGE, this, this.showExp);
    this.land = m_game.addScript(new Land(this.view));
    const { m_joystick, m_hand, children } = ui;
    const panels = children.filter((child) => child !== m_joystick && child !== m_hand);
    const names = this.land.monsters.map(({ owner }) => nameOf(owner));
    m_game.addScript(new FadeCoveredCaptions(ui, [m_joystick.m_base, ...panels], names));
    ui.m_joystick.addScript(new TouchJoystick());
    attackWhileHeld(ui.m_atkBtn, 'J', () => EventBus.Send(EventNames.MVC_ZARUD_TOUCH_ATTACK));
    this.addButton(ui.m_handBtn, () => this.useHand());
    this.addButton(ui.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZaRudPauseWnd));
    this.addButton(ui.m_petBagBtn, () => WindowMgr.Instance.openWindow(PetBagWnd));
    ui.m_handBtn.addScript(new ButtonKey('E'));
    ui.m_petBagBtn.addScript(new ButtonKey('B'));
    const guide = ui.m_hint.addScript(new LandGuide(ui, this.land));
    ui.m_hint.addScript(new StayBelowTips());
    this.land.showWay(() => guide.destinations);
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZaRUD/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
  }

  protected override update(): void {
    this.showHand();
    scrollMapTo(this.view.m_game, this.land.role, MAP_MARGINS);
  }

  // ---- What can be done where the role stands

  private showHand(): void {
    const { m_handBtn } = this.view.m_gameUI;
    const { placeHere, nest } = this.land;
    const isAtNest = placeHere === nest;
    m_handBtn.visible = placeHere !== null;
    m_handBtn.text = isAtNest ? '敲蛋' : '翻倍';
    m_handBtn.m_video.visible = !isAtNest && placeHere?.m_c1.selectedIndex === 0;
  }

  private useHand(): void {
    const { placeHere, nest } = this.land;
    if (placeHere === nest) WindowMgr.Instance.openWindow(KnockEggWnd);
    else placeHere?.getScript(Shrine)?.use();
  }

  // ---- What he has learnt

  private showExp({ Lv, Icon, UpExp = 0 }: ZaRUDRole, exp: number): void {
    const { m_levelBar, m_atkBtn } = this.view.m_gameUI;
    m_atkBtn.icon = pictureOf(`held_${Icon}`);
    const isLast = UpExp <= 0;
    m_levelBar.m_LvTF.text = isLast ? '满级' : `等级 ${Lv}`;
    if (!isLast) m_levelBar.max = UpExp;
    m_levelBar.value = isLast ? m_levelBar.max : exp;
    m_levelBar.m_title.visible = !isLast;
  }
}

/** The line over a beast's head: its number and its name. */
const nameOf = ({ m_idTF, m_nameTF }: Monster): Caption => ({
  parts: [m_idTF, m_nameTF],
  get area() {
    return { x: 0, y: 0, width: m_nameTF.x + m_nameTF.textWidth, height: m_nameTF.height };
  },
});
