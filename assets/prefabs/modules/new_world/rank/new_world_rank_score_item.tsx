/*
 * Builds a row of the score rewards, whose right end shows one of three things at x 260: a text
 * for a score not reached, a stamp or the button for taking the reward. The stamp and the button
 * start hidden. The grounds waiting, got and ready lie over each other in the same way.
 */
import { Rewards } from '@/modules/new_world/rank/Rewards';
import { ScoreRewardItem } from '@/modules/new_world/rank/ScoreRewardItem';
import { GoldButton, INK, OfferState, Pulse, Stamp, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './reward_cell';

const SIZE = [726, 84] as const;
/**
 * Larger than the row by 13 at each side and 12 above and below, which leaves room for the glow
 * around it.
 */
const GLOWING = [752, 108] as const;
const OFFERS = 'ui/scenes/offers';

export default (
  <node name="new_world_rank_score_item" size={SIZE}>
    <ScoreRewardItem _cell={cell} />
    <node name="ground">
      <Pic name="waiting" path={`${OFFERS}/rowWaiting`} size={SIZE} />
      <Pic name="got" path={`${OFFERS}/rowGot`} size={SIZE} />
      <node name="ready">
        <Pic path={`${OFFERS}/rowLight`} size={GLOWING}>
          <Pulse />
        </Pic>
        <Pic path={`${OFFERS}/rowReady`} size={GLOWING} />
      </node>
      <OfferState />
    </node>
    <Text name="lb_tag" text="#17225#" align="left" x={-336} />
    <Title name="lb_num" size={40} width={124} x={-188} y={1} />
    <Rewards x={-112} />
    <Text name="d1102" text="未达成" size={22} color={INK.sand} x={260} />
    <Stamp name="stamp" text="#new.city.battle.help.text114#" x={260} active={false} />
    <GoldButton name="btn_get_reward" text="#127#" size={[140, 54]} x={260} active={false} />
  </node>
);
