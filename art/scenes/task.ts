/*
 * Paints the pictures for a screen of tasks: the tent behind it, the silk map, the round chapter
 * views with their progress rings, the reward chest and the hanging tokens. The tent and the map
 * each have one fixed look, chest and ring are built once in two states, and sight and token build
 * a picture from a name. Two tables feed those last two: SIGHTS by chapter number and TOKENS by
 * kind. Most shapes get their outline by painting the same path twice, first wide in ink and then
 * narrower in colour, so the two strokes must keep their order.
 */
import {
  at,
  disc,
  glow,
  inked,
  inside,
  line,
  oval,
  type Pen,
  picture,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  veil,
} from '../brush';
import { dice } from '../dice';
import { findIcon, signPicture } from '../icon';
import { LANDMARKS, type Landmark } from '../land/landmarks';
import { paintColumn, paintLamp, paintLongTable } from '../land/rooms';
import { paintTile } from '../paintShape';
import { GOLD_EDGE, INK } from '../palette';
import { downwards, faint, outwards, ramp } from '../ramp';
import { FAR, NEAR, paintCloud, paintMassifs, paintMist, paintSun } from '../world/mountains';
import { paintPlaced, put } from '../world/Piece';
import { weaponRack } from '../world/props';
import { SEASON_LOOKS, type Season } from '../world/seasons';

const { left: LEFT, top: TOP, width: WIDTH } = SCREEN;
const RIGHT = LEFT + WIDTH;
/**
 * Height at which the long table begins. Columns end here, the lamps are set 12 px lower and the
 * canvas reaches its darkest tone here.
 */
const TABLE = 352;

/** The cloth of the tent, in folds that fall from its top. */
function paintCanvas(pen: Pen): void {
  rect(
    pen,
    LEFT,
    TOP,
    WIDTH,
    500,
    downwards(pen, ramp('8a6238 → 6e4a2a 50 % → 4a2e1c'), 60, TABLE),
  );
  // The feet stand 66 px apart, so 26 folds cover 1698 px from LEFT; a wider screen would need
  // more of them.
  for (let fold = 0; fold < 26; fold++) {
    const foot = LEFT + fold * 66;
    // Heads are drawn in towards the middle at 78 % of the distance, so the folds fan out as they
    // fall. A foot at 310 gets its head at 382.6, and one at 640 would hang straight.
    const head = 640 + (foot - 640) * 0.78;
    // Odd folds are lightened and even ones darkened, both more strongly towards the foot.
    const light = fold % 2 ? '#f0c888' : '#1c0c06';
    const shape = `M${head} 40L${head + 30} 40L${foot + 48} 400H${foot}Z`;
    inked(
      pen,
      shape,
      downwards(
        pen,
        [
          [0, faint(light, 0.05)],
          [1, faint(light, 0.17)],
        ],
        40,
        400,
      ),
      0,
    );
    line(pen, `M${head} 40L${foot} 400`, 1.4, faint('#1c0c06', 0.35));
  }
}

/** Red silk with a gold fringe along the edge of the roof. */
function paintValance(pen: Pen): void {
  const step = 64;
  const silk = downwards(pen, ramp('6d1a12 → c23f2c 55 % → 8d2419'), 56, 118);
  // Starts 20 px outside the screen, so that no lobe begins exactly at its edge, and runs on until
  // the last lobe has passed the right side.
  for (let x = LEFT - 20; x < RIGHT; x += step) {
    const lobe = `M${x} 50H${x + step}V92Q${x + step / 2} 134 ${x} 92Z`;
    inked(pen, lobe, silk, 2.4);
    line(pen, `M${x + 4} 90Q${x + step / 2} 126 ${x + step - 4} 90`, 3, '#e9bf6b');
    // The tassel sits on the left seam of its lobe. By then both neighbours of that seam are
    // painted; on the right seam the next lobe would cover half of it.
    inked(pen, oval(x, 100, 4.5), '#e9bf6b', 1.6);
    line(pen, `M${x} 104V122`, 4.4, INK);
    line(pen, `M${x} 104V121`, 2.4, '#e9bf6b');
  }
}

