/*
 * Parses the skills of generals and enemies from text, adds the graded skills from another module,
 * and writes four tables: the skills, how they grow, the cards that raise them and the number of
 * cards for a level. Growing skills are split over two tables: Skill holds a base strength of 1
 * for each effect, SkillUpgrade what levels add to it. An effect is known in both by its position
 * in the text, so the order of effects within a line matters.
 */
import { BattleAtkTypeEnum } from '@/core/enum/BattleEnum';
import { DAMAGE_TYPE } from '@/core/enum/TypeEnum';
import { bookSkills, forceSkills, rowIdsOf } from './gradedSkills';
import { byIdent, writeTable } from './second/writeTable';

/**
 * The skills of generals: id, name | when it strikes, its kind | picture of the blow ("*": it flies
 * there), picture of what it leaves | effects | tooltip.
 *
 * An effect is what a level adds, and every tenth level twice: plain for damage or healing, in brackets
 * for a buff.
 */
const SKILLS = `
1 青龙斩 | SKILL PHYSICS | slash lower | 0.01 [0.002] | 挥偃月长刀横扫前排，伤害提高{1%}%，并使其防御降低{3%}%。
2 当阳怒喝 | PRE_ROUND FIGHT_METHOD | whirl lower | [0.003] 0.006 | 一声断喝震慑敌军全体，使其攻击降低{1%}%，并造成{3%}%的战法伤害。
3 七进七出 | SKILL PHYSICS | clash raise | 0.012 [0.002] | 单骑突阵，伤害提高{1%}%，自身减伤提高{3%}%。
4 八阵图 | PRE_WAR STRATEGY | rocks guard | [0.003] [0.002] | 布下八阵，全军防御提高{1%}%，敌军命中降低{3%}%。
5 百步穿杨 | SKILL PHYSICS | arrows* | 0.015 | 箭无虚发，对单个目标的伤害提高{1%}%。
6 西凉铁骑 | SKILL PHYSICS | clash raise | 0.009 [0.002] | 率铁骑冲锋一列敌军，伤害提高{1%}%，全军士气随之高涨，攻击提高{3%}%。
7 仁德 | PRE_ROUND ASSIST | heal heal | 0.008 | 抚恤伤兵，恢复我军伤兵，恢复量提高{1%}%。
8 连环计 | SKILL STRATEGY | fire lower | 0.008 [0.002] | 以连环之计困敌，谋略伤害提高{1%}%，并使目标速度降低{3%}%。
9 九伐中原 | SKILL FIGHT_METHOD | whirl raise | 0.01 [0.002] | 屡败屡战，战法伤害提高{1%}%，自身攻击提高{3%}%。
10 踏营 | SKILL PHYSICS | slash | 0.013 | 夜袭敌营，对后排的伤害提高{1%}%。
11 义勇 | PRE_ROUND ASSIST | rally raise | [0.003] | 以义相激，我军全体攻击提高{1%}%。
12 投石 | SKILL FIGHT_METHOD | rocks | 0.009 | 以霹雳车轰击敌阵，战法伤害提高{1%}%。
13 奸雄 | PRE_ROUND STRATEGY | poison raise | 0.007 [0.003] | 宁教我负天下人：谋略伤害提高{1%}%，并夺取目标{3%}%的攻击。
14 虎卫 | PRE_WAR ASSIST | guard guard | [0.004] | 虎卫军环伺左右，主将受到的伤害降低{1%}%。
15 威震逍遥津 | SKILL PHYSICS | clash lower | 0.013 [0.002] | 八百破十万，伤害提高{1%}%，敌军士气低落，攻击降低{3%}%。
16 拔矢啖睛 | SKILL PHYSICS | slash raise | 0.011 [0.003] | 愈伤愈勇，伤害提高{1%}%，自身反击提高{3%}%。
17 神速 | SKILL FIGHT_METHOD | whirl | 0.011 | 三日五百里，六日一千里，先手攻击，战法伤害提高{1%}%。
18 鹰视狼顾 | PRE_ROUND STRATEGY | thunder lower | 0.01 [0.002] | 谋定后动，对敌军全体的谋略伤害提高{1%}%，并使其谋略防御降低{3%}%。
19 遗计 | PRE_WAR STRATEGY | gather raise | [0.003] | 算无遗策，我军全体谋略攻击提高{1%}%。
20 驱虎吞狼 | SKILL STRATEGY | poison lower | 0.008 [0.003] | 令敌军自相残杀，谋略伤害提高{1%}%，目标防御降低{3%}%。
21 乱武 | SKILL STRATEGY | fire | 0.011 | 一言可乱天下，对敌军全体的谋略伤害提高{1%}%。
22 暗渡阴平 | SKILL FIGHT_METHOD | rocks raise | 0.012 [0.002] | 奇兵天降，对后排的战法伤害提高{1%}%，自身攻击提高{3%}%。
23 断粮 | SKILL FIGHT_METHOD | fire lower | 0.009 [0.003] | 焚敌粮草，战法伤害提高{1%}%，敌军恢复量降低{3%}%。
24 坚壁 | PRE_WAR ASSIST | guard guard | [0.004] | 深沟高垒，我军全体防御提高{1%}%。
25 赤壁烈焰 | SKILL STRATEGY | fire lower | 0.012 [0.002] | 火借风势，烧尽连营：谋略伤害提高{1%}%，并使敌军防御降低{3%}%。
26 火烧连营 | SKILL STRATEGY | fire | 0.013 | 七百里连营付之一炬，对一列敌军的谋略伤害提高{1%}%。
27 白衣渡江 | SKILL STRATEGY | flood lower | 0.01 [0.002] | 出其不意，谋略伤害提高{1%}%，目标反击降低{3%}%。
28 小霸王 | SKILL PHYSICS | slash raise | 0.012 [0.003] | 勇冠江东，伤害提高{1%}%，自身暴击提高{3%}%。
29 江东猛虎 | SKILL PHYSICS | clash | 0.013 | 猛虎下山，对前排的伤害提高{1%}%。
30 制衡 | PRE_ROUND ASSIST | rally raise | [0.003] 0.005 | 权衡全局，我军全体攻击提高{1%}%，并恢复{3%}%的伤兵。
31 百骑劫营 | SKILL PHYSICS | slash | 0.014 | 衔枚夜袭，对单个目标的伤害提高{1%}%。
32 苦肉计 | SKILL FIGHT_METHOD | fire raise | 0.01 [0.003] | 以身诱敌，战法伤害提高{1%}%，自身减伤提高{3%}%。
33 不屈 | PRE_WAR ASSIST | guard guard | [0.005] | 身被数十创而不退，自身受到的伤害降低{1%}%。
34 弓腰姬 | SKILL PHYSICS | arrows* raise | 0.01 [0.002] | 连珠三箭，伤害提高{1%}%，我军女将攻击提高{3%}%。
35 倾国 | PRE_ROUND STRATEGY | heal lower | [0.004] | 一顾倾城，敌军全体攻击降低{1%}%。
36 流离 | PRE_ROUND ASSIST | heal heal | 0.009 | 琴声动人，恢复我军伤兵，恢复量提高{1%}%。
37 天下无双 | SKILL PHYSICS | clash raise | 0.016 [0.003] | 人中吕布，马中赤兔：伤害提高{1%}%，自身暴击提高{3%}%。
38 离间 | SKILL STRATEGY | poison lower | 0.007 [0.004] | 巧言离间，谋略伤害提高{1%}%，两名敌将攻击降低{3%}%。
39 太平要术 | SKILL STRATEGY | thunder | 0.012 | 苍天已死，黄天当立：召来天雷，谋略伤害提高{1%}%。
40 青囊 | PRE_ROUND ASSIST | heal heal | 0.012 | 刮骨疗毒，恢复我军伤兵，恢复量提高{1%}%。
41 万箭齐发 | SKILL FIGHT_METHOD | volley | 0.01 | 箭如飞蝗，对敌军全体的战法伤害提高{1%}%。
42 白马义从 | SKILL PHYSICS | arrows* raise | 0.01 [0.002] | 骑射突进，伤害提高{1%}%，自身闪避提高{3%}%。
43 象兵践踏 | SKILL PHYSICS | rocks lower | 0.01 [0.003] | 南蛮巨象冲阵，伤害提高{1%}%，敌军防御降低{3%}%。
44 飞刀 | SKILL PHYSICS | slash | 0.012 | 五口飞刀，百步取人，伤害提高{1%}%。
45 鼓舞 | PRE_ROUND ASSIST | rally raise | [0.002] | 擂鼓助威，我军全体攻击提高{1%}%。
46 突刺 | SKILL PHYSICS | slash | 0.008 | 挺枪直刺，伤害提高{1%}%。
47 齐射 | SKILL FIGHT_METHOD | volley | 0.007 | 弓弩齐发，战法伤害提高{1%}%。
48 火攻 | SKILL STRATEGY | fire | 0.008 | 纵火焚敌，谋略伤害提高{1%}%。
49 水淹七军 | SKILL STRATEGY | flood lower | 0.011 [0.002] | 决堤放水，对敌军全体的谋略伤害提高{1%}%，并使其攻击降低{3%}%。
50 固守 | PRE_WAR ASSIST | guard guard | [0.003] | 结阵自守，自身防御提高{1%}%。
`;

