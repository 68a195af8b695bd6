/*
 * Maps the icon names of goods to pictures of 80 × 80. A picture is a plain emoji icon, a
 * recoloured icon, a drawing from `drawnGoods.ts`, or several of these stacked by `layered`. The
 * record has plain string keys, so the compiler doesn't notice when a name from the table has no
 * picture here. `index.ts` merges the record with the other home pictures.
 */
import type { Art } from '#kit';
import { art, at, compose, disc, icon, lettering, line, moved } from '#kit';
import { drawnGoods } from './drawnGoods.ts';
import { tonedIcon } from './tonedIcon.ts';

/**
 * Has to equal the constant of the same name in `drawnGoods.ts`. `asGoodsPicture` takes over only
 * the markup of a picture and doesn't scale it, so a drawing made for another square would come
 * out too small or be cut off.
 */
const GOODS_SIZE = 80;

/** Puts a drawing into the square that all goods have. */
const asGoodsPicture = (picture: Art): Art => art(GOODS_SIZE, GOODS_SIZE, picture.svg);
/**
 * The default size fills the whole square. Smaller sizes are for icons that share the square with
 * another picture: the frog has size 68 and is moved down by 10, so it ends at 78 and leaves the
 * top free for the key.
 */
const notoIcon = (name: string, size = GOODS_SIZE): Art => icon(`noto:${name}`, size);
/** For an icon that is part of a larger object, such as a jewel in a crown. */
const iconWithoutOutline = (name: string, size: number): Art =>
  icon(`noto:${name}`, size, { outline: false });
/**
 * Later pictures lie on top of earlier ones. In `zw_47` the pencil comes first and covers y = -8
 * to 42, and the case, which starts at 38, then hides its lower end. Whatever size the composition
 * has, the result gets the common square again. To centre an addition, its offset is half of the
 * remaining space: a gem of 36 sits at x = (80 - 36) / 2 = 22.
 */
const layered = (...pictures: readonly Art[]): Art => asGoodsPicture(compose(...pictures));

/**
 * Pictures of the goods. The keys are the names in the column `Icon` of the goods table. Goods that start with "zw_"
 * are sold, those with "dh_" pay for skins.
 */
export const goodsPictures: Readonly<Record<string, Art>> = {
  zw_1: notoIcon('bell'),
  zw_2: tonedIcon('jade', 'noto:teacup-without-handle', GOODS_SIZE),
  zw_3: drawnGoods.seal,
  zw_4: layered(notoIcon('crown'), at(27, 38, iconWithoutOutline('gem-stone', 26))),
  zw_5: tonedIcon('jade', 'noto:leafy-green', GOODS_SIZE),
  zw_6: layered(drawnGoods.globeStand, at(13, 4, tonedIcon('gold', 'noto:globe-showing-asia-australia', 54))),
  zw_7: drawnGoods.pearl,
  zw_8: notoIcon('trophy'),
  zw_9: layered(
    tonedIcon('gold', 'noto:shield', GOODS_SIZE),
    at(22, 20, iconWithoutOutline('gem-stone', 36)),
  ),
  zw_10: layered(drawnGoods.chain, at(22, 40, tonedIcon('ruby', 'noto:gem-stone', 36))),
  zw_11: drawnGoods.tripod,
  zw_12: notoIcon('framed-picture'),
  zw_13: tonedIcon('gold', 'noto:stopwatch', GOODS_SIZE),
  zw_14: layered(drawnGoods.inkstone, at(28, 0, notoIcon('paintbrush', 50))),
  zw_15: tonedIcon('ice', 'noto:skull', GOODS_SIZE),
  zw_16: drawnGoods.goBoard,
  zw_17: tonedIcon('violet', 'noto:amphora', GOODS_SIZE),
  zw_18: notoIcon('abacus'),
  zw_19: notoIcon('1st-place-medal'),
  zw_20: notoIcon('violin'),
  zw_21: notoIcon('telescope'),
  zw_22: drawnGoods.candlestick,
  zw_23: layered(
    tonedIcon('gold', 'noto:rosette', GOODS_SIZE),
    art(GOODS_SIZE, GOODS_SIZE, disc(40, 33, 13, '#ffffff') + disc(36, 29, 4, '#ffe6f2')),
  ),
  zw_24: drawnGoods.plate,
  zw_25: notoIcon('mantelpiece-clock'),
  zw_26: notoIcon('running-shoe'),
  zw_27: layered(
    notoIcon('basketball'),
    art(GOODS_SIZE, GOODS_SIZE, line('M20 52 q6 -16 10 -2 t10 -4 t9 2 t12 -8', '#ffffff', 4)),
  ),
  zw_28: layered(notoIcon('orange-book'), at(22, 12, iconWithoutOutline('collision', 38))),
  zw_29: notoIcon('camera'),
  zw_30: notoIcon('laptop'),
  zw_31: notoIcon('video-game'),
  zw_32: notoIcon('watch'),
  zw_33: notoIcon('headphone'),
  zw_34: notoIcon('microscope'),
  zw_35: tonedIcon('silver', 'noto:prayer-beads', GOODS_SIZE),
  zw_36: notoIcon('fountain-pen'),
  zw_37: notoIcon('skateboard'),
  zw_38: notoIcon('radio'),
  zw_39: drawnGoods.calculator,
  zw_40: notoIcon('soccer-ball'),
  zw_41: drawnGoods.flask,
  zw_42: drawnGoods.deskLamp,
  zw_43: notoIcon('badminton'),
  zw_44: notoIcon('triangular-ruler'),
  zw_45: notoIcon('crayon'),
  zw_46: drawnGoods.rope,
  zw_47: layered(at(14, -8, notoIcon('pencil', 50)), drawnGoods.pencilCase),
  zw_48: notoIcon('notebook'),
  zw_49: notoIcon('eraser'),
  zw_50: drawnGoods.chalk,
  zw_51: notoIcon('identification-card'),
  zw_52: notoIcon('paperclip'),
  zw_53: drawnGoods.sharpener,
  zw_54: layered(
    notoIcon('page-facing-up'),
    art(GOODS_SIZE, GOODS_SIZE, moved(42, 50, lettering(0, 0, 30, '59', '#e2342f'), -12)),
  ),

  dh_1: drawnGoods.paperPlane,
  dh_2: drawnGoods.marble,
  dh_3: notoIcon('glowing-star'),
  dh_4: drawnGoods.rattleDrum,
  dh_5: layered(drawnGoods.windUpKey, at(0, 10, notoIcon('frog', 68))),
  dh_6: drawnGoods.bambooDragonfly,
  dh_7: drawnGoods.paperCrane,
  dh_8: drawnGoods.kaleidoscope,
  dh_9: layered(drawnGoods.musicBox, at(18, 2, notoIcon('musical-notes', 40))),
  dh_10: notoIcon('crystal-ball'),
};
