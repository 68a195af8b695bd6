import { artAt, blurFilter, component, faded, glow, path, picture, place, shape } from '#kit';
import { shootGameUI } from './hud/shootGameUI.ts';

const DARKNESS = { color: '#0b1030', alpha: 0.86 } as const;
/**
 * The lit circle around the cat at night. The darkness around it has to cover any screen, so its picture is drawn
 * smaller and enlarged by `scale`.
 */
const LIGHT = { radius: 360, blur: 70, coveredArea: { x: 1700, y: 800 }, scale: 5 } as const;

const [halfWidth, halfHeight] = [LIGHT.coveredArea.x / LIGHT.scale, LIGHT.coveredArea.y / LIGHT.scale];
const [lightRadius, outerEdge] = [LIGHT.radius / LIGHT.scale, halfWidth * 2];
/** Darkness with a round hole. The path is larger than the picture, so that the blur doesn't affect its edges. */
const darknessArt = artAt(
  -halfWidth,
  -halfHeight,
  halfWidth * 2,
  halfHeight * 2,
  path(
    `M${-outerEdge} ${-outerEdge}H${outerEdge}V${outerEdge}H${-outerEdge}z M${-lightRadius} 0a${lightRadius} ${lightRadius} 0 1 0 ${lightRadius * 2} 0a${lightRadius} ${lightRadius} 0 1 0 ${-lightRadius * 2} 0z`,
    faded(DARKNESS.color, DARKNESS.alpha),
    ` fill-rule="evenodd" filter="${blurFilter(LIGHT.blur / LIGHT.scale)}"`,
  ),
);

const mapLayer = component('RaidLayer', 1280, 720, { clickThrough: true, parts: [] });

/** The darkness of night raids. The code moves "yxPoint" together with the cat. */
const nightOverlay = component('YxComp', 1280, 720, {
  clickThrough: true,
  parts: [
    shape('none', { index: 0 }),
    picture(darknessArt, { name: 'yxPoint', index: 1, scaleX: LIGHT.scale, scaleY: LIGHT.scale }),
  ],
});
const onlyAtNight = { touchable: false, visibleOn: { yx: ['dark'] } } as const;

/** The screen of a raid. The controller "yx" makes it dark for night raids. */
export const shootGameWnd = component('ShootGameWnd', 1280, 720, {
  controllers: { yx: ['light', 'dark'], showUI: ['fight', 'drop'] },
  parts: [
    place(mapLayer, { name: 'map', index: 0 }),
    place(nightOverlay, { name: 'yxComp', index: 1, ...onlyAtNight }),
    picture(glow(360, '#ffe9a8'), { name: 'yxMark', index: 2, alpha: 0.35, ...onlyAtNight }),
    place(shootGameUI, {
      name: 'gameUI',
      index: 3,
      pin: ['stretch', 'stretch'],
      visibleOn: { showUI: ['fight'] },
    }),
  ],
});