/** The skills of enemies, which never grow: id, name | kind | picture | tooltip. */
const ENEMY_SKILLS = `
51 符水惑众 | STRATEGY | poison | 以符水迷惑敌军，使其攻击降低10%。
52 西凉突击 | PHYSICS | clash | 西凉铁骑突入敌阵，造成130%的伤害。
53 死战 | PHYSICS | slash | 困兽犹斗，攻击提高20%。
54 坚守待援 | ASSIST | guard | 固守营垒，受到的伤害降低15%。
55 伏兵 | FIGHT_METHOD | volley | 伏兵四起，造成120%的战法伤害。
56 纵火 | STRATEGY | fire | 趁风纵火，对一列敌军造成110%的谋略伤害。
57 擂木滚石 | FIGHT_METHOD | rocks | 擂木滚石齐下，对前排造成120%的战法伤害。
58 督战 | ASSIST | rally | 亲临督战，全军攻击提高10%。
59 劫粮 | FIGHT_METHOD | whirl | 劫夺粮道，敌军士气降低20点。
60 妖风 | STRATEGY | thunder | 呼风唤雨，对敌军全体造成90%的谋略伤害。
`;

/** The cards that raise skills, one for each kind of skill and one for all. */
const CARDS: Record<number, [name: string, icon: string, desc: string]> = {
  [DAMAGE_TYPE.ASSIST]: ['辅佐秘籍', 'card_fan', '记载安军固本之道，用于提升辅佐类特技。'],
  [DAMAGE_TYPE.PHYSICS]: ['武技秘籍', 'card_sword', '记载武将搏杀之术，用于提升武技类特技。'],
  [DAMAGE_TYPE.FIGHT_METHOD]: ['战法秘籍', 'card_banner', '记载临阵调度之法，用于提升战法类特技。'],
  [DAMAGE_TYPE.STRATEGY]: ['谋略秘籍', 'card_scroll', '记载奇谋诡道，用于提升谋略类特技。'],
  17: ['万能秘籍', 'card_gold', '融会百家所长，可提升任意特技。'],
};

