/*
 * Writes the bloodlines, the horses and the training costs. Everything about a horse follows from
 * two numbers, the index of its line in BLOODS and its level from 1 to 5, and its id is built from
 * the same two. Within a line horses are chained by nextID; from one line to the next the way
 * leads through the unlock conditions on the first horse. The order of BLOODS therefore fixes ids,
 * strength and unlocking at once.
 */
import { HORSE_CONDITION_TYPE } from '@/core/enum/ConfidantEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './writeTable';

/** Horses of one bloodline: each is the last one a level further on. */
const LEVELS = 5;
/**
 * Also divides the base strength into what a star adds.
 */
const STARS = 10;

/** A line opens at a lord's level, or when the first horse of the line before has enough stars. */
const BLOODS = [
  {
    name: '河曲',
    horse: '黄骠马',
    level: 160,
    qualityType: 2,
    effects: [EFFECT_TYPE.LEADER],
    location: '黄河九曲，水草丰美之地。',
    desc: '性情温顺，耐得长途。',
  },
  {
    name: '乌孙',
    horse: '紫骝马',
    level: 170,
    qualityType: 3,
    effects: [EFFECT_TYPE.ATTACK],
    location: '天山以北的乌孙牧场。',
    desc: '身形高大，能负重甲。',
  },
  {
    name: '大宛',
    horse: '爪黄飞电',
    level: 180,
    qualityType: 4,
    effects: [EFFECT_TYPE.MENTAL, EFFECT_TYPE.CRIT_PROBABILITY],
    location: '大宛贰师城，商队偶有携来。',
    desc: '四蹄如电，气宇不凡。',
  },
  {
    name: '绝影',
    horse: '绝影',
    level: 190,
    qualityType: 5,
    effects: [EFFECT_TYPE.LEADER, EFFECT_TYPE.REDUCTION_PERCENT],
    location: '宛城旧战场。',
    desc: '奔行如风，影不能随。',
  },
  {
    name: '的卢',
    horse: '的卢',
    level: 200,
    qualityType: 6,
    effects: [EFFECT_TYPE.MENTAL, EFFECT_TYPE.PLAN_DEFENSE_PERCENT],
    location: '襄阳城西，檀溪之畔。',
    desc: '一跃三丈，救主于危难。',
  },
  {
    name: '汗血',
    horse: '赤兔',
    level: 220,
    qualityType: 7,
    effects: [EFFECT_TYPE.ATTACK, EFFECT_TYPE.PHYSICS_ATTACK_PERCENT],
    location: '虎牢关下，名将座前。',
    desc: '日行千里，汗出如血。',
  },
];

/**
 * The id is the index plus 1, the same number that a horse stores as its blood.
 */
const bloods = BLOODS.map(({ name, desc, location, qualityType }, index) => ({
  ident: index + 1,
  name: `${name}血脉`,
  desc,
  location,
  usageDesc: '训练战马可增进全军武将的攻防。',
  bloodDesc: `${name}血脉激发时，此马所得属性更进一层。`,
  canShow: 1,
  order: index + 1,
  growth: 1 + 0.2 * index,
  qualityType,
  buffParam: 10 + 5 * index,
}));

const horses = BLOODS.flatMap((blood, line) =>
  Array.from({ length: LEVELS }, (_, step) => createHorse(blood, line, step + 1)),
);

/**
 * Strength grows by half per line and by 0.6 per level: the second line's second horse has 40 *
 * 1.5 * 1.6 = 96 and id 7. Its star experience of 1620 is rounded to hundreds, giving 1600. The
 * last horse of a line has nextID 0, and the stored level counts from 0.
 */
function createHorse(blood: (typeof BLOODS)[number], line: number, level: number) {
  const ident = line * LEVELS + level;
  const strength = Math.round(40 * 1.5 ** line * 1.6 ** (level - 1));
  return {
    ident,
    name: level === 1 ? blood.horse : `${blood.horse}·${['二', '三', '四', '五'][level - 2]}阶`,
    icon: `Horses/horse_${line + 1}.plist`,
    nextID: level < LEVELS ? ident + 1 : 0,
    qualityType: blood.qualityType,
    level: level - 1,
    star: STARS,
    starExp: Math.round((600 * 1.8 ** (level - 1) * (1 + line / 2)) / 100) * 100,
    blood: line + 1,
    lock: line && level === 1 ? 1 : 0,
    unlockDesc: level === 1 ? describeUnlock(line) : '',
    Attrs: [createAttrs(strength)],
    ExtendAttr: [{ Effect: blood.effects.map((type) => createEffect(type, line, level)) }],
    UnlockCondition: level === 1 ? [{ Condition: createConditions(line) }] : undefined,
  };
}

/**
 * All six attributes get the same strength; 96 gives a base of 96 and 10 per star.
 */
function createAttrs(strength: number) {
  const attributes = [
    'LeaderAtk',
    'LeaderDef',
    'IntellectAtk',
    'IntellectDef',
    'StrengthAtk',
    'StrengthDef',
  ];
  return Object.fromEntries(
    attributes.flatMap((name) => [
      [`base${name}`, strength],
      [`addRate${name}`, Math.round(strength / STARS)],
    ]),
  );
}

/** The general's attributes are whole numbers, the rates fractions. */
function createEffect(effectType: EFFECT_TYPE, line: number, level: number) {
  // Rests on the order of EFFECT_TYPE: whatever stands before LEADER is treated as a fraction. In
  // the third line at level 2 that gives 6 / 500 = 0.012, against 12 for a whole number.
  const isRate = effectType < EFFECT_TYPE.LEADER;
  return { effectType, value: isRate ? (level * (line + 1)) / 500 : 2 * level * (line + 1) };
}

/**
 * Puts createConditions into words, so the 3 stars here and the value there must change together.
 */
function describeUnlock(line: number): string {
  const level = `主公达到${BLOODS[line].level}级`;
  return line ? `${level}\r${BLOODS[line - 1].horse}达到3星` : level;
}

function createConditions(line: number) {
  const level = {
    type: HORSE_CONDITION_TYPE.CASTLE_LEVEL,
    contentId: 0,
    value: BLOODS[line].level,
  };
  // The first line has no line before it, and the id below would be negative.
  if (!line) return [level];
  // Must mirror the id formula in createHorse: for the third line it yields 6, the first horse of
  // the second.
  const before = (line - 1) * LEVELS + 1;
  return [level, { type: HORSE_CONDITION_TYPE.HORSE_STAR, contentId: before, value: 3 }];
}

writeTable('HorseBlood', { Blood: byIdent(bloods) });
writeTable('Horse', { Horse: byIdent(horses) });
// Costs go by position, not by the number of trainings: 1 costs 10, 20 costs 70. The city's bonus
// starts at 0 for level 160 and gains 0.1 per entry, up to 0.4.
writeTable('HorseTraining', {
  commonExp: 2,
  TrainingPayment: [
    { Type: [1, 2, 3, 5, 8, 12, 20].map((num, index) => ({ num, cost: 10 * (index + 1) })) },
  ],
  MainCityAdds: [
    {
      Type: [160, 180, 200, 220, 250].map((level, index) => ({ level, percentage: index / 10 })),
    },
  ],
});
