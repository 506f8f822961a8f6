import { at, disc, inked, line, type Pen, picture, rect, softLight } from '../brush';
import { arcStroke, dryStroke } from '../effects/strokes';
import { type Glyph, paintGlyph } from '../glyph';
import { type Box, fill, hollow, inset } from '../kit/layers';
import { GOLD_EDGE, GOLD_ICON, MATERIAL, TEXT_FONT } from '../palette';
import { darker, downwards, faint, lighter, outwards, type Ramp, ramp, sideways } from '../ramp';
import { soldierOf } from '../soldier';
import { paintBlock } from '../troops/ranks';

const CLOTH = { left: '#2f6f7d', right: '#b13a28' } as const;
type Side = keyof typeof CLOTH;

interface Flag {
  width: number;
  height: number;
  /** The middle of the cloth, from that of the picture; y runs up, as on the field. */
  middle: readonly [x: number, y: number];
  /** The cloth round its middle, the pole on its left. */
  cloth: string;
  trim?: string;
}

/** Plain flags, those of red and those of purple generals. */
const FLAGS: readonly Flag[] = [
  {
    width: 60,
    height: 88,
    middle: [4, 19],
    cloth: 'M-17-17H17C14-9 19 0 17 17C11 14 6 19 0 16S-11 18-17 16Z',
  },
  {
    width: 84,
    height: 124,
    middle: [9, 37],
    cloth: 'M-22-21H23C18-10 25 0 22 20L12 14L0 23L-11 14L-22 21Z',
    trim: '#e9bd69',
  },
  {
    width: 100,
    height: 130,
    middle: [12, 31],
    cloth: 'M-26-27H24C20-12 28 0 25 30L14 22L6 34L-3 22L-13 32L-26 22Z',
    trim: '#d9a6ff',
  },
];

function paintFlag(pen: Pen, { width, height, middle, cloth, trim }: Flag, side: Side): void {
  const colour = CLOTH[side];
  pen.translate(width / 2, height / 2);
  if (side === 'right') pen.scale(-1, 1);
  const [x, y] = middle;
  const middleRadius = trim ? 18 : 15.5;
  const pole = x + Number(/M(-\d+)/.exec(cloth)?.[1]);
  const [top, foot] = [-height / 2 + 5, height / 2 - 2];
  pen.lineCap = 'round';
  line(pen, `M${pole} ${top}V${foot}`, 5, '#22130f');
  line(pen, `M${pole} ${top}V${foot}`, 2.6, '#9a6a42');
  pen.save();
  pen.translate(x, -y);
  const folds: Ramp = [
    [0, darker(colour, 0.25)],
    [0.2, lighter(colour, 0.16)],
    [0.55, colour],
    [0.75, lighter(colour, 0.1)],
    [1, darker(colour, 0.3)],
  ];
  inked(pen, cloth, sideways(pen, folds, -24, 26), 2.4);
  if (trim) {
    pen.clip(new Path2D(cloth));
    line(pen, cloth, 6.4, faint(trim, 0.9));
    line(pen, cloth, 2.6, '#22130f');
  }
  pen.restore();
  // Background of the initial, whose colour shows the general's quality.
  disc(pen, x, -y, middleRadius, '#22130f');
  disc(pen, x, -y, middleRadius - 1.6, '#f6e9c8');
  disc(pen, pole, top, 4.2, '#22130f');
  disc(pen, pole, top, 2.9, '#f0c878');
}

const flag = (side: string, kind: string) => {
  const look = FLAGS[Number(kind)];
  if (!look || !(side === 'left' || side === 'right')) return undefined;
  return picture(look.width, look.height, (pen) => paintFlag(pen, look, side));
};

// Parts under an army: the ring that marks attackers and targets, and the plate with name and
// soldiers

const RINGS = {
  left: ['#0f3f4c', '#7fe4ee', '#eaffff'],
  right: ['#5a120a', '#ff7a52', '#fff0dc'],
} as const;

/** Drawn on the ground with one stroke. */
const ring = (side: Side) =>
  picture(300, 130, (pen) => {
    const [dark, colour, light] = RINGS[side];
    pen.translate(150, 65);
    softLight(pen, 0, 0, 148, 0.75, colour, 0.4);
    for (const [radius, width, tone] of [
      [128, 18, faint(dark, 0.55)],
      [126, 12, colour],
      [127, 4.4, light],
    ] as const)
      arcStroke(pen, { radius, width, from: 0.3, sweep: 0.94, flat: 0.4 }, tone);
  });

const PLATES = {
  left: [ramp('28586a → 0e2731'), '#6fb2c6'],
  right: [ramp('7c2418 → 330b06'), '#e0785c'],
} as const;

/** Name plate in the colour of its side, with a groove for the bar. */
export const plate = (side: Side = 'left', width = '124') => {
  const whole: Box = { x: 0, y: 0, width: Number(width), height: 36 };
  return picture(whole.width, whole.height, (pen) => {
    const [face, rim] = PLATES[side];
    fill(pen, hollow(whole, 6), whole, ramp('0d0503 → 0d0503'));
    fill(pen, hollow(inset(whole, 2), 5), whole, face);
    line(pen, hollow(inset(whole, 2.4), 5), 1.6, rim);
    rect(pen, 11, 25, whole.width - 22, 6, '#080403');
  });
};
/** White, to be tinted. */
const plain = picture(8, 8, (pen) => rect(pen, 0, 0, 8, 8, '#ffffff'));

