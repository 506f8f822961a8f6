/*
 * Paints four small group portraits, exported under the numbers 1 to 4. They share one backdrop of
 * sky, sun, hills and mist, and differ in their colours and in who stands there.
 */
import { disc, picture, rect, softLight } from '../brush';
import { paintGeneral } from '../people/figure';
import { downwards, faint, ramp } from '../ramp';
import { paintMassifs, paintMist, tonesOf } from '../world/mountains';

const [WIDTH, HEIGHT] = [480, 200];

/** Well-known people before the hills; those on the right look to the left. */
const meeting = (sky: string, sun: string, ...people: string[]) =>
  picture(WIDTH, HEIGHT, (pen) => {
    rect(pen, 0, 0, WIDTH, HEIGHT, downwards(pen, ramp(sky), 0, HEIGHT));
    softLight(pen, WIDTH / 2, 84, 190, 0.8, sun);
    disc(pen, WIDTH / 2, 84, 46, faint(sun, 0.9));
    paintMassifs(pen, tonesOf(false).far, [
      [50, 176, 110, 96],
      [240, 184, 130, 70],
      [430, 176, 110, 104],
    ]);
    paintMist(pen, WIDTH / 2, 182, 420, 30, 0.7);
    const step = WIDTH / people.length;
    for (const [index, name] of people.entries()) {
      // Each person gets the middle of an equal share of the width: two stand at 120 and 360,
      // three at 80, 240 and 400. The one at exactly 240 isn't turned, since the test is strict.
      // With no names, only the backdrop is painted.
      const x = step * (index + 0.5);
      paintGeneral(pen, name, { x, y: 30, scale: 0.74, turned: x > WIDTH / 2 });
    }
  });

/** The pictures of the links in the silk bag. */
export default {
  1: meeting('24506a → 6f9c9c 60 % → d8cfa0', '#fff0c0', '诸葛亮', '周瑜'),
  2: meeting('6a2a30 → c0603c 55 % → f0c080', '#ffd890', '刘备', '关羽', '张飞'),
  3: meeting('2a2a52 → 5a5480 55 % → c89c88', '#f4e4c0', '曹操', '张辽'),
  4: meeting('2f6a5c → 86b088 55 % → f0dcb0', '#ffe8d0', '小乔', '貂蝉'),
};
