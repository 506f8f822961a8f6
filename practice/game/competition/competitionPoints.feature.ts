import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { LOCAL_GOODS } from '../competition/competitionGoods';
import { competitionShop } from '../competition/competitionShop';

/** Shop for points of competitions on this server. */
export default competitionShop({
  activityType: ACTIVITY_TYPE.FULL_CUP_MATCHPOINT,
  name: '赛点兑换',
  purse: 'integral',
  goods: LOCAL_GOODS,
  history: Protocol.C_2_S_COMPETITION__EXCHANGEINFO,
  exchange: Protocol.C_2_S_COMPETITION_POINTS_EXCHANGE,
});
