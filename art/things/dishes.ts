/*
 * Paints the dishes of a feast and the steam above them. Each dish is a line of recipe text, which
 * recipeOf turns into layers, materials and letters for paintThing, while silver gets its ingots
 * by hand on top of the platter.
 */
import { line, type Pen, picture } from '../brush';
import { paintShape } from '../paintShape';
import { SILVER_INGOT } from '../palette';
import { recipeOf } from './itemPicture';
import { paintThing } from './paintThing';

/**
 * Each layer reads figure@x,y,turn,scale, so "baked@-40,4,0,.56" stands 40 left and 4 down at 0.56
 * of its size; left out, turn is 0 and scale is 1. The separators need their spaces, and letters
 * count only as the third part, after the materials.
 */
const DISHES = {
  bun: 'steamer@0,26 + baked@-40,4,0,.56 + baked@40,4,0,.56 + baked@0,-4,0,.6 + baked@-22,18,0,.6 + baked@24,18,0,.6',
  meat: 'platter@0,26 + greens@-34,26,0,1.1 + greens@38,28,0,1.1 + ham@-4,-2,0,.98',
  wine: 'platter@0,26 + jar@-14,-18,0,1.16 + cup@44,8,0,.62 + cup@-62,14,0,.5 | body=teal | 酒',
  silver: 'platter@0,26',
  order: 'platter@0,26 + plaque@30,-8,16,.92 + plaque@-22,-10,-8,1.04 | body=crimson | 赏',
  pearl: 'platter@0,26 + pearls@0,-2,0,.94',
  jade: 'platter@0,26 + ringjade@0,-14,0,1.05',
  censer: 'platter@0,26 + censer@0,-20,0,1.04',
  amber: 'platter@0,26 + drop@-36,6,-14,1.2 + drop@36,6,14,1.2 + drop@0,-10,0,1.7',
  sapphire:
    'platter@0,26 + gemcut@-34,8,-12,.6 + gemcut@36,10,14,.56 + gemcut@0,-14,0,.94 | gem=sapphire',
  langya: 'platter@0,26 + sealpend@0,-14,0,1.5 | jade=jade tassel=crimson',
  seal: 'platter@0,26 + seal@-42,4,0,.7 + seal@42,4,0,.7 + seal@0,-14,0,1.06 | body=jade trim=gold',
} as const;

export type Dish = keyof typeof DISHES;

/** Ingots from left to right, the upper ones last. */
const INGOTS = [
  [-64, -8],
  [-22, -14],
  [20, -8],
  [-46, -36],
  [0, -36],
  [-24, -60],
] as const;

/** Dish of a feast on its platter: food, and treasures for great generals. */
export const dishPicture = (dish: Dish) =>
  picture(220, 190, (pen: Pen) => {
    pen.translate(110, 112);
    paintThing(pen, { ...recipeOf(DISHES[dish]), quality: 5 }, 0.72);
    if (dish === 'silver') {
      // The pen's origin is already at (110, 112), so the first ingot is placed at (46, 104).
      for (const [x, y] of INGOTS) paintShape(pen, 'ingot', SILVER_INGOT, { x, y, scale: 0.84 });
    }
  });

/** A wisp of steam, which rises from warm dishes. */
export const steamPicture = picture(24, 48, (pen) => {
  pen.lineCap = 'round';
  line(pen, 'M12 44C0 34 24 30 12 20S18 8 12 4', 6, 'rgba(255,250,232,0.75)');
});
