import { type Pen, picture, SCREEN } from '../brush';
import type { Drawing } from '../Drawing';
import awakening from './awakening';
import child_purple from './child_purple';
import city_choice from './city_choice';
import school from './school';

const SCALE = 0.52;
const [WIDTH, HEIGHT] = [248, 300];

/** A part of a great scene, round a point of the screen. */
const view = (scene: Drawing, x: number, y: number): Drawing =>
  picture(WIDTH, HEIGHT, (pen: Pen) => {
    pen.translate(WIDTH / 2, HEIGHT / 2);
    pen.scale(SCALE, SCALE);
    pen.translate(SCREEN.left - x, SCREEN.top - y);
    scene.paint(pen);
  });

/** Places of a grown child's next steps, each seen from far away. */
export default {
  study: view(school.yard, 485, 330),
  wake: view(awakening.lake, 790, 360),
  practice: view(city_choice.valley, 470, 330),
  purple: view(child_purple.home, 756, 360),
};
