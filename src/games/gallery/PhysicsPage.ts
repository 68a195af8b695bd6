import { Script } from '#engine';
import { Body, Rope, World } from '#physics';
import { Shape } from '#toolkit';
import type { BodiesPage as BodiesView } from './ui/Gallery.gen.ts';
import { Crate, Floor } from './ui/Gallery.gen.ts';

const CRATE_COUNT = 10;
const ROPE_LENGTH_PX = 180;
const ROPE_COLOR = 0x8a5a36;

/** Physics: a pile of crates, and two crates that are connected by a rope. */
export class PhysicsPage extends Script<BodiesView> {
  private readonly rope = new Shape();
  private tiedCrates: readonly [Crate, Crate] | null = null;

  override awake(): void {
    const { m_yard } = this.owner;
    m_yard.addScript(new World());
    const floor = Floor.createInstance();
    floor.moveTo(0, m_yard.height - floor.height);
    m_yard.addChild(floor);
    floor.addScript(new Body({ type: 'static' }));
    for (let i = 0; i < CRATE_COUNT; i++) this.addCrate(330 + (i % 4) * 66, 20 + Math.floor(i / 4) * 70);
    this.hangCrateOnRope();
    m_yard.addChild(this.rope);
    m_yard.listen('click', this, (event) => {
      const { x } = m_yard.toLocal(event);
      this.addCrate(x - 32, 0);
    });
  }

  override update(): void {
    if (!this.tiedCrates) return;
    const [from, to] = this.tiedCrates.map(({ x, y, width, height }) => ({
      x: x + width / 2,
      y: y + height / 2,
    }));
    this.rope.pen
      .clear()
      .moveTo(from!.x, from!.y)
      .lineTo(to!.x, to!.y)
      .stroke({ width: 6, color: ROPE_COLOR });
  }

  private addCrate(x: number, y: number): { crate: Crate; body: Body } {
    const crate = Crate.createInstance();
    crate.moveTo(x, y);
    this.owner.m_yard.addChild(crate);
    return { crate, body: crate.addScript(new Body({ type: 'dynamic', friction: 0.6 })) };
  }

  /** Adds a crate that hangs from another one, which stays in the air. */
  private hangCrateOnRope(): void {
    const [fixedCrate, hangingCrate] = [this.addCrate(140, 60), this.addCrate(260, 60)];
    fixedCrate.body.type = 'static';
    fixedCrate.crate.addScript(new Rope(fixedCrate.body, hangingCrate.body, ROPE_LENGTH_PX));
    this.tiedCrates = [fixedCrate.crate, hangingCrate.crate];
  }
}
