import { rewardIdOf } from '@/cache/Appoint';
import type { AppointItem } from '@/network/protocol/ProtocolAppoint';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** What a draw has brought; how much of it stands in the record. */
export const goodsOf = (record: AppointItem): CostInfoData =>
  StaticDataUtil.getCostInfo(record.cost_type, rewardIdOf(record));

export const tellPrize = (record: AppointItem): void =>
  NoticeUtil.showReward(record.cost_type, rewardIdOf(record), record.value);
