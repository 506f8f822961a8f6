/*
 * Looks up the goods of a draw's record and announces them in a notice; both functions get the id
 * through `rewardIdOf`, so they name the same goods.
 */
import { rewardIdOf } from '@/cache/Appoint';
import type { AppointItem } from '@/network/protocol/ProtocolAppoint';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { NoticeUtil } from '@/utils/NoticeUtil';

/** Goods of a draw; the record contains their number. */
export const goodsOf = (record: AppointItem): CostInfoData =>
  getCostInfo(record.cost_type, rewardIdOf(record));

export const tellPrize = (record: AppointItem): void =>
  NoticeUtil.showReward(record.cost_type, rewardIdOf(record), record.value);
