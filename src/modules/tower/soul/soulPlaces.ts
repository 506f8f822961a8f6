/** Position of the altar's plate, on 1280 × 720 from the upper left. */
export const ALTAR = { x: 812, y: 572 };

/** Position of the weapon's head on the altar, to which all souls fly. */
export const BLADE = { x: ALTAR.x, y: 356 };

/** Positions of the souls in display order. */
export const HAUNTS = [
  { name: 'dragon', x: 560, y: 246, colour: 0x6fe8c0 },
  { name: 'tiger', x: 1064, y: 246, colour: 0xd8ecff },
  { name: 'suzaku', x: 566, y: 466, colour: 0xff7a4a },
  { name: 'basaltic', x: 1058, y: 466, colour: 0x58b4f0 },
  { name: 'roc', x: ALTAR.x, y: 166, colour: 0xffd25e },
] as const;

/** A place from the middle of the screen, upwards. */
export const onScreen = ({ x, y }: { readonly x: number; readonly y: number }) => ({
  x: x - 640,
  y: 360 - y,
});
