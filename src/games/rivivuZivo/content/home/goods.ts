import type { Art } from '#kit';
import { art, at, compose, disc, icon, lettering, line, moved } from '#kit';
import { handmade } from './handmade.ts';
import { tonedIcon } from './toned.ts';

const SIZE = 80;

/** Within the square of all goods. */
const whole = (picture: Art): Art => art(SIZE, SIZE, picture.svg);
const noto = (name: string, size = SIZE): Art => icon(`noto:${name}`, size);
/** An icon that is part of a larger object, such as a jewel in a crown. */
const inlaid = (name: string, size: number): Art => icon(`noto:${name}`, size, { outline: false });
const over = (...pictures: readonly Art[]): Art => whole(compose(...pictures));

/** What the school hides, by the names that the table has for it: "zw_" is for sale, "dh_" is swapped for skins. */
export const goodsPictures: Readonly<Record<string, Art>> = {
  zw_1: noto('bell'),
  zw_2: tonedIcon('jade', 'noto:teacup-without-handle', SIZE),
  zw_3: handmade.seal,
  zw_4: over(noto('crown'), at(27, 38, inlaid('gem-stone', 26))),
  zw_5: tonedIcon('jade', 'noto:leafy-green', SIZE),
  zw_6: over(handmade.globeStand, at(13, 4, tonedIcon('gold', 'noto:globe-showing-asia-australia', 54))),
  zw_7: handmade.pearl,
  zw_8: noto('trophy'),
  zw_9: over(tonedIcon('gold', 'noto:shield', SIZE), at(22, 20, inlaid('gem-stone', 36))),
  zw_10: over(handmade.chain, at(22, 40, tonedIcon('ruby', 'noto:gem-stone', 36))),
  zw_11: handmade.tripod,
  zw_12: noto('framed-picture'),
  zw_13: tonedIcon('gold', 'noto:stopwatch', SIZE),
  zw_14: over(handmade.inkstone, at(28, 0, noto('paintbrush', 50))),
  zw_15: tonedIcon('ice', 'noto:skull', SIZE),
  zw_16: handmade.goBoard,
  zw_17: tonedIcon('violet', 'noto:amphora', SIZE),
  zw_18: noto('abacus'),
  zw_19: noto('1st-place-medal'),
  zw_20: noto('violin'),
  zw_21: noto('telescope'),
  zw_22: handmade.candlestick,
  zw_23: over(
    tonedIcon('gold', 'noto:rosette', SIZE),
    art(SIZE, SIZE, disc(40, 33, 13, '#ffffff') + disc(36, 29, 4, '#ffe6f2')),
  ),
  zw_24: handmade.plate,
  zw_25: noto('mantelpiece-clock'),
  zw_26: noto('running-shoe'),
  zw_27: over(
    noto('basketball'),
    art(SIZE, SIZE, line('M20 52 q6 -16 10 -2 t10 -4 t9 2 t12 -8', '#ffffff', 4)),
  ),
  zw_28: over(noto('orange-book'), at(22, 12, inlaid('collision', 38))),
  zw_29: noto('camera'),
  zw_30: noto('laptop'),
  zw_31: noto('video-game'),
  zw_32: noto('watch'),
  zw_33: noto('headphone'),
  zw_34: noto('microscope'),
  zw_35: tonedIcon('silver', 'noto:prayer-beads', SIZE),
  zw_36: noto('fountain-pen'),
  zw_37: noto('skateboard'),
  zw_38: noto('radio'),
  zw_39: handmade.calculator,
  zw_40: noto('soccer-ball'),
  zw_41: handmade.flask,
  zw_42: handmade.deskLamp,
  zw_43: noto('badminton'),
  zw_44: noto('triangular-ruler'),
  zw_45: noto('crayon'),
  zw_46: handmade.rope,
  zw_47: over(at(14, -8, noto('pencil', 50)), handmade.pencilCase),
  zw_48: noto('notebook'),
  zw_49: noto('eraser'),
  zw_50: handmade.chalk,
  zw_51: noto('identification-card'),
  zw_52: noto('paperclip'),
  zw_53: handmade.sharpener,
  zw_54: over(
    noto('page-facing-up'),
    art(SIZE, SIZE, moved(42, 50, lettering(0, 0, 30, '59', '#e2342f'), -12)),
  ),

  dh_1: handmade.paperPlane,
  dh_2: handmade.marble,
  dh_3: noto('glowing-star'),
  dh_4: handmade.rattleDrum,
  dh_5: over(handmade.windUpKey, at(0, 10, noto('frog', 68))),
  dh_6: handmade.bambooDragonfly,
  dh_7: handmade.paperCrane,
  dh_8: handmade.kaleidoscope,
  dh_9: over(handmade.musicBox, at(18, 2, noto('musical-notes', 40))),
  dh_10: noto('crystal-ball'),
};
