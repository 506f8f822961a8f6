/*
 * Lays out one row of the rewards by rank: a medal or strip for the place, the name of the place
 * and the reward cells, made from _cellPrefab.
 */
import { RewardRow, Rewards, ROW } from '@/modules/world_boss/RewardRow';
import { WorldBossRankRewardRowView } from '@/modules/world_boss/WorldBossRankRewardRowView';
import { INK, Part, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './world_boss_reward_item_ui';

/**
 * Makes both the medal nodes and the names in _medals, so the two lists cannot drift apart.
 */
const PLACES = [1, 2, 3];

/**
 * The strip "own" has the full size of a row and comes before the medals and texts. The three
 * medals lie on one spot, so at most one should be visible.
 */
export default (
  <RewardRow name="world_boss_rank_row_ui">
    <WorldBossRankRewardRowView
      _cellPrefab={cell}
      _medals={PLACES.map((place) => `medal_${place}`)}
    />
    <Part part="ui/kit/listRowOwn" name="own" size={[ROW.width, ROW.height]}>
      <Text text="#tournament.place#" size={20} x={236} />
      <Title name="rank" size={42} color={INK.gold} x={312} y={1} />
    </Part>
    {PLACES.map((place) => (
      <Pic
        name={`medal_${place}`}
        path={`ui/scenes/rank/medal/${place}`}
        size={[38, 44]}
        x={-316}
      />
    ))}
    <Text name="name" size={22} outline={3} align="left" width={168} shrink x={-284} />
    <Rewards x={-130} />
  </RewardRow>
);
