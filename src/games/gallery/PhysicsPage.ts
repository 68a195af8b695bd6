/*
 * Builds a physics scene in awake and redraws the rope in update. Each crate, whether piled, tied
 * or added by a click, comes from the same method, which pairs the view with a dynamic body. The
 * rope exists twice: a Rope script connects the two bodies, while a separate shape only draws the
 * line between them. The tied pair must be stored in awake, because update reads it without a
 * check.
 */
import { Script } from '#engine';
import { Body, PhysicsWorld, Rope } from '#physics';
import { middleOf } from '#shell/map/boxes';
import { Shape } from '#toolkit';
import type { BodiesPage as BodiesView } from './ui/Gallery.gen.ts';
import { Crate, Floor } from './ui/Gallery.gen.ts';

const CRATE_SIZE_PX = 64;
const CRATE_PILE = { x: 330, y: 20, crateCount: 10, columnCount: 4, columnWidth: 66, rowHeight: 70 } as const;
const ROPE_LENGTH_PX = 180;
const ROPE_STROKE = { width: 6, color: 0x8a5a36 } as const;

/** Physics: a pile of crates, and two crates that are connected by a rope. */
export class PhysicsPage extends Script<BodiesView> {
  private readonly rope = new Shape();
  private tiedCrates!: readonly [Crate, Crate];

  override awake(): void {
    const { m_yard } = this.owner;
    m_yard.addScript(new PhysicsWorld());
    this.addFloor();
    this.pileUpCrates();
    this.hangCrateOnRope();
    // Added after the first crates, so the line is drawn over them; crates from later clicks lie
    // above it.
    m_yard.addChild(this.rope);
    m_yard.listen('click', this, (event) => {
      const { x } = m_yard.toLocal(event);
      // Half a crate is subtracted to centre it on the pointer: a click at x = 200 places it at
      // 168, at the top of the yard.
      this.addCrate(x - CRATE_SIZE_PX / 2, 0);
    });
  }

  override update(): void {
    const [fixedCrate, hangingCrate] = this.tiedCrates;
    const ropeStart = middleOf(fixedCrate);
    const ropeEnd = middleOf(hangingCrate);
    // Without clear(), the lines of earlier steps would stay visible as the crate swings.
    this.rope.pen.clear().moveTo(ropeStart.x, ropeStart.y).lineTo(ropeEnd.x, ropeEnd.y).stroke(ROPE_STROKE);
  }

  private addFloor(): void {
    const { m_yard } = this.owner;
    const floor = m_yard.addChild(Floor.createInstance());
    // Rests on the bottom edge: a yard 500 high and a floor 40 high give y = 460.
    floor.moveTo(0, m_yard.height - floor.height);
    floor.addScript(new Body({ type: 'static' }));
  }

  private pileUpCrates(): void {
    const { x, y, crateCount, columnCount, columnWidth, rowHeight } = CRATE_PILE;
    for (let i = 0; i < crateCount; i++) {
      const column = i % columnCount;
      const row = Math.floor(i / columnCount);
      // Crate 6 gets column 2 and row 1, so it starts at (462, 90). Steps of 66 and 70 exceed the
      // crate's 64, so no two crates of the pile overlap at the start.
      this.addCrate(x + column * columnWidth, y + row * rowHeight);
    }
  }

  private addCrate(x: number, y: number): { readonly crate: Crate; readonly body: Body } {
    const crate = this.owner.m_yard.addChild(Crate.createInstance().moveTo(x, y));
    return { crate, body: crate.addScript(new Body({ type: 'dynamic', friction: 0.6 })) };
  }

  /** Adds a crate that hangs from another one, which stays in the air. */
  private hangCrateOnRope(): void {
    const fixed = this.addCrate(140, 60);
    const hanging = this.addCrate(260, 60);
    // addCrate makes dynamic bodies, so this one is switched to static to hold the other. They
    // start 120 apart, less than the rope's 180, which leaves slack for a short fall.
    fixed.body.type = 'static';
    fixed.crate.addScript(new Rope(fixed.body, hanging.body, ROPE_LENGTH_PX));
    this.tiedCrates = [fixed.crate, hanging.crate];
  }
}
