import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import type { RewardRow } from '@/static_data/RewardRow';
import type { TokenRow } from '@/static_data/TokenData';

/** Lowest level for recruiting a general with tokens. */
export const TOKEN_MERGE_LEVEL = 230;

/** Price of sold tokens of a kind. */
export const priceOfTokens = ({ jade }: Pick<TokenRow, 'jade'>, count: number): RewardRow => ({
  costType: REWARD_GOODS_TYPE.ORANGE_JADE,
  value: jade * count,
});