/** The tent in which a war is planned, with the long table before the adviser. */
const tent = screenPicture((pen) => {
  pen.lineCap = 'round';
  paintCanvas(pen);
  for (const x of [-110, 16, 1264, 1390]) paintColumn(pen, x, 13, 60, TABLE);
  for (const x of [60, 1176])
    at(pen, x, 330, 2.3, () => paintPlaced(pen, [put(weaponRack, 12, 4)], 'summer'));
  // After the columns, so that the silk hides their heads.
  paintValance(pen);
  paintLamp(pen, 352, TABLE + 12);
  paintLamp(pen, 930, TABLE + 12);
  glow(pen, 640, 230, 460, 0.34, '#ffc060');
  // Lamps and canvas are darkened, up to 80 % at the far edge. The table comes later and so keeps
  // its full colours.
  veil(pen, outwards(pen, ramp('16090a00 → 16090a0f 40 % → 16090acc'), 640, 260, 820));
  paintLongTable(pen, {
    top: TABLE,
    front: 642,
    board: ramp('6a3c22 → 94603a 60 % → 7c4c2c'),
    cloth: ramp('24514e → 173836 60 % → 0c201f'),
    edge: '#d8a552',
  });
  paintTile(pen, 'grain', { left: LEFT, top: TABLE + 4, right: RIGHT, bottom: 638 });
});

const MAP = { width: 860, height: 250 };

/** The map of the war on silk, hung from a rod; its middle is pale, so that words can stand on it. */
const map = picture(MAP.width, MAP.height, (pen) => {
  const { width, height } = MAP;
  // The sheet keeps a margin within the picture, because the rods, their knobs and the shadow
  // reach beyond it.
  const [left, right, top, bottom] = [20, width - 20, 16, height - 20];
  const sheet = `M${left} ${top}H${right}V${bottom}H${left}Z`;
  pen.lineCap = 'round';
  shadowed(pen, 16, 7, () => inked(pen, sheet, INK));
  inked(pen, sheet, downwards(pen, ramp('fbf0cc → f0dfae 55 % → dcc283'), top, bottom));
  inside(pen, sheet, () => {
    pen.globalAlpha = 0.5;
    // The two middle massifs are about half as high as the outer ones, 66 and 58 against 120 and
    // 128, which leaves the silk free where the words go.
    paintMassifs(pen, FAR, [
      [90, bottom - 20, 130, 120],
      [300, bottom - 6, 150, 66],
      [560, bottom, 160, 58],
      [790, bottom - 12, 130, 128],
    ]);
    paintMassifs(pen, NEAR, [
      [40, bottom + 12, 90, 90],
      [830, bottom + 12, 90, 96],
    ]);
    // Put back by hand, since the mist and the shade below belong to the same clip but must not be
    // halved as well.
    pen.globalAlpha = 1;
    paintMist(pen, width / 2, bottom - 30, 420, 44, 0.8);
    // Shade under the upper rod, fading out over 24 px. It is wider than the sheet and the clip
    // cuts it.
    rect(pen, left, top, width, 24, downwards(pen, ramp('7a4a2055 → 7a4a2000'), top, top + 24));
  });
  line(pen, `M${left + 7} ${top + 10}H${right - 7}V${bottom - 8}H${left + 7}Z`, 1.4, '#a8623a');
  for (const y of [top, bottom]) {
    const rod = downwards(pen, ramp('d0884c → 8a4a26 50 % → 4a2412'), y - 6, y + 6);
    // Painted after the sheet, to cover its cut ends. The rod juts out 16 px on each side, and the
    // knobs then cover its tips.
    inked(pen, `M4 ${y - 6}H${width - 4}V${y + 6}H4Z`, rod, 2.2);
    for (const x of [8, width - 8]) inked(pen, oval(x, y, 8), '#e0ae55', 2);
  }
});

interface Sight {
  season: Season;
  /**
   * Typed by the keys of LANDMARKS, so a landmark that does not exist fails to compile.
   */
  mark: keyof typeof LANDMARKS;
  holder: string;
  /** Size of the landmark, and position of its entrance. */
  look: readonly [scale: number, x: number, y: number];
}

