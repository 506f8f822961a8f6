/*
 * Lays out one line of the ranking: the place, the name and the damage.
 */
import { WorldBossRankItemView } from '@/modules/world_boss/WorldBossRankItemView';
import { INK, Stripe, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The medals rank1 to rank3 and the written place share x -98, so they stand in for each other.
 * The name ends at -74 + 104 = 30 and the damage starts at 114 - 82 = 32; longer texts shrink.
 */
export default (
  <node name="world_boss_rank_item_ui" size={[240, 44]}>
    <WorldBossRankItemView />
    <Stripe size={[236, 40]} />
    <node name="rankIndex" x={-98}>
      <Text name="lbIndex" color={INK.sand} width={44} shrink />
    </node>
    {[1, 2, 3].map((place) => (
      <Pic name={`rank${place}`} path={`ui/scenes/rank/medal/${place}`} size={[28, 32]} x={-98} />
    ))}
    <Text name="lbName" size={19} align="left" width={104} shrink x={-74} />
    <Text name="lbHitValue" size={19} color={INK.gold} align="right" width={82} shrink x={114} />
  </node>
);
