/*
 * Lays out one line of the ranking: place, player, server, level and country. The medal and the
 * country flag have no picture here; the candidates go to EightTroopsRankItem as two lists of
 * paths. The rank text and the medal share x -346, so showing both would overlap them.
 */
import { Sprite } from '@/engine';
import { EightTroopsRankItem } from '@/modules/eight_troops/EightTroopsRankItem';
import { Stripe, Text } from '@/theme';

/**
 * Ordered by place: index 0 holds the picture for place 1.
 */
const MEDALS = [1, 2, 3].map((place) => `ui/scenes/prefight/rank/${place}`);
/**
 * The order shu, wu, wei sets which index stands for which flag, so reordering would change the
 * flags shown.
 */
const FLAGS = ['shu', 'wu', 'wei'].map((country) => `ui/scenes/eight_troops/flag/${country}`);

export default (
  <node name="eight_troops_rank_item" size={[780, 52]}>
    <EightTroopsRankItem _rankFrames={MEDALS} _counrtyFrames={FLAGS} />
    <Stripe name="bg" size={[780, 52]} />
    <Text name="rank" size={22} x={-346} />
    <node name="medal" size={[44, 44]} x={-346}>
      <Sprite sizing="custom" />
    </node>
    <Text name="player_name" size={21} x={-196} width={228} shrink />
    <Text name="server_name" x={20} width={180} shrink />
    <Text name="level" x={180} />
    <node name="country" size={[32, 40]} x={284}>
      <Sprite sizing="custom" />
    </node>
    <Text name="country_name" x={330} />
  </node>
);
