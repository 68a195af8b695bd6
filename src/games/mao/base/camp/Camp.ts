import { Utils } from '#core/Utils';
import type { DisplayObject, PointerEvent } from '#engine';
import { clamp, gameClock, Script, stage, Tween } from '#engine';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';
import { MaoRoleView } from '../../goods/MaoRoleView.ts';
import { SoldierView } from '../../raid/actors/SoldierView.ts';
import { CampArrow } from '../../ui/DovaVev.gen.ts';
import { MaoHomeCritterScript } from './MaoHomeCritterScript.ts';

const CRITTERS = 20;
/** From the edges of the map. */
const MARGIN = { x: 400, y: 200 } as const;
/** The cat, a little larger than those around it. */
const SIZE = 1.3;
/** How high above its feet the arrow hangs that shows which one it is. */
const ARROW_PX = 172;
/** So far from the edges of the map all of the cat is seen. */
const EDGE_PX = { side: 80, top: 190 } as const;
/** Who stands before the cat lets it shine through. */
const BEFORE_CAT = 0.35;
/** Figures are narrower than their boxes. */
const OVERLAP = 0.7;
const MS_PER_PX = 2;
/** How the cat breathes while it sits. */
const BREATH = { part: 0.018, ms: 420 } as const;

/** The ground of the base: the cat walks where it is sent, the others where they like. */
export class Camp extends Script<Component> {
  readonly m_mao = MaoRoleView.createInstance();
  private readonly arrow = CampArrow.createInstance();
  private readonly ground = UIHelper.getComp('DovaVev', 'homeMap')!;

  override awake(): void {
    this.initMap();
  }

  override destroy(): void {
    this.owner.disposeChildren();
  }

  private initMap(): void {
    const { owner, m_mao, ground } = this;
    owner.addChild(ground);
    owner.setSize(ground.width, ground.height);
    owner.addChild(m_mao.moveTo(owner.width / 2, owner.height / 2));
    for (const thing of ground.childrenNamed('stands')) owner.addChild(thing);
    m_mao.scale.set(SIZE);
    m_mao.addScript(m_mao.gait);
    owner.addChild(this.arrow);
    this.arrow.zIndex = owner.height * 2;
    this.spawnCritters();
    this.update();
  }

  // ---- Those who live here

  spawnCritters(): void {
    const { width, height } = this.owner;
    for (let i = 0; i < CRITTERS; i++) {
      const x = Utils.MakeRandomInt(width - MARGIN.x * 2) + MARGIN.x;
      const y = Utils.MakeRandomInt(height - MARGIN.y * 2) + MARGIN.y;
      this.createCritter(x, y);
    }
  }

  private createCritter(x: number, y: number): void {
    const critter = SoldierView.createInstance();
    critter.m_hpBar.visible = false;
    critter.touchable = false;
    this.owner.addChild(critter.moveTo(x, y)).addScript(new MaoHomeCritterScript());
  }

  /** Nobody needs to walk here while a raid runs. */
  clearCritters(): void {
    for (const child of [...this.owner.children]) if (child instanceof SoldierView) child.dispose();
  }

  // ---- The cat

  override pointerDown({ x, y }: PointerEvent): void {
    const { owner, m_mao } = this;
    const to = stage.convertPointTo(owner, { x, y });
    const goal = {
      x: clamp(to.x, EDGE_PX.side, owner.width - EDGE_PX.side),
      y: Math.max(to.y, EDGE_PX.top),
    };
    m_mao.scaleX = goal.x > m_mao.x ? SIZE : -SIZE;
    const ms = Utils.GetDistance(goal.x, goal.y, m_mao.x, m_mao.y) * MS_PER_PX;
    Tween.to(m_mao, { x: goal.x, y: goal.y }, ms, { ease: 'linear', replace: true });
  }

  override update(): void {
    const { owner, m_mao } = this;
    const { x, y } = m_mao;
    const walks = Tween.isMoving(m_mao);
    m_mao.scaleY = walks ? SIZE : SIZE * (1 + Math.sin(gameClock.now / BREATH.ms) * BREATH.part);
    scrollMapTo(owner, m_mao);
    this.arrow.moveTo(x, y - ARROW_PX);
    for (const child of owner.children) if (child !== this.ground && child !== this.arrow) this.stand(child);
  }

  /** Whoever stands further down is nearer. */
  private stand(child: DisplayObject): void {
    const { m_mao } = this;
    const before = child.y - m_mao.y;
    child.zIndex = Math.max(Math.round(child.y), 1);
    const reach = (child.width * child.scale.x + m_mao.width) / 2;
    const hides =
      before > 0 && before < child.height * child.scale.y && Math.abs(child.x - m_mao.x) < reach * OVERLAP;
    child.alpha = hides ? BEFORE_CAT : 1;
  }
}
