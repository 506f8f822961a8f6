import { OFFICIAL_FUNCTION } from '@/core/enum/TypeEnum';
import { byIdent, writeTable } from './second/writeTable';

/** Six ranks of ten classes each. The pictures of the offices count from the first. */
const FIRST = 50;
const RANKS = ['县尉', '都尉', '校尉', '中郎将', '将军', '上将军'];
const CLASSES = ['十阶', '九阶', '八阶', '七阶', '六阶', '五阶', '四阶', '三阶', '二阶', '一阶'];

/** What a rank brings with its first class: a field or a mine more, and with its last a general. */
const FUNCTIONS = [OFFICIAL_FUNCTION.FIELD_NUM, OFFICIAL_FUNCTION.ORE_NUM];
/** By country: Shu, Wu, Wei. */
const RECRUITS: Record<number, [number, number, number]> = {
  1: [14, 58, 40],
  3: [111, 148, 124],
};

const officers = RANKS.flatMap((rank, tier) =>
  CLASSES.map((name, step) => {
    const index = tier * CLASSES.length + step;
    const recruits = step === CLASSES.length - 1 ? RECRUITS[tier] : undefined;
    return {
      ident: FIRST + index,
      name: `${rank}·${name}`,
      prestige: Math.round(100 * index ** 2.2),
      needExp: 5 + 5 * index,
      salary: 2000 + 500 * Math.round(index ** 1.5),
      jade: tier < 2 ? 0 : (tier - 1) * 5,
      atkDamageRate: index / 400,
      defDamageRate: index / 400,
      Function:
        step === 0
          ? [{ funcType: FUNCTIONS[tier % 2], value: 2 + Math.floor(tier / 2) }]
          : undefined,
      Recruit: recruits?.map((generalId, country) => ({ countryType: country + 1, generalId })),
    };
  }),
);
writeTable('PrestigeCfg', { Officer: byIdent(officers) });
