import { SoldierType } from '@/core/enum/ServerRetEnum';
import { byIdent, writeTable } from './second/writeTable';

/**
 * The arms: type, id of the plain soldier, weapon | the names of levels 0 to 6 | the six rates of level
 * 0 (attack and defence of leadership, force, intellect) | what they are good at.
 */
const ARMS = `
1 1 sword | 刀盾兵 重刀兵 精锐刀盾 大戟士 虎卫军 陷阵营 无当飞军 | 0.8 1.2 0.9 1.1 0.6 0.8 | 执刀持盾，立于阵前，善于抵挡。
2 3 spear | 长枪兵 重枪兵 精锐长枪 拒马枪兵 丹阳兵 白耳兵 青州兵 | 1.0 1.0 1.1 0.9 0.6 0.7 | 长枪如林，专克骑兵。
3 10 bow | 弓箭手 重弓手 精锐弓手 神射手 大黄弓 先登死士 解烦军 | 1.1 0.7 0.8 0.7 1.0 0.9 | 引弓远射，立于后阵。
4 11 lance | 轻骑兵 重骑兵 精锐骑兵 突骑兵 西凉铁骑 白马义从 虎豹骑 | 1.0 0.9 1.3 0.9 0.6 0.6 | 来去如风，冲阵破敌。
5 12 crossbow | 弩兵 连弩兵 精锐连弩 床弩兵 元戎弩 霹雳车 诸葛神弩 | 0.9 0.8 0.7 0.7 1.3 1.1 | 机括连发，以智取胜。
`;

/** Skins: id, soldier that they dress (0: any), kind of skin, file, name, words. */
const SKINS = `
901 1 SKIN sword_black 玄甲刀盾 一身玄甲，夜行无声。
902 3 SKIN spear_green 青龙枪卫 枪缨如龙，随将出征。
903 10 SKIN bow_purple 落星弓手 箭若流星，坠于敌阵。
904 11 SKIN lance_red 赤焰骑 红袍烈马，望之如火。
905 12 BOX crossbow_ochre 鎏金连弩 鎏金弩机，来自兵魂宝箱。
906 11 BOX lance_black 玄甲重骑 人马具装，来自兵魂宝箱。
907 0 BOX sword_ochre 羽林仪仗 羽林卫的仪仗，任何兵种皆可穿戴。
`;

const LIVERIES = ['teal', 'teal', 'green', 'green', 'red', 'purple', 'black'];
const RATES = [
  'leaderAtkRate',
  'leaderDefRate',
  'strengthAtkRate',
  'strengthDefRate',
  'intellectAtkRate',
  'intellectDefRate',
];
/** How much better each level fights than the one before. */
const GROWTH = 0.12;
/** The level from which reinforcement leads on. */
const FIRST_REINFORCED = 4;

const lines = (table: string) => table.trim().split('\n');

const soldiers = lines(ARMS).flatMap((line) => {
  const [head, names, rates, content] = line.split(' | ');
  const [type, plainId, weapon] = head.split(' ');
  return names.split(' ').map((name, level) => ({
    ident: level ? Number(type) * 100 + level : Number(plainId),
    name,
    type: Number(type),
    level,
    isSkin: SoldierType.SOLDIER_NONE,
    connectSoldier: 0,
    file: `${weapon}_${LIVERIES[level]}`,
    fillType: 1,
    Content: [{ content }],
    ...Object.fromEntries(
      rates
        .split(' ')
        .map((rate, index) => [
          RATES[index],
          Math.round(Number(rate) * (1 + GROWTH * level) * 100) / 100,
        ]),
    ),
  }));
});

const skins = lines(SKINS).map((line) => {
  const [ident, dressed, kind, file, name, content] = line.split(' ');
  const arm = soldiers.find((row) => row.ident === (Number(dressed) || 1))!;
  return {
    ...arm,
    ident: Number(ident),
    name,
    level: 0,
    isSkin: kind === 'BOX' ? SoldierType.SOLDIER_BOX : SoldierType.SOLDIER_SKIN,
    connectSoldier: Number(dressed),
    file,
    Content: [{ content }],
  };
});

writeTable('Soldier', { Soldier: byIdent([...soldiers, ...skins]) });

/** The materials of the elite instances, for the steps to level 5 and to level 6. */
const STONES = [
  [20, 32],
  [50, 51],
  [52, 54],
];

writeTable('ReinforcedSoldier', {
  Reinforced: soldiers
    .filter((row) => row.level >= FIRST_REINFORCED)
    .flatMap((row) => {
      const next = soldiers.find(
        (other) => other.type === row.type && other.level === row.level + 1,
      );
      const step = row.level - FIRST_REINFORCED;
      const stones = STONES[(row.type + step) % STONES.length];
      return next
        ? {
            oriId: row.ident,
            toId: next.ident,
            Item: stones.map((ident, index) => ({
              ident,
              num: (30 + 20 * index) * (1 + 2 * step),
            })),
          }
        : [];
    }),
});
