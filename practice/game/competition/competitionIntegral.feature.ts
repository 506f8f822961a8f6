import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CROSS_GOODS } from '../competition/competitionGoods';
import { competitionShop } from '../competition/competitionShop';

/** Shop for points of competitions between servers. */
export default competitionShop({
  activityType: ACTIVITY_TYPE.FULL_CUP_INTEGRAL,
  name: '积分兑换',
  purse: 'point',
  goods: CROSS_GOODS,
  history: Protocol.C_2_S_COMPETITION__EXCHANGEINTERGRALINFO,
  exchange: Protocol.C_2_S_COMPETITION_INTERGRAL_EXCHANGE,
});
