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

const SOLDIER_COUNT = 20;
/** Distance of new soldiers from the edges of the map. */
const SPAWN_MARGIN_PX = { x: 400, y: 200 } as const;
const CAT_SCALE = 1.3;
/** Height of the arrow above the cat's feet. It shows which figure the player controls. */
const ARROW_HEIGHT_ABOVE_FEET_PX = 172;
/**
 * Within these margins, the cat is completely visible at the edge of the map. The lower edge needs none, because the
 * cat's position is at its feet.
 */
const EDGE_MARGIN_PX = { side: 80, top: 190 } as const;
/** Opacity of objects that cover the cat. */
const COVERING_OBJECT_ALPHA = 0.35;
/** Share of an object's width that its drawing really fills. */
const DRAWN_WIDTH_SHARE = 0.7;
const WALK_MS_PER_PX = 2;
/** How the cat breathes while it stands: share by which its height changes, and duration. */
const CAT_BREATHING = { scaleShare: 0.018, msPerRadian: 420 } as const;

/** The map of the base. The cat walks to where the player presses, and soldiers walk around by themselves. */
export class Camp extends Script<Component> {
  /** The player's cat. */
  readonly m_mao = MaoRoleView.createInstance();
  private readonly arrow = CampArrow.createInstance();
  private readonly map = UIHelper.getComp('DovaVev', 'homeMap')!;

  override awake(): void {
    this.initMap();
  }

  override destroy(): void {
    this.owner.disposeChildren();
  }

  /** Adds the map, with the player's cat in the middle and soldiers around it. */
  private initMap(): void {
    const { owner, m_mao: cat, map, arrow } = this;
    owner.addChild(map);
    owner.setSize(map.width, map.height);
    owner.addChild(cat.moveTo(owner.width / 2, owner.height / 2));
    cat.scale.set(CAT_SCALE);
    cat.addScript(cat.walkAnimation);
    // Standing objects are on the same level as the cat, so that it can walk behind them.
    for (const object of map.childrenNamedLike('stands')) owner.addChild(object);
    // The other objects' `zIndex` is their y, so the arrow is in front of all of them.
    arrow.zIndex = owner.height * 2;
    owner.addChild(arrow);
    this.spawnCritters();
    // Scrolls to the cat before the map is drawn for the first time.
    this.update();
  }

  // ---- Soldiers

  /** Adds the soldiers that walk around the base. */
  spawnCritters(): void {
    const { width, height } = this.owner;
    for (let i = 0; i < SOLDIER_COUNT; i++) {
      const x = Utils.MakeRandomInt(width - SPAWN_MARGIN_PX.x * 2) + SPAWN_MARGIN_PX.x;
      const y = Utils.MakeRandomInt(height - SPAWN_MARGIN_PX.y * 2) + SPAWN_MARGIN_PX.y;
      this.createCritter(x, y);
    }
  }

  private createCritter(x: number, y: number): void {
    const critter = SoldierView.createInstance();
    critter.m_hpBar.visible = false;
    critter.touchable = false;
    this.owner.addChild(critter.moveTo(x, y)).addScript(new MaoHomeCritterScript());
  }

  /** Removes the soldiers during a raid, because they are not visible then. */
  clearCritters(): void {
    for (const child of [...this.owner.children]) if (child instanceof SoldierView) child.dispose();
  }

  // ---- The cat

  /** The cat walks to the pressed point, or as close as it can get without leaving the map. */
  override pointerDown({ x, y }: PointerEvent): void {
    const { owner } = this;
    const pressed = stage.convertPointTo(owner, { x, y });
    this.walkTo(
      clamp(pressed.x, EDGE_MARGIN_PX.side, owner.width - EDGE_MARGIN_PX.side),
      Math.max(pressed.y, EDGE_MARGIN_PX.top),
    );
  }

  private walkTo(x: number, y: number): void {
    const { m_mao: cat } = this;
    const durationMs = Utils.GetDistance(x, y, cat.x, cat.y) * WALK_MS_PER_PX;
    cat.scaleX = x > cat.x ? CAT_SCALE : -CAT_SCALE;
    Tween.to(cat, { x, y }, durationMs, { ease: 'linear', stopsOtherTweens: true });
  }

  override update(): void {
    const { owner, m_mao: cat, arrow } = this;
    cat.scaleY = CAT_SCALE * (Tween.isMoving(cat) ? 1 : breathingHeightFactor());
    scrollMapTo(owner, cat);
    arrow.moveTo(cat.x, cat.y - ARROW_HEIGHT_ABOVE_FEET_PX);
    for (const child of owner.children) this.updateDepth(child);
  }

  /** Objects that are further down are drawn in front. They become transparent if they cover the cat. */
  private updateDepth(child: DisplayObject): void {
    if (child === this.map || child === this.arrow) return;
    child.zIndex = Math.max(Math.round(child.y), 1);
    child.alpha = this.isCoveringCat(child) ? COVERING_OBJECT_ALPHA : 1;
  }

  private isCoveringCat(object: DisplayObject): boolean {
    const { m_mao: cat } = this;
    const distanceBelowCat = object.y - cat.y;
    const coversFeet = distanceBelowCat > 0 && distanceBelowCat < object.height * object.scale.y;
    const touchingDistance = (object.width * object.scale.x + cat.width) / 2;
    return coversFeet && Math.abs(object.x - cat.x) < touchingDistance * DRAWN_WIDTH_SHARE;
  }
}

/** Height of the standing cat at this moment, as a share of its normal height. */
const breathingHeightFactor = (): number =>
  1 + Math.sin(gameClock.now / CAT_BREATHING.msPerRadian) * CAT_BREATHING.scaleShare;
