import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';
import { ZoreravPlayerScript } from '../game/ZoreravPlayerScript.ts';
import { Cj } from '../ui/GameZoreravMeat.gen.ts';
import { meatConfig } from './meatConfig.ts';
import { RescueArm } from './RescueArm.ts';

/** People within this distance are rescued. */
const ARM_RANGE_PX = 200;
/** Height of the shoulders, as a share of the player's height. */
const SHOULDER_HEIGHT_SHARE = 0.45;

/** The player in ZoreravMeat. They rescue everybody in range, with a separate arm for each person. */
export class MeatPlayerScript extends ZoreravPlayerScript {
  /** Arms that are growing or returning. */
  m_cjList: RescueArm[] = [];
  /** The player's component, to which the arms are added. */
  m_comp!: Component;
  /** People who are not rescued yet. The window owns this list and may still add people. */
  m_rens!: DisplayObject[];

  constructor() {
    super(meatConfig);
  }

  init(comp: Component, rens: DisplayObject[]): void {
    this.m_comp = comp;
    this.m_rens = rens;
  }

  override update(ms: number): void {
    this.checkRen();
    this.cjMove();
    super.update(ms);
  }

  /** Stretches out an arm towards each person in range. */
  checkRen(): void {
    const { owner, m_rens } = this;
    const isInRange = ({ x, y }: DisplayObject) => Utils.GetDistance(owner.x, owner.y, x, y) < ARM_RANGE_PX;
    for (const person of m_rens.filter(isInRange)) {
      remove(m_rens, person);
      this.stretchArmTo(person);
    }
  }

  private stretchArmTo(person: DisplayObject): void {
    const { owner, m_comp } = this;
    const arm = m_comp.addChild(Cj.createInstance());
    arm.moveTo(owner.width / 2, owner.height * (1 - SHOULDER_HEIGHT_SHARE));
    this.m_cjList.push(arm.addScript(new RescueArm(person)));
  }

  /** Moves all arms by one step. */
  cjMove(): void {
    for (const arm of this.m_cjList) {
      const hasGrabbedPerson = arm.extendOrRetractArm(this.owner);
      if (hasGrabbedPerson) EventBus.Send(EventNames.MVC_Get_Ren, [arm.person, this.owner]);
    }
    this.m_cjList = this.m_cjList.filter(({ disposed }) => !disposed);
  }
}
