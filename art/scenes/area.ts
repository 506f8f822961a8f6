/*
 * Draws a pennant, a shell of light and a stretch of summer land, each as a picture of its own.
 * The pennant is a function, since its cloth is coloured by the second entry of SIDES for the
 * given side; the other two take no arguments. Later strokes cover earlier ones, so the order of
 * calls is the order of layers.
 */
import { at, inked, line, picture, softLight } from '../brush';
import { dice } from '../dice';
import type { Country } from '../faces';
import { SIDES } from '../land/maps';
import { INK } from '../palette';
import { outwards, ramp, sideways } from '../ramp';
import { clothOf } from '../world/cloth';
import { LANDS, Landscape } from '../world/scenes/Landscape';

/** Flag beside a lord's city; the game writes his sign on it. */
const flag = (side: Country) =>
  picture(50, 78, (pen) => {
    const [, colour] = SIDES[side];
    pen.lineJoin = 'round';
    pen.lineCap = 'round';
    line(pen, 'M7 74V7', 5.4, INK);
    line(pen, 'M7 74V7', 3, '#b98a52');
    const cloth = 'M8 10C20 7 32 13 46 10V47L36 43L27 51L18 45L8 49Z';
    inked(pen, cloth, sideways(pen, clothOf(colour), 8, 47), 2);
    line(pen, 'M11 13.4C21 11 32 16 43 13.4V42L36 39L27 46L18 41L11 44Z', 1.3, '#f0c878');
    inked(pen, 'M3.2 6A3.8 3.8 0 1 1 10.8 6A3.8 3.8 0 1 1 3.2 6', '#f0c868', 1.4);
  });

/** Keeps a city from all attacks. */
const dome = picture(190, 122, (pen) => {
  pen.translate(95, 100);
  pen.scale(1, 0.96);
  const shell = 'M-88 0A88 92 0 0 1 88 0A88 17 0 0 1 -88 0Z';
  // Clear in the middle and densest at the rim, so that what lies under the shell stays visible.
  // The radius of 94 is just over the shell's 92, so its edge gets almost the last colour.
  pen.fillStyle = outwards(
    pen,
    ramp('fff2b800 → ffe98a14 55 % → ffe07a5c 88 % → fff3c08c'),
    0,
    0,
    94,
  );
  pen.fill(new Path2D(shell));
  line(pen, shell, 2, 'rgba(255,246,205,0.85)');
  line(pen, 'M-64 -48A78 80 0 0 1 -20 -81', 5, 'rgba(255,255,240,0.6)');
});

/** The land round a lord's city; he himself puts the city there. */
const view = picture(348, 384, (pen) => {
  at(pen, -250, -30, 0.47, () =>
    new Landscape(pen, { ...LANDS.summer, relief: 0.9 }, dice('area')).paint(),
  );
  softLight(pen, 174, 246, 190, 0.55, '#f6ecc6', 0.4);
});

export default { flag, dome, view };
