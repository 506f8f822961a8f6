/*
 * Maps the game's picture paths, without their leading "ui/", to drawings that are painted in
 * code. The lookup at the end tries smelted things first, then the table of single pictures, then
 * the families whose last number picks the variant; a path unknown to them gives undefined. The
 * tables hold functions, so a picture's builder runs only when its path is asked for. Words,
 * stamps and flags share one way of lettering. The list of paths takes single pictures from their
 * table but spells out the number ranges of families, so a new family needs an entry in both
 * places.
 */
import { line } from '../brush';
import type { Drawing } from '../Drawing';
import { type Glyph, paintGlyph } from '../glyph';
import { paintHill } from '../hill';
import { BRUSH_FONT, GOLD_EDGE, GOLD_ICON, GOLD_TEXT, MATERIAL } from '../palette';
import { darker, downwards, faint, lighter, outwards, type Ramp, ramp } from '../ramp';
import { chosen, seat } from '../scenes/cup';
import mission from '../scenes/daily';
import { chest } from '../scenes/draw';
import { pennant } from '../scenes/shop';
import { thingPicture } from '../things/itemPicture';
import { cells } from './cells';
import { well } from './frames';
import { type Box, disc, fill, hollow, inset } from './layers';
import { padlock, stampFrame } from './marks';
import { paintSign } from './signs';

/**
 * The origin is the top left corner, so one box can be spread into a drawing as its size and also
 * serve as the area to paint in.
 */
const boxOf = (width: number, height: number): Box => ({ x: 0, y: 0, width, height });