const MAX_LEVEL = 100;

/**
 * One line of SKILLS after parsing. `type` says when the skill strikes and `kind` what sort of
 * damage it does; the table SkillUpgrade has a column `type` too, but that one holds the kind.
 */
interface Skill {
  id: number;
  name: string;
  type: BattleAtkTypeEnum;
  kind: DAMAGE_TYPE;
  picture: string;
  buffPicture?: string;
  /**
   * The order is kept from the text, because the position, counted from 1, becomes the number of
   * the effect.
   */
  effects: { value: number; isBuff: boolean }[];
  tooltip: string;
}

/**
 * Can stand before readSkill because function declarations are hoisted; the arrow functions below
 * are not, and must stay above the tables that use them.
 */
const skills = SKILLS.trim().split('\n').map(readSkill);

function readSkill(line: string): Skill {
  // The bar with a blank on either side separates the five columns, and single blanks separate the
  // words within the first four. The tooltip comes last and is kept whole.
  const [head, kinds, pictures, effects, tooltip] = line.split(' | ');
  const [id, name] = head.split(' ');
  const [type, kind] = kinds.split(' ');
  const [picture, buffPicture] = pictures.split(' ');
  // The words for time and kind must be member names of their enums. The casts hide a misspelt
  // word from the compiler: it would give undefined, and writeTable leaves such fields out. A
  // brackets test must look at the raw text, before the brackets are stripped for the number:
  // "[0.003]" becomes 0.003 and a buff.
  return {
    id: Number(id),
    name,
    type: BattleAtkTypeEnum[type as keyof typeof BattleAtkTypeEnum],
    kind: DAMAGE_TYPE[kind as keyof typeof DAMAGE_TYPE],
    picture,
    buffPicture,
    effects: effects.split(' ').map((effect) => ({
      value: Number(effect.replace(/[[\]]/g, '')),
      isBuff: effect.startsWith('['),
    })),
    tooltip,
  };
}

/**
 * Passes undefined on, so a skill that leaves nothing behind gets no field for it in the file. The
 * star is a mark for this script and is cut off: "arrows*" becomes Battle/arrows.png.
 */
const icon = (picture?: string) => picture && `Battle/${picture.replace('*', '')}.png`;
/**
 * An empty list gives undefined and not an empty object, so that the whole field is left out of
 * the row.
 */
