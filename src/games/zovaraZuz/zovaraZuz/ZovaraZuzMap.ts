import type { ZovaraZuzEnemy } from '#core/rows/zovaraZuz';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box, DisplayObject } from '#engine';
import { borderWallsOf, middleOf } from '#shell/map/boxes';
import type { Caption } from '#shell/map/FadeCoveredCaptions';
import { FadeCoveredCaptions } from '#shell/map/FadeCoveredCaptions';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { FightWarning } from '../shared/FightWarning.ts';
import type { PlayerStrength } from '../shared/fightOutcome.ts';
import { pictureUrl } from '../shared/pictureUrl.ts';
import { map1, map2, TitleHpItem } from '../ui/ZovaraZuz.gen.ts';
import { updateDepth } from './updateDepth.ts';

const mapClasses = [map1, map2] as const;

/** Beginnings of the component names on a map. */
const WALL_PREFIX = 'wall';
const CIRCLE_PREFIX = 'enemy';
const TELEPORT_PREFIX = 'teleport';
/** A teleport with this word after the prefix leads to the next map. All others lead back. */
export const NEXT_MAP_TELEPORT_SUFFIX = 'Next';

const TELEPORT_BUTTON_DISTANCE_PX = 150;

/** One map with its walls, circles and teleports. It scrolls with the player. */
export class ZovaraZuzMap {
  readonly view: map1 | map2;
  /** Areas that stop characters, including the edges of the map. */
  readonly walls: readonly Box[];
  /** Walls, teleports, and the stone circles that call beasts. No chest may cover them. */
  readonly groundObjects: readonly DisplayObject[];
  private readonly teleportList: readonly DisplayObject[];
  private readonly beastCircles: TitleHpItem[] = [];

  constructor(
    mapNumber: number,
    playerStrength: () => PlayerStrength,
    onPressCircle: (circle: DisplayObject, beastRow: ZovaraZuzEnemy) => void,
  ) {
    this.view = (mapClasses[mapNumber - 1] ?? map1).createInstance();
    const wallObjects = this.view.childrenNamedLike(WALL_PREFIX);
    const circleObjects = this.view.childrenNamedLike(CIRCLE_PREFIX);
    this.teleportList = this.view.childrenNamedLike(TELEPORT_PREFIX);
    this.walls = [...wallObjects, ...borderWallsOf(this.view)];
    this.groundObjects = [...wallObjects, ...this.teleportList, ...circleObjects];
    this.moveToDepthSortedLayer(wallObjects);
    for (const circle of circleObjects) {
      const beastId = circle.name.replace(CIRCLE_PREFIX, '');
      const beastRow = TableMgr.inst.ZovaraZuzEnemy.getData(beastId);
      if (!beastRow || !(circle instanceof TitleHpItem)) continue;
      showBeastOnCircle(circle, beastRow);
      this.beastCircles.push(circle);
      circle.addScript(new FightWarning(beastRow, playerStrength));
      circle.onClick = () => onPressCircle(circle, beastRow);
    }
  }

  /** Fades the captions of the circles while one of the panels on the screen covers them. */
  fadeCaptionsCoveredBy(panels: readonly DisplayObject[], gameView: DisplayObject): void {
    const captions = this.beastCircles.map(({ m_plate, m_title, m_titleHp }): Caption => {
      const { width, height } = m_plate;
      return { parts: [m_plate, m_title, m_titleHp], area: { x: 0, y: 0, width, height } };
    });
    this.view.m_Box.addScript(new FadeCoveredCaptions(gameView, panels, captions));
  }

  /** Returns the circle of a beast. If it is on the other map, returns the teleport. */
  circleOrTeleportFor({ ID }: ZovaraZuzEnemy): DisplayObject | null {
    return this.view.getChild(`${CIRCLE_PREFIX}${ID}`) ?? this.teleportList[0] ?? null;
  }

  /**
   * Moves the player and all walls into one layer, which sorts them by depth. The layer is drawn above the stone
   * circles.
   */
  private moveToDepthSortedLayer(wallObjects: readonly DisplayObject[]): void {
    const { m_Box: unitLayer, m_player: player } = this.view;
    unitLayer.zIndex = 1;
    for (const object of [...wallObjects, player]) {
      unitLayer.addChild(object);
      updateDepth(object);
    }
  }

  /** Scrolls the player to the middle of the screen. At the edges of the map, leaves space for the controls. */
  scrollToPlayer(): void {
    scrollMapTo(this.view, this.view.m_player, MAP_MARGINS);
  }

  /** Returns the direction word of a teleport close to the player, or null if there is none. */
  nearbyTeleportDirection(): string | null {
    const playerMiddle = middleOf(this.view.m_player);
    const nearbyTeleport = this.teleportList.find((teleport) => {
      const { x, y } = middleOf(teleport);
      return Utils.GetDistance(x, y, playerMiddle.x, playerMiddle.y) < TELEPORT_BUTTON_DISTANCE_PX;
    });
    return nearbyTeleport?.name.replace(TELEPORT_PREFIX, '') ?? null;
  }
}

/** Shows a beast and its strength on its stone circle. */
function showBeastOnCircle(circle: TitleHpItem, { Name, Res, Hp, Attack }: ZovaraZuzEnemy): void {
  circle.text = Name;
  circle.icon = pictureUrl(Res);
  circle.m_plate.zIndex = -1;
  circle.m_titleHp.text = `血量${Utils.FormatCoin(Hp)}攻击${Utils.FormatCoin(Attack)}`;
}