/** Letters in the brush, over a dark edge. */
function paintWord(
  pen: CanvasRenderingContext2D,
  text: string,
  size: number,
  { x, y, width, height }: Box,
  colours: Ramp = GOLD_TEXT,
): void {
  // Font, alignment and line settings would otherwise stay on the pen for whatever the caller
  // paints next.
  pen.save();
  pen.font = `${size}px ${BRUSH_FONT}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  // A stroke lies half inside the letter, where the later fill covers it: at size 36 it is 5.4
  // wide and 2.7 stay visible. Filling first would let the edge eat into the letters.
  pen.lineWidth = size * 0.15;
  pen.strokeStyle = '#2d0806';
  const middle = y + height / 2;
  pen.strokeText(text, x + width / 2, middle);
  // The gradient spans the letters, not the box: for size 36 in a box 46.8 high it runs from 5.4
  // to 41.4.
  pen.fillStyle = downwards(pen, colours, middle - size / 2, middle + size / 2);
  pen.fillText(text, x + width / 2, middle);
  pen.restore();
}

/**
 * Reserves a little more than a square for each character, plus 8 for the dark edge: two
 * characters at 36 give 81.44 by 46.8. Digits get the same width as Chinese characters.
 */
function word(text: string, size = 36): Drawing {
  const box = boxOf(text.length * size * 1.02 + 8, size * 1.3);
  return { ...box, paint: (pen) => paintWord(pen, text, size, box) };
}

/** A word in a cinnabar double frame, for states. */
function stamp(text: string): Drawing {
  // Three characters give 3 × 27 + 30 = 111 by 44.
  const box = boxOf(text.length * 27 + 30, 44);
  return {
    ...box,
    paint(pen) {
      pen.save();
      // The frame is stretched as a whole, for three characters by 111 / 92 ≈ 1.21 across and 1.1
      // down. The scale must be undone before the lettering, or the characters would be distorted
      // too.
      pen.scale(box.width / stampFrame.width, box.height / stampFrame.height);
      stampFrame.paint(pen);
      pen.restore();
      paintWord(pen, text, 25, box, ramp('ffb79a → e8694c'));
    },
  };
}

/**
 * The glyph fills a square of the given size; only its colours and size vary between the entries
 * below.
 */
function sign(glyph: Glyph, colours: Ramp, size = 64): Drawing {
  return { ...boxOf(size, size), paint: (pen) => paintGlyph(pen, glyph, size, colours) };
}

interface Country {
  letter: string;
  colour: string;
}
/**
 * The tables number the countries differently: "arena" runs SHU, WEI, WU, but "common/d/d1039_"
 * runs SHU, WU, WEI. Don't copy the order from one to the other.
 */
const SHU: Country = { letter: '蜀', colour: '#3e7152' };
const WU: Country = { letter: '吴', colour: '#a23b2c' };
const WEI: Country = { letter: '魏', colour: '#3c5f86' };

/** A country's flag with its letter. */
function flag({ letter, colour }: Country): Drawing {
  const box = boxOf(48, 64);
  return {
    ...box,
    paint(pen) {
      const cloth = new Path2D('M5 4H43V54L24 46L5 54Z');
      // Stroked before the fill, so that 2 of the 4 remain as an outline round the cloth.
      line(pen, cloth, 4, '#2a130a');
      fill(pen, cloth, box, [
        [0, lighter(colour, 0.2)],
        [0.5, colour],
        [1, darker(colour, 0.35)],
      ]);
      line(pen, new Path2D('M2 4H46'), 5, '#c98f45');
      // The shorter box lifts the letter's middle from 32 to 26, so its 28 span 12 to 40 and stay
      // above the notch at 46.
      paintWord(pen, letter, 28, { ...box, height: 52 });
    },
  };
}

/** Arrow for a better rank. */
const riseArrow: Drawing = {
  ...boxOf(24, 28),
  paint: (pen) =>
    paintSign(pen, new Path2D('M12 3L21 13H15.5V25H8.5V13H3Z'), boxOf(24, 28), 3, MATERIAL.jade),
};

/** Frame in the colour of a country. */
function countryRim({ colour }: Country): Drawing {
  const box = boxOf(84, 84);
  return {
    ...box,
    slice: [14, 14, 14, 14],
    paint(pen) {
      // The dark line covers 0 to 3 from the edge and the coloured one 1.2 to 3.6, which leaves a
      // dark rim of 1.2. The inside stays unpainted, so the content shows through.
      line(pen, hollow(inset(box, 1.5), 8), 3, '#150a07');
      line(pen, hollow(inset(box, 2.4), 8), 2.4, lighter(colour, 0.35));
    },
  };
}

/** A bead that tells how a server does. */
function bead(colours: Ramp): Drawing {
  const box = boxOf(18, 18);
  return {
    ...box,
    paint(pen) {
      fill(pen, disc(9, 9, 8.6), box, '#150a07');
      // The gradient's centre lies up and to the left of the disc's centre at 9, 9, which makes
      // the bead look round and lit from there.
      pen.fillStyle = outwards(pen, colours, 8, 6, 9);
      pen.fill(disc(9, 9, 7));
    },
  };
}

/** A broad picture over an activity: hills before a dark red sky, its sign in gold on the right. */
function banner(glyph: Glyph, width = 760, height = 150): Drawing {
  const box = boxOf(width, height);
  return {
    ...box,
    paint(pen) {
      pen.save();
      // Cuts hills, sky and glow to the hollow corners; the sky itself is a plain rectangle with
      // radius 0.
      pen.clip(hollow(inset(box, 2), 8));
      fill(pen, hollow(box, 0), box, ramp('7a2a1c → 5a1a12 50 % → 2a0c08'));
      const colours = [
        [0, '#a5472c'],
        [1, faint('#a5472c', 0)],
      ] as const;
      // Places are shares of the width, so hills spread with it, while their size follows the
      // height. Later hills overlap earlier ones.
      for (const place of [0.08, 0.3, 0.52, 0.78, 0.97]) {
        const hill = { x: place * width, y: height + 6, halfWidth: height, colours };
        paintHill(pen, { ...hill, height: height * 0.72, ridge: faint('#f2d58c', 0.5) });
      }
      // The glow sits behind the sign: at 760 by 150 its centre is at 647.5, 75, and the sign, 132
      // in size from 580, 9, has its centre at 646, 75.
      pen.fillStyle = outwards(pen, SUNLIGHT, width - height * 0.75, height / 2, height * 0.62);
      pen.fillRect(0, 0, width, height);
      pen.translate(width - height * 1.2, height * 0.06);
      paintGlyph(pen, glyph, height * 0.88, GOLD_ICON);
      pen.restore();
      // Drawn after the restore, since the clip would trim it and the sign's translation would
      // shift it. It covers 0 to 3 from the edge and so hides the clip's border at 2.
      line(pen, hollow(inset(box, 1.5), 8), 3, downwards(pen, GOLD_EDGE, 0, height));
    },
  };
}

/**
 * Declared after the banner that uses it, which works because banners are built and painted on
 * request, not while the module loads.
 */
const SUNLIGHT = [
  [0, faint('#ffd98a', 0.75)],
  [1, faint('#ffd98a', 0)],
] as const;

/**
 * Dull version of a picture: the third chest sign and the second server bead use it.
 */
const GREY = ramp('d8d2ca → 97908a → 5a544f');
const SILVER = MATERIAL.steel;
const BRONZE = MATERIAL.bronze;

/** Pictures that stand for themselves, by their path below "ui/". */
const PICTURES: Record<string, () => Drawing> = {
  'arena/d696': () => flag(SHU),
  'arena/d697': () => flag(WEI),
  'arena/d698': () => flag(WU),
  'arena/ui_d_143': () => stamp('胜'),
  'arena/ui_d_144': () => stamp('败'),
  'arena/ui_d_1024': () => riseArrow,
  'arena/ui_d_957': () => countryRim(SHU),
  'arena/ui_d_958': () => countryRim(WEI),
  'arena/ui_d_959': () => countryRim(WU),

  'challenge/d705': () => stamp('可助威'),
  'challenge/d706': () => stamp('未开放'),
  'challenge/ui_c_286_1': () => seat('lord'),
  'challenge/ui_c_286_2': () => chosen,
  'challenge/ui_c_324_1': () => seat('guard'),
  'challenge/ui_c_324_2': () => chosen,
  'challenge/ui_c_324_3': () => seat('rival'),
  'challenge/ui_c_324_4': () => chosen,
  'challenge/ui_d_1078': () => stamp('已淘汰'),
  'challenge/ui_d_1081': () => stamp('已报名'),
  'challenge/ui_d_1083': () => stamp('已晋级'),
  'challenge/ui_d_1084': () => stamp('未参赛'),

  'common/a/a371': () => banner('present'),
  'common/a/a517': () => banner('pagoda'),
  'common/a/a870': () => banner('yin-yang'),
  'common/a/img_banner_1': () => banner('firework-rocket'),

  'common/c/c337_1': () => sign('chest', MATERIAL.gold, 80),
  'common/c/c337_2': () => sign('open-treasure-chest', MATERIAL.gold, 80),
  'common/c/c337_3': () => sign('chest', GREY, 80),

  'common/d/d897_1': () => stamp('攻'),
  'common/d/d897_2': () => stamp('守'),
  'common/d/d926': () => chest('silver', 'shut'),
  'common/d/d927': () => chest('gold', 'shut'),
  'common/d/d927_1': () => chest('final', 'shut'),
  'common/d/d928': () => chest('silver'),
  'common/d/d929': () => chest('gold'),
  'common/d/d929_1': () => chest('final'),
  'common/d/d1039_1': () => flag(SHU),
  'common/d/d1039_2': () => flag(WU),
  'common/d/d1039_3': () => flag(WEI),
  'common/d/d1210_01': () => word('预'),
  'common/d/d1210_02': () => word('选'),
  'common/d/d1210_03': () => word('赛'),
  'common/d/d1210_05': () => word('强'),
  'common/d/d1210_06': () => word('半'),
  'common/d/d1210_07': () => word('决'),
  'common/d/d1220_1': () => stamp('轮空'),

  'corp_battle/GN_02': () => sign('wheat', GOLD_ICON, 80),
  'corp_battle/GN_28': () => sign('pagoda', GOLD_ICON, 80),
  'corp_battle/GN_29': () => sign('gold-bar', GOLD_ICON, 80),
  'corp_battle/d1450': () => stamp('交战中'),
  'corp_battle/d1498': () => stamp('报名中'),
  'corp_battle/d1499': () => stamp('未开战'),

  'daily/ui_a_1133': () => mission('jar'),
  'daily/ui_a_1134': () => mission('ruins'),
  'daily/ui_a_1135': () => mission('elite'),
  'daily/ui_a_1136': () => mission('cup'),
  'daily/ui_a_1137': () => mission('tomb'),
  'daily/ui_a_1138': () => mission('demon'),
  'daily/ui_a_1139': () => mission('heroes'),

  'general/b41': () => well,

  'server/d1414': () => bead(ramp('d6ffe0 → 4fbf7a 50 % → 1f6a42')),
  'server/d1416': () => bead(GREY),

  'tournament/ui_d_63_1': () => sign('medal', MATERIAL.gold, 48),
  'tournament/ui_d_63_2': () => sign('medal', SILVER, 48),
  'tournament/ui_d_63_3': () => sign('medal', BRONZE, 48),

  'warehouse/ui_c_273_1': () => sign('anvil-impact', GOLD_ICON, 45),
  'warehouse/ui_d_3012': () => padlock,
  'warehouse/ui_d_3013': () => sign('skeleton-key', GOLD_ICON, 36),
};

/**
 * Indexed from 0; a number past the end gets the last grade.
 */
const GRADES = ['新兵', '勇士', '校尉', '都尉', '中郎将', '将军', '大将军', '战神'];
/**
 * Counted from 1 in the paths, so 3 gives '四强'. Numbers outside 1 to 8 fall back to '预选'.
 */
const ROUNDS = ['冠军', '亚军', '四强', '八强', '十六强', '三十二强', '六十四强', '预选'];

/** Families of pictures that differ by a number at their end. */
const FAMILIES: Record<string, (number: number) => Drawing | undefined> = {
  // The grounds of qualities. Those under "common" and "challenge" count from 0.
  'common/d/d1008_': (number) => cells[number + 1],
  'challenge/ui_d_14_': (number) => cells[number + 1],
  'general/d1008_': (number) => cells[number],
  'general/d1028_': (number) => cells[number],

  'common/d/d1209_0': (number) => word(String(number)),
  'common/d/d1227_': (number) => word(ROUNDS[number - 1] ?? '预选'),
  'common/d/ui_d_3031_': (number) => pennant(`${10 - (number + 1) / 2}折`),
  'tournament/ui_d_1020_': (number) => word(GRADES[number] ?? '战神', 30),
};

/** Smelted thing in the size of an item, without the interface's quality for sharp edges. */
function smelted(thing: string): Drawing | undefined {
  // The result is undefined when there is no picture for the thing; otherwise the density goes on
  // a copy, leaving the drawing received as it was.
  const drawn = thingPicture(thing, { quality: 4 });
  return drawn && { ...drawn, density: 1.5 };
}

/** The picture at a path below "ui/" that the game's data or code name. */
export function findGamePicture(path: string): Drawing | undefined {
  // Only the first slash changes, so "smelt/x" asks for the thing "smelt_x". These paths are not
  // in the list below.
  if (path.startsWith('smelt/')) return smelted(path.replace('/', '_'));
  const single = PICTURES[path];
  if (single) return single();
  // Needs its own case: the pattern below would split it into "tournament/ui_d_" and 1020, which
  // is no family.
  if (path === 'tournament/ui_d_1020') return word(GRADES[0]!, 30);
  // The lazy start finds the first underscore followed only by digits. A zero goes to the family
  // if another digit follows: "d1209_07" gives "d1209_0" and 7, but "d1008_0" gives "d1008_" and
  // 0. Without a match the family is empty and the result undefined.
  const [, family = '', number = ''] = /^(.*?_0?)(\d+)$/.exec(path) ?? [];
  return FAMILIES[family]?.(Number(number));
}

/** The paths of all of them below "ui/"; the numbers of families run as far as the game counts. */
export const gamePaths: readonly string[] = [
  ...Object.keys(PICTURES),
  ...Array.from({ length: 7 }, (_, number) => `common/d/d1008_${number}`),
  ...Array.from({ length: 7 }, (_, number) => `challenge/ui_d_14_${number}`),
  ...Array.from({ length: 8 }, (_, number) => `general/d1008_${number}`),
  ...Array.from({ length: 8 }, (_, number) => `general/d1028_${number}`),
  ...Array.from({ length: 10 }, (_, number) => `common/d/d1209_0${number}`),
  ...Array.from({ length: 8 }, (_, number) => `common/d/d1227_${number + 1}`),
  ...Array.from({ length: 10 }, (_, number) => `common/d/ui_d_3031_${number}`),
  ...Array.from({ length: 8 }, (_, number) => `tournament/ui_d_1020_${number}`),
  'tournament/ui_d_1020',
];
