/*
 * Writes the people one can meet and the tables for their levels. Beauties and other people are
 * read from separate texts, because they fill different columns, and then merged into one list
 * sorted by id. A beauty's rank, from 0 to 3, sets her colour and how fast her effects grow. The
 * level tables hold one row for each pair of level and rank.
 */
import {
  CONFIDANT_NPC_TYPE as Kind,
  CONFIDANT_WOMEN_TYPE as Known,
  CONFIDANT_ICON_TYPE as Rank,
} from '@/core/enum/ConfidantEnum';
import { REWARD_GOODS_TYPE as Goods } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './writeTable';

const TOP_LEVEL = 100;
const RANKS = [Rank.TYPE_0, Rank.TYPE_1, Rank.TYPE_2, Rank.TYPE_3];
/**
 * Looked up by a beauty's rank, so the order must follow RANKS.
 */
const COLORS = ['#5fb2f2', '#3fc98c', '#b978f3', '#ffa63c'];

/**
 * Starts at 0 and includes the top level, which gives 101 entries; in the joined effect strings a
 * value's position is thus its level.
 */
const levels = Array.from({ length: TOP_LEVEL + 1 }, (_, level) => level);

/**
 * The beauties: id, name, picture | rank, the attack or defence that she raises, temperament
 * (1 gentle, 2 lively, 3 cool, 4 clever), favourite gift.
 */
const BEAUTIES = `
1 貂蝉 diaochan | 2 3 1 6
2 大乔 daqiao | 2 4 1 5
3 甄姬 zhenji | 2 5 3 9
4 蔡文姬 caiwenji | 1 3 4 5
5 黄月英 huangyueying | 1 6 4 0
6 孙尚香 sunshangxiang | 2 1 2 0
7 祝融 zhurong | 1 1 2 7
9 糜夫人 mifuren | 1 2 1 0
10 甘夫人 ganfuren | 0 4 1 4
11 王异 wangyi | 0 2 4 0
12 辛宪英 xinxianying | 1 6 4 0
13 张春华 zhangchunhua | 1 5 3 3
14 卞夫人 bianfuren | 0 4 1 0
15 邹氏 zoushi | 0 3 2 1
16 关银屏 guanyinping | 1 1 2 0
17 花蔓 huaman | 0 5 2 0
18 鲍三娘 baosanniang | 0 1 2 0
19 董白 dongbai | 0 2 2 2
20 吕玲绮 lvlingqi | 1 1 3 0
99 卑弥呼 beimihu | 3 3 3 8
100 张琪瑛 zhangqiying | 3 4 1 0
101 张星彩 zhangxingcai | 3 1 3 0
102 伏寿 fushou | 3 6 1 10
103 步练师 bulianshi | 3 2 1 0
104 张宁 zhangning | 3 5 2 0
106 小乔 xiaoqiao | 3 3 2 8
`;

/** Whom one meets besides: id, name, picture | what he gives: kind, amount, with the level | words. */
const PEOPLE = `
${Known.OLD_MAN} 月下老人 yuelao | 0 0 0 | 千里姻缘一线牵。
${Known.BUSINESS_START} 绸缎商 merchant_silk | ${Goods.COIN} 800 1 | 大人光临，小店顿生光彩，些许薄礼请笑纳。
${Known.BUSINESS_END} 粮商 merchant_grain | ${Goods.FOOD} 1000 1 | 今年收成好，送大人几车新粮。
${Known.RICH_START} 张员外 rich_zhang | ${Goods.GOLD} 5 0 | 老夫略备薄礼，大人莫要推辞。
${Known.RICH_END} 李员外 rich_li | ${Goods.GOLD} 8 0 | 家中设宴，还请大人赏光。
93 颍川荀氏 clan_xun | ${Goods.MILITARY} 300 1 | 荀氏愿为大人荐举贤才。
94 弘农杨氏 clan_yang | ${Goods.PRESTIGE} 20 0 | 四世三公之家，与大人结个善缘。
95 汝南袁氏 clan_yuan | ${Goods.COIN} 2000 1 | 袁氏门生故吏，遍于天下。
96 吴郡陆氏 clan_lu | ${Goods.PURPLE_JADE} 20 0 | 江东陆氏，久仰大人威名。
97 琅琊诸葛氏 clan_zhuge | ${Goods.MILITARY} 500 1 | 非淡泊无以明志，赠大人兵策一卷。
98 清河崔氏 clan_cui | ${Goods.PURPLE_JADE} 30 0 | 崔氏愿与大人世代通好。
${Known.BIG_RICH} 徐州糜氏 clan_mi | ${Goods.ORANGE_JADE} 20 0 | 糜家愿倾资相助，以成大业。
`;

