/*
 * Paints the small flags of three countries, each a banner in the country's colour with its letter
 * on it.
 */
import { picture, write } from '../brush';
import { paintShape } from '../paintShape';
import { clothOf } from '../world/cloth';

/** The small flag of a country, with its letter. */
const flag = (colour: string, letter: string) =>
  picture(32, 40, (pen) => {
    pen.save();
    pen.translate(5, 39);
    pen.scale(0.56, 0.56);
    paintShape(pen, 'banner', { c: clothOf(colour) });
    pen.restore();
    // Written after the restore, so the banner's shift and scale do not affect the letter.
    write(pen, letter, 16, 16, 15, '#fdeec4');
  });

export default {
  flag: { shu: flag('#3e7152', '蜀'), wu: flag('#a23b2c', '吴'), wei: flag('#3c5f86', '魏') },
};
