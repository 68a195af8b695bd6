import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { borderWallsOf, middleOf } from '#shell/map/boxes';
import type { Caption } from '#shell/map/FadeCoveredCaptions';
import { FadeCoveredCaptions } from '#shell/map/FadeCoveredCaptions';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { pictureNamed } from '../shared/pictureNamed.ts';
import type { Strength } from '../shared/prospect.ts';
import { Warning } from '../shared/Warning.ts';
import { map1, map2, TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import { standIn } from './standIn.ts';

const maps = [map1, map2] as const;

/** What the names of a map's children begin with. */
const WALL = 'wall';
const SPAWNER = 'enemy';
const TELEPORT = 'teleport';
/** The word behind a teleport's name that leads to the next map; any other leads back. */
export const NEXT_MAP = 'Next';

const TELEPORT_NEAR_PX = 150;

/** One map: its parts, sorted by their names, and the view of it that follows the player. */
export class ZovaraZuzMap {
  readonly view: map1 | map2;
  /** What nobody walks through, the edges of the map among it. */
  readonly walls: readonly Box[];
  /** All that stands or is written on the ground. */
  readonly taken: readonly DisplayObject[];
  private readonly teleportList: readonly DisplayObject[];
  private readonly circles: TitleHpItem[] = [];

  constructor(
    number: number,
    strength: () => Strength,
    onSpawner: (spawner: DisplayObject, row: ZovaraZuzEnemy) => void,
  ) {
    this.view = (maps[number - 1] ?? map1).createInstance();
    const named = (word: string) => this.view.childrenNamed(word);
    const standing = named(WALL);
    this.walls = [...standing, ...borderWallsOf(this.view)];
    this.teleportList = named(TELEPORT);
    const spawners = named(SPAWNER);
    this.taken = [...standing, ...this.teleportList, ...spawners];
    this.layer(standing);
    for (const spawner of spawners) {
      const row = TableMgr.inst.ZovaraZuzEnemy.getData(spawner.name.replace(SPAWNER, ''));
      if (!row || !(spawner instanceof TitleHpItem)) continue;
      dress(spawner, row);
      this.circles.push(spawner);
      spawner.addScript(new Warning(row, strength));
      spawner.onClick = () => onSpawner(spawner, row);
    }
  }

  /** What is told of beasts isn't read through the panels of the screen. */
  keepClearOf(screen: DisplayObject, panels: readonly DisplayObject[]): void {
    const captions = this.circles.map(({ m_plate, m_title, m_titleHp }): Caption => {
      const { width, height } = m_plate;
      return { parts: [m_plate, m_title, m_titleHp], area: { x: 0, y: 0, width, height } };
    });
    this.view.m_Box.addScript(new FadeCoveredCaptions(screen, panels, captions));
  }

  /** The circle of a beast, or the way to its map. */
  circleOf({ ID }: ZovaraZuzEnemy): DisplayObject | null {
    return this.view.getChild(`${SPAWNER}${ID}`) ?? this.teleportList[0] ?? null;
  }

  /** All that stands is in one layer over the circles, so that who is behind a tree is hidden by it. */
  private layer(standing: readonly DisplayObject[]): void {
    const { m_Box, m_player } = this.view;
    m_Box.zIndex = 1;
    for (const thing of [...standing, m_player]) {
      m_Box.addChild(thing);
      standIn(thing);
    }
  }

  /** Keeps the player in the middle of the screen, or beside the controls when he is at an edge of the map. */
  follow(): void {
    scrollMapTo(this.view, this.view.m_player, MAP_MARGINS);
  }

  /** Where the teleport beside the player leads, as its direction word; null away from all of them. */
  teleportNear(): string | null {
    const player = middleOf(this.view.m_player);
    const near = this.teleportList.find((teleport) => {
      const { x, y } = middleOf(teleport);
      return Utils.GetDistance(x, y, player.x, player.y) < TELEPORT_NEAR_PX;
    });
    return near ? near.name.replace(TELEPORT, '') : null;
  }
}

function dress(spawner: TitleHpItem, { Name, Res, Hp, Attack }: ZovaraZuzEnemy): void {
  spawner.text = Name;
  spawner.icon = pictureNamed(Res);
  spawner.m_plate.zIndex = -1;
  spawner.m_titleHp.text = `血量${Utils.FormatCoin(Hp)}攻击${Utils.FormatCoin(Attack)}`;
}
