/*
 * Gives a bystander a random look once, then walks it around in every update. A `WalkDirection`
 * holds the current step and the time until the next turn; this script counts it down, asks it to
 * turn and passes its step to `walk` together with the walls from the constructor.
 */
import { Utils } from '#core/Utils';
import type { Rectangle } from '#engine';
import { Script } from '#engine';
import { pointBoxAt } from '#shell/map/boxes';
import { WalkAnimation } from '#shell/map/WalkAnimation';
import { walk } from '#shell/map/walk';
import { zIndexAt } from '#shell/map/zIndexAt';
import type { Controller } from '#toolkit';
import type { Npc } from '../../ui/GameRivivuZivo.gen.ts';
import { personPicture } from './personPicture.ts';
import { WalkDirection } from './WalkDirection.ts';

/** The page before shows empty hands. */
const FIRST_OBJECT_PAGE = 1;

function selectRandomPage(controller: Controller, firstPage = 0): void {
  controller.selectedIndex = Utils.MakeRandomInt(controller.pages.length, firstPage);
}

/** A harmless bystander who wanders around the school. */
export class RivivuZivoNpc extends Script<Npc> {
  private readonly walkDirection = new WalkDirection();

  constructor(private readonly m_wallRect: readonly Rectangle[]) {
    super();
  }

  override awake(): void {
    const { m_skin, m_hair, m_extra } = this.owner;
    this.chooseRandomAppearance();
    this.owner.addScript(new WalkAnimation([m_skin, m_hair, m_extra], personPicture));
  }

  private chooseRandomAppearance(): void {
    const { m_tx: clothes, m_wpType: carriedObject, m_hairdo: hairstyle, m_yc: headwear } = this.owner;
    selectRandomPage(clothes);
    selectRandomPage(carriedObject, FIRST_OBJECT_PAGE);
    selectRandomPage(hairstyle);
    selectRandomPage(headwear);
  }

  override update(ms: number): void {
    this.walkDirection.countDownToTurn(ms);
    // The countdown starts at 0, so the first update already picks a direction.
    if (this.walkDirection.isTurnDue) {
      this.walkDirection.turnRandomly();
      // Mirrors the figure by its horizontal direction: a step of -0.5 gives -1. A step of exactly
      // 0 falls back to 1, because a scale of 0 would make the figure invisible.
      this.owner.scaleX = Math.sign(this.walkDirection.pxPerStep.x) || 1;
    }
    const { x: stepX, y: stepY } = this.walkDirection.pxPerStep;
    const feet = pointBoxAt(this.owner);
    walk(this.owner, stepX, stepY, this.m_wallRect, feet);
    // Set after the step, so that the drawing order matches the new position.
    this.owner.zIndex = zIndexAt(this.owner.drawnY);
  }
}