/** Goals of the chapters of tasks. */
const SIGHTS: readonly Sight[] = [
  { season: 'spring', mark: 'hall', holder: '汉', look: [0.42, 52, 122] },
  { season: 'spring', mark: 'camp', holder: '义', look: [0.36, 40, 122] },
  { season: 'summer', mark: 'stones', holder: '练', look: [0.62, 88, 110] },
  { season: 'summer', mark: 'camp', holder: '黄', look: [0.36, 40, 122] },
  { season: 'summer', mark: 'city', holder: '黄', look: [0.25, 60, 128] },
  { season: 'autumn', mark: 'camp', holder: '火', look: [0.36, 40, 122] },
  { season: 'autumn', mark: 'gate', holder: '华', look: [0.3, 74, 124] },
  { season: 'autumn', mark: 'gate', holder: '吕', look: [0.3, 74, 124] },
  { season: 'winter', mark: 'city', holder: '董', look: [0.25, 60, 128] },
  { season: 'spring', mark: 'fort', holder: '袁', look: [0.42, 56, 124] },
  { season: 'autumn', mark: 'peak', holder: '曹', look: [0.3, 46, 132] },
  { season: 'winter', mark: 'harbour', holder: '曹', look: [0.3, 24, 122] },
];
const SIZE = 176;
/**
 * Leaves 15 px round a sight when both share a centre. The view has radius 82 and the ink of the
 * ring begins at 84.5, so they do not touch.
 */
const RING = 206;

/** A round window in which the goal of a chapter lies: "sight/3". */
const sight = (chapter: string) =>
  picture(SIZE, SIZE, (pen) => {
    // Chapters count from 1: "3" takes index 2, the stones in summer. The number must lie within
    // the table, since the exclamation mark checks nothing at run time and taking undefined apart
    // throws. A new chapter goes at the place in the list that matches its number.
    const { season, mark, holder, look } = SIGHTS[Number(chapter) - 1]!;
    const [scale, x, y] = look;
    const middle = SIZE / 2;
    inside(pen, oval(middle, middle, middle - 6), () => {
      rect(pen, 0, 0, SIZE, SIZE, downwards(pen, ramp('a9cbc4 → e4e2bc 60 % → f0e4bc'), 0, 110));
      paintSun(pen, 128, 44, 15);
      paintCloud(pen, 30, 34, 0.5);
      paintMassifs(pen, FAR, [
        [30, 104, 60, 56],
        [120, 106, 74, 70],
      ]);
      const { ground } = SEASON_LOOKS[season];
      rect(pen, 0, 96, SIZE, 90, downwards(pen, ground, 96, SIZE));
      // Mist along the line at 96 where sky meets ground, which would otherwise be a hard edge.
      paintMist(pen, middle, 98, 110, 12, 0.7);
      const { place, around = [] }: Landmark = LANDMARKS[mark]('', holder);
      // The landmark is put at 0, 0, so x and y of look place its entrance directly, in pixels of
      // the 176 px picture.
      at(pen, x, y, scale, () => paintPlaced(pen, [...around, put(place, 0, 0)], season));
    });
  });

/** Progress ring round a chapter's picture, open at its foot: the empty ring, or its gold. */
const ring = (isGold: boolean) =>
  picture(RING, RING, (pen) => {
    const middle = RING / 2;
    const arc = new Path2D();
    // The gold is filled in by parts, so it goes all round.
    const gap = isGold ? 0 : Math.PI * 0.2;
    // Canvas angles start at the right and run clockwise, so a quarter turn is the foot. The empty
    // ring leaves 36° free on each side of it and covers 288°; with no gap the arc is the full
    // circle.
    arc.arc(middle, middle, middle - 10, Math.PI / 2 + gap, Math.PI * 2.5 - gap);
    pen.lineCap = 'round';
    if (!isGold) line(pen, arc, 17, INK);
    // Gold 9 wide inside a well 13 wide leaves 2 px of the well on each side, so the gold needs no
    // ink of its own.
    line(pen, arc, isGold ? 9 : 13, isGold ? downwards(pen, GOLD_EDGE, 0, RING) : '#5a3220');
    if (isGold) line(pen, arc, 2.4, '#fff6d0');
  });

