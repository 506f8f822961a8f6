/*
 * Lays out a ranking row whose node names rank_icon, name_txt and integral_txt are the ones
 * RewardLegionRankItem looks up, so both must change together.
 */
import { ListRow, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { RewardLegionRankItem } from './RewardLegionRankItem';

/**
 * Ranking indexes count from 0, so index 0 gets picture 1.
 */
const MEDALS = [1, 2, 3].map((place) => `ui/scenes/war_result/medal/${place}`);

/** Row of one of a country's three best legions. */
export const LegionRow = (place: Place) => (
  <ListRow size={[336, 58]} {...place}>
    <RewardLegionRankItem _rankIconAry={MEDALS} />
    <Pic name="rank_icon" path="" size={[38, 38]} x={-140} />
    <Text name="name_txt" size={21} align="left" width={132} shrink x={-114} />
    <Value name="integral_txt" align="right" width={140} shrink x={154} />
  </ListRow>
);
