import { inside, picture } from '../brush';
import { paintShape } from '../paintShape';

const TAIL = 'F #d99a4e 2 M22-16C36-18 40-30 34-38C30-34 26-28 20-26Z';

/** The dog of the player's children, 10 above the lower edge; the screen lets its tail wag. */
export default {
  body: picture(90, 70, (pen) => {
    pen.translate(42, 60);
    inside(pen, 'M-42-60H19V-20H48V10H-42Z', () => paintShape(pen, 'puppy'));
  }),
  tail: picture(90, 70, (pen) => {
    pen.translate(42, 60);
    paintShape(pen, TAIL);
  }),
};