const numbered = <Value>(entries: [number, Value][]) =>
  entries.length ? Object.fromEntries(entries) : undefined;

/** A skill whose strength never changes. */
const fixedSkill = (
  ident: number,
  name: string,
  kind: DAMAGE_TYPE,
  picture: string,
  tooltip: string,
  iconId = ident,
) => ({
  ident,
  name,
  type: BattleAtkTypeEnum.SKILL,
  tooltip,
  icon: `SkillIcon/skill_${iconId}.png`,
  effectIcon: icon(picture),
  Effect: { 1: { value: 1, damageType: kind } },
});

const enemySkills = ENEMY_SKILLS.trim()
  .split('\n')
  .map((line) => {
    const [head, kind, picture, tooltip] = line.split(' | ');
    const [id, name] = head.split(' ');
    // Becomes the damage type of the single effect. The row's own `type` is SKILL for all enemies,
    // as fixedSkill sets it.
    const damage = DAMAGE_TYPE[kind as keyof typeof DAMAGE_TYPE];
    return fixedSkill(Number(id), name, damage, picture, tooltip);
  });

/**
 * One row for each grade, all with the picture of the first grade, whose id is passed on as the
 * icon's.
 */
const gradedSkills = [...bookSkills, ...forceSkills].flatMap((skill) =>
  rowIdsOf(skill).map((id, index) => {
    // The strength stands in the text alone: with a step of 5, the third row would read 15. Just
    // the first "#" is replaced.
    const tooltip = skill.tooltip.replace('#', String(skill.step * (index + 1)));
    return fixedSkill(id, skill.name, skill.kind, skill.picture, tooltip, skill.firstId);
  }),
);

// The three lists share one range of ids, of which 1 to 50 and 51 to 60 are taken by the texts
// above. Ids must not meet, since byIdent keeps the later of two rows. Effects and buffs of one
// skill share their count too: for skill 2, "[0.003] 0.006" gives Buff 1 and Effect 2. A picture
// with a star goes to `shotIcon` in place of `effectIcon`.
writeTable('Skill', {
  Skill: byIdent([
    ...skills.map(({ id, name, type, kind, picture, buffPicture, effects, tooltip }) => ({
      ident: id,
      name,
      type,
      tooltip,
      icon: `SkillIcon/skill_${id}.png`,
      effectIcon: picture.endsWith('*') ? undefined : icon(picture),
      shotIcon: picture.endsWith('*') ? icon(picture) : undefined,
      effectBuffIcon: icon(buffPicture),
      Effect: numbered(
        effects.flatMap(({ isBuff }, index) =>
          isBuff ? [] : [[index + 1, { value: 1, damageType: kind }]],
        ),
      ),
      Buff: numbered(
        effects.flatMap(({ isBuff }, index) => (isBuff ? [[index + 1, { effectValue: 1 }]] : [])),
      ),
    })),
    ...enemySkills,
    ...gradedSkills,
  ]),
});

// Lists the growing skills alone; enemy and graded skills have no row here. The two entries under
// Level hold the plain value and the double one: skill 1 has 0.01 from level 1 and 0.02 at level
// 10 for its first effect. Buffs are not told apart here, as the number of the effect leads back
// to the table Skill.
writeTable('SkillUpgrade', {
  Skill: Object.fromEntries(
    skills.map(({ id, kind, effects, tooltip }) => [
      id,
      {
        skillId: id,
        type: kind,
        toolTip: tooltip,
        Effect: effects.map(({ value }, index) => ({
          effectId: index + 1,
          Level: [
            { level: 1, value1: value, value2: 0 },
            { level: 10, value1: 2 * value, value2: 0 },
          ],
        })),
      },
    ]),
  ),
});

// The keys of CARDS serve as both id and type of a card. Object.entries turns them into strings,
// hence the conversion back to numbers.
writeTable('SkillCard', {
  SkillCard: byIdent(
    Object.entries(CARDS).map(([id, [name, picture, desc]]) => ({
      ident: Number(id),
      name,
      icon: `SkillIcon/${picture}.png`,
      desc,
      type: Number(id),
    })),
  ),
});

// One card for each of the first levels, thirty for the last.
writeTable('SkillUpgradeCost', {
  Cost: Object.fromEntries(
    Array.from({ length: MAX_LEVEL }, (_, index) => {
      const level = index + 1;
      // Rounding up keeps the cost at 1 or more. Levels 1 to 11 cost one card, level 12 costs two,
      // level 50 ten and level 100 thirty.
      return [level, { level, cost: Math.ceil(30 * (level / MAX_LEVEL) ** 1.6) }];
    }),
  ),
});
