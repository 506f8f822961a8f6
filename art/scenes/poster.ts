/*
 * Paints three posters of 960 by 540, each from a small record of place, people and words. The
 * order is fixed: the scene, shrunk from whole-screen size, then the people, then the words and
 * the plaque on top. A new poster needs just another record, but its place must be a key of the
 * activity scenes, since the lookup is not checked.
 */
import { glow, inked, type Pen, picture, SCREEN, write, writeEdged } from '../brush';
import { GOLD_EDGE, GOLD_TEXT } from '../palette';
import { paintGeneral } from '../people/figure';
import { downwards, ramp } from '../ramp';
import activity from './activity';

const [WIDTH, HEIGHT] = [960, 540];
const SMALLER = WIDTH / SCREEN.width;

interface Poster {
  /** Place of the activities. */
  place: string;
  /** People on the right, the nearest last: name, and position of the shoulders. */
  people: readonly (readonly [name: string, x: number, y: number, scale: number])[];
  title: string;
  lines: readonly string[];
  /** Text of the button. */
  call: string;
}

/** The plaque that asks for a tap. */
function paintCall(pen: Pen, text: string, x: number, y: number): void {
  const plaque = `M${x - 110} ${y - 27}H${x + 110}L${x + 124} ${y}L${x + 110} ${y + 27}H${x - 110}L${x - 124} ${y}Z`;
  glow(pen, x, y, 170, 0.5, '#ffb14e');
  inked(pen, plaque, downwards(pen, GOLD_EDGE, y - 27, y + 27), 3);
  write(pen, text, x, y + 1, 32, '#5a1d10');
}

const poster = ({ place, people, title, lines, call }: Poster) =>
  picture(WIDTH, HEIGHT, (pen) => {
    pen.save();
    pen.scale(SMALLER, SMALLER);
    activity.place[place]!.paint(pen);
    pen.restore();
    // Light and figure are painted person by person, so the light of a later one also falls on
    // those already standing there.
    for (const [name, x, y, scale] of people) {
      glow(pen, x, y + 60, 240 * scale, 0.35, '#ffcf8a');
      paintGeneral(pen, name, { x, y, scale });
    }
    const middle = 262;
    writeEdged(pen, title, middle, 214, 92, downwards(pen, GOLD_TEXT, 162, 266));
    // Both lines share one gradient from 290 to 380, so the second, at 346, comes out darker than
    // the first, at 304. A third would stand at 388, beyond the gradient and close above the
    // plaque's top at 415.
    for (const [index, line] of lines.entries())
      write(
        pen,
        line,
        middle,
        304 + index * 42,
        28,
        downwards(pen, ramp('fff3d0 → e9c98a'), 290, 380),
      );
    paintCall(pen, call, middle, 442);
  });

export default {
  tavern: poster({
    place: 'street',
    people: [
      ['刘备', 590, 190, 1.3],
      ['曹操', 760, 170, 1.6],
    ],
    title: '煮酒论英雄',
    lines: ['天下豪杰，齐聚酒馆', '与君对饮，共论天下'],
    call: '前往酒馆',
  }),
  war: poster({
    place: 'muster',
    people: [
      ['赵云', 590, 190, 1.3],
      ['吕布', 740, 170, 1.6],
    ],
    title: '群雄逐鹿',
    lines: ['烽烟再起，名将待战', '攻城拔寨，重赏以待'],
    call: '即刻出征',
  }),
  butler: poster({
    place: 'vault',
    people: [['糜竺', 690, 170, 1.7]],
    title: '贵宾管家',
    lines: ['糜竺见过主公！', '府库内外，愿为主公奔走'],
    call: '有劳先生',
  }),
};