/** The reward of a whole chapter, closed and open. */
const chest = (isOpen: boolean) =>
  picture(150, 130, (pen) => {
    pen.lineCap = 'round';
    if (isOpen) glow(pen, 75, 50, 70, 0.9, '#ffd070');
    const wood = ramp('c8523a → 8d2419 55 % → 5a130d');
    const trim = downwards(pen, GOLD_EDGE, 40, 120);
    // The lid is painted before the box, which then covers its lower edge and the lower parts of
    // the coins.
    if (isOpen) {
      inked(
        pen,
        'M24 54L34 16Q75 2 116 16L126 54Z',
        downwards(pen, ramp('4a120c → 7a2016'), 10, 54),
        3,
      );
      line(pen, 'M34 17Q75 4 116 17', 6, INK);
      line(pen, 'M34 17Q75 4 116 17', 3.4, '#e9bf6b');
      const { between } = dice('hoard');
      for (let coin = 0; coin < 26; coin++) {
        // The sine makes a heap: it is 0 at the first coin, largest near coin 12 and still above 0
        // at coin 25, since 25 / 8 is less than pi. No centre therefore sinks below 54, and the
        // highest can reach 38.
        inked(
          pen,
          oval(30 + coin * 3.6, 54 - between(0, 16) * Math.sin(coin / 8), 7),
          '#f6c95a',
          1.4,
        );
      }
    } else {
      inked(pen, 'M20 56V44Q22 20 44 18H106Q128 20 130 44V56Z', downwards(pen, wood, 14, 60), 3);
      line(pen, 'M46 20V54M104 20V54', 8, INK);
      line(pen, 'M46 20V54M104 20V54', 5, trim);
    }
    inked(pen, 'M20 56H130L126 118H24Z', downwards(pen, wood, 50, 124), 3);
    line(pen, 'M22 60H128M27 112H123', 7, INK);
    line(pen, 'M22 60H128M27 112H123', 4.2, trim);
    line(pen, 'M46 62L48 112M104 62L102 112', 8, INK);
    line(pen, 'M46 62L48 112M104 62L102 112', 5, trim);
    // The clasp comes last because it lies over the joint between lid and box at 56.
    inked(pen, 'M63 52H87V76Q75 88 63 76Z', trim, 2.4);
    disc(pen, 75, 64, 4, INK);
    line(pen, 'M75 65V73', 3.4, INK);
  });

/** Cloth and sign of the tokens. */
const TOKENS = {
  one: ['4f8f80 → 24514e', '征战'],
  two: ['5f86b0 → 2c4a70', '提升'],
  three: ['a97d3c → 6f4e21', '名望'],
  done: ['d4543a → 8d2419', '奖励'],
} as const;

/** A target as a token on a cord, one for each place; once it is done it is a gift. */
const token = (kind: string) =>
  picture(150, 190, (pen) => {
    // The cast does not check the name; a kind that is not in TOKENS throws here.
    const [tones, sign] = TOKENS[kind as keyof typeof TOKENS];
    const isDone = kind === 'done';
    // The cord runs on to 34 although the plate starts at 24, so that the plate hides its end.
    line(pen, 'M75 2V34', 7, INK);
    line(pen, 'M75 2V34', 4, '#c23f2c');
    const plate = 'M75 24L122 44V132Q122 164 75 178Q28 164 28 132V44Z';
    shadowed(pen, 8, 4, () => inked(pen, plate, INK));
    inked(pen, plate, downwards(pen, GOLD_EDGE, 24, 178), 2.4);
    const face = 'M75 33L114 50V131Q114 157 75 169Q36 157 36 131V50Z';
    // The face is the plate's outline drawn smaller, which leaves about 8 px of gold as a rim.
    inked(pen, face, downwards(pen, ramp(tones), 33, 169), 2);
    inside(pen, face, () => {
      pen.globalAlpha = 0.5;
      paintTile(pen, 'tile.cloud', { left: 30, top: 30, right: 120, bottom: 172 });
    });
    line(pen, 'M75 40L108 54V130Q108 152 75 162Q42 152 42 130V54Z', 1.4, faint('#ffe9a8', 0.7));
    inked(pen, oval(75, 47, 4.5), INK, 0);
    if (isDone) glow(pen, 75, 104, 62, 0.7, '#ffd070');
    // Without an icon for the sign the token is still painted, with a bare face.
    const icon = findIcon(sign);
    if (icon) at(pen, 41, 70, 0.71, () => signPicture(icon).paint(pen));
  });

/**
 * Sight and token are functions that take the rest of the picture's name; the others are finished
 * pictures.
 */
export default {
  tent,
  map,
  sight,
  chest: { closed: chest(false), open: chest(true) },
  token,
  ring: { well: ring(false), gold: ring(true) },
};