// Parts above the field

/** Field for the number of a side's soldiers; its far end is slanted. */
const slanted = (width: number, height: number, by = 0) =>
  new Path2D(`M${by} ${by}H${width - by * 2}L${width - 14 - by} ${height - by}H${by}Z`);
const strengthWell = picture(412, 24, (pen) => {
  pen.lineJoin = 'miter';
  inked(pen, slanted(412, 24, 1), '#0d0503', 0);
  line(pen, slanted(412, 24, 1.6), 2, downwards(pen, GOLD_EDGE, 0, 24));
});
const FACES: Record<string, Ramp> = {
  left: ramp('d6f1f6 → 6fb2c6 35 % → 2f6f8a 70 % → 3f86a0'),
  right: ramp('ffd6c4 → ef7a5e 35 % → b5352a 70 % → cc4a38'),
};
const strength = (side = 'left') => ({
  ...picture(400, 16, (pen) => {
    pen.fillStyle = downwards(pen, FACES[side] ?? FACES['left']!, 0, 16);
    pen.fill(new Path2D('M0 0H400L391 16H0Z'));
  }),
  slice: [4, 4, 14, 4] as const,
});

// Skills and buttons

const INKS: Record<string, Ramp> = {
  left: ramp('2a5a4c → 173c35 55 % → 0c2621'),
  right: ramp('a8341f → 741a12 55 % → 460c08'),
};
/** The stroke of a dry brush that carries the name of a skill, from the edge of the screen inwards. */
const stroke = (side = 'left') =>
  picture(660, 112, (pen) => {
    const ink = INKS[side] ?? INKS['left']!;
    pen.translate(300, 56);
    dryStroke(pen, 700, 104, '#140a07');
    dryStroke(pen, 676, 88, downwards(pen, ink, -44, 44));
  });

const SIGNS: Record<string, readonly [Glyph, Ramp]> = {
  effects: ['spark-spirit', GOLD_ICON],
  plain: ['spark-spirit', ramp('a89c8c → 7a6e60 → 4e443a')],
  raise: ['upgrade', MATERIAL.gold],
  guard: ['round-shield', MATERIAL.bronze],
  heal: ['herbs-bundle', MATERIAL.jade],
  gather: ['enrage', MATERIAL.red],
  lower: ['team-downgrade', MATERIAL.gem],
  whirl: ['tornado', MATERIAL.jade],
  poison: ['snake-bite', MATERIAL.jade],
  fire: ['flame', MATERIAL.red],
  break: ['broken-tablet', MATERIAL.steel],
  tired: ['dust-cloud', MATERIAL.wood],
  swift: ['wingfoot', MATERIAL.gold],
  slow: ['crossed-chains', MATERIAL.steel],
  counter: ['crossed-swords', MATERIAL.steel],
  dodge: ['hooded-assassin', MATERIAL.blue],
};
const sign = (name = '') => {
  const [glyph, colours] = SIGNS[name] ?? [];
  return glyph && colours && picture(64, 64, (pen) => paintGlyph(pen, glyph, 64, colours));
};

/** Button for a multiple of the usual speed. */
const speed = (times = '1') =>
  picture(64, 64, (pen) => {
    pen.font = `40px ${TEXT_FONT}`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.lineJoin = 'round';
    pen.lineWidth = 6;
    pen.strokeStyle = '#2a130a';
    pen.strokeText(`×${times}`, 31, 34);
    pen.fillStyle = downwards(pen, GOLD_ICON, 14, 52);
    pen.fillText(`×${times}`, 31, 34);
  });

/** A buff on a disc whose edge tells gains from losses. */
const buff = (name = '') => {
  const [glyph, colours] = SIGNS[name.replace(/^buff_/, '')] ?? [];
  const isGain = /raise|guard|heal|gather|swift|counter|dodge/.test(name);
  return (
    glyph &&
    colours &&
    picture(56, 56, (pen) => {
      disc(pen, 28, 28, 28, '#0d0604');
      disc(pen, 28, 28, 26, isGain ? '#d8a552' : '#8a4ec0');
      disc(pen, 28, 28, 23, '#1a0d09');
      disc(pen, 28, 28, 22, outwards(pen, ramp('5a3a26 → 20110b'), 28, 20, 26));
      at(pen, 9, 8, 38 / 64, () => paintGlyph(pen, glyph, 64, colours));
    })
  );
};

/** Both armies, shown while the battle loads. */
const muster = picture(640, 220, (pen) => {
  const troops = [
    ['汉', 'lance_teal', '#2f6f7d', 150, 104, false],
    ['魏', 'lance_red', '#b13a28', 490, 104, true],
    ['刘', 'spear_teal', '#2f6f7d', 226, 160, false],
    ['曹', 'spear_red', '#b13a28', 414, 160, true],
  ] as const;
  for (const [letter, soldier, colour, x, y, left] of troops) {
    paintBlock(pen, { letter, soldier: soldierOf(soldier), colour, x, y, left, scale: 1 });
  }
});

export default {
  muster,
  flag,
  ring,
  plate,
  plain,
  strengthWell,
  strength,
  stroke,
  sign,
  speed,
  buff,
};
