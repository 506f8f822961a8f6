import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { GeneralJson } from '@/static_data/GeneralJson';
import type { Army } from '../../battle/Army';
import { armyOf } from '../../battle/armies';
import type { Player } from '../Player';
import { table } from '../table';

/** Name of the guard for each lady at her wedding. */
const GUARDS: Readonly<Record<number, string>> = {
  1: '吕布',
  2: '孙策',
  3: '曹丕',
  4: '曹操',
  5: '诸葛亮',
  6: '孙权',
  7: '孟获',
  9: '糜竺',
  10: '刘备',
  11: '马超',
  12: '钟会',
  13: '司马懿',
  14: '曹操',
  15: '张绣',
  16: '关羽',
  17: '孟获',
  18: '关平',
  19: '董卓',
  20: '吕布',
  21: '孙策',
  22: '曹丕',
  23: '曹丕',
  26: '曹操',
  27: '赵云',
  28: '马超',
  29: '夏侯惇',
  30: '贾诩',
  99: '司马懿',
  100: '张鲁',
  101: '张飞',
  102: '曹操',
  103: '孙权',
  104: '张角',
  106: '周瑜',
};
/** Level of the guard's lord, as a share of the player's level. */
const LOWER = 0.8;

const generals = Object.values(table(GeneralJson).json);

/** Army that the player has to beat for the wedding. */
export function guardOf(bride: number, { level }: Player, lords: readonly Player[]): Army {
  const lord = lords.findLast((one) => one.level <= level * LOWER) ?? lords[0];
  const army = armyOf(lord);
  const name = GUARDS[bride];
  const forms = generals.filter((row) => row.name === name);
  const guard = forms.findLast(({ qualityType }) => qualityType <= QUALITY_TYPE.QUALITY_5);
  const [first, ...others] = army.units;
  return {
    ...army,
    name,
    units: [{ ...first, name, generalId: guard?.ident ?? first.generalId }, ...others],
  };
}