const split = (rows: string) =>
  rows
    .trim()
    .split('\n')
    .map((row) => row.split(' | '));

/**
 * Splits the beauties by id alone: those from BEI_MI_HU on count as the terrace's.
 */
const tongQue = (id: number) => id >= Known.BEI_MI_HU;

/**
 * At rank 2 the first effect grows by 4 + 3 * 2 = 10 a level, the second by 6, and the added rate
 * is 3 / 20 = 0.15.
 */
const beauties = split(BEAUTIES).map(([who, what], index, all) => {
  const [ident, name, picture] = who.split(' ');
  const [iconType, attrType, temperaType, famousType] = what.split(' ').map(Number);
  const icon = `General/${picture}.jpg`;
  // parseInt reads the id at the start of the cell and ignores the name behind it, where Number
  // would give NaN. The order counts from 1 at this position, so beauties must be listed by rising
  // id; those before the terrace get 0.
  const firstOfTerrace = all.findIndex(([other]) => tongQue(Number.parseInt(other, 10)));
  return {
    ident: Number(ident),
    name,
    nameColor: COLORS[iconType],
    icon,
    filePath: icon,
    type: Kind.BEAUTY,
    iconType,
    attrType,
    effectValue: levels.map((level) => level * (4 + 3 * iconType)).join('|'),
    effectValue2: levels.map((level) => level * (2 + 2 * iconType)).join('|'),
    effectAddRate: (iconType + 1) / 20,
    temperaType,
    famousType,
    order: tongQue(Number(ident)) ? index - firstOfTerrace + 1 : 0,
  };
});

/**
 * These rows have no effects or order, but a gift and words instead. The ids written as enum
 * members become plain digits in the text before it is split.
 */
const people = split(PEOPLE).map(([who, what, talkDesc]) => {
  const [ident, name, picture] = who.split(' ');
  const [costType, costValue, multipyLv] = what.split(' ').map(Number);
  const icon = `General/${picture}.jpg`;
  return {
    ident: Number(ident),
    name,
    nameColor: '#fff0b0',
    icon,
    filePath: icon,
    type: Kind.PEOPLE,
    iconType: Rank.TYPE_0,
    costType,
    costValue,
    multipyLv,
    talkDesc,
  };
});

// Sorting is needed because the ids interleave: 93 to 98 are people, yet beauties lie on both
// sides. The spread makes a new array, so the sort leaves the two sources as they are.
writeTable('Women', { Woman: byIdent([...beauties, ...people].sort((a, b) => a.ident - b.ident)) });

// Every level of every rank, the top level last.
writeTable('WomanLevel', {
  Effect: levels.slice(1).flatMap((level) =>
    RANKS.map((levelType) => ({
      level,
      levelType,
      exp: Math.round(8 * level ** 1.6 * (1 + levelType / 4)),
    })),
  ),
});
// Unlike WomanLevel this includes level 0, with effect 0. At level 100 and rank 2 the effect is
// 100 * 4 / 4000 = 0.1.
writeTable('WifeEffect', {
  Effect: levels.flatMap((level) =>
    RANKS.map((levelType) => ({ level, levelType, effect: (level * (2 + levelType)) / 4000 })),
  ),
});
