/*
 * Lists the stops of a tour through the protection views, where `first` brings the prestige goods
 * to an exact total by adding only the difference.
 */
import { tour, type Visitor } from '@test/tour/Stop';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';

const { PRESTIGE } = REWARD_GOODS_TYPE;

/** On the practice server; the client hears of his office. */
const withPrestige =
  (prestige: number) =>
  ({ lord }: Visitor) =>
    lord.goods.add(PRESTIGE, prestige - lord.goods.get(PRESTIGE));

export default tour(
  {
    see: 'PROTECT_VIEW',
    from: 'ARENA_VIEW',
    first: withPrestige(900_000),
    tap: 'btn_nobility',
  },
  { see: 'PROTECT_RULE_VIEW', from: 'PROTECT_VIEW', tap: 'rule_btn' },
  { see: 'OFFICER_VIEW', from: 'PROTECT_VIEW', tap: 'officer_explain' },
  {
    see: 'OFFICER_VIEW',
    as: 'rising',
    first: withPrestige(305_640),
    // Gives the role the same 305,640 that `first` puts into the goods, so both places agree.
    with: (role) => {
      role.prestige = 305_640;
      return [];
    },
  },
  { see: 'PROTECT_VIEW', as: 'offices', first: withPrestige(305_640) },
);
