/*
 * Lays out one reward cell with icon, amount and a small rate mark. TeamRewardItem gets the rate
 * pictures as a list whose index runs one ahead of the picture number: entry 1 is rate/0, entry 5
 * is rate/4.
 */
import { Picture, Sprite } from '@/engine';
import { TeamRewardItem } from '@/modules/troop_team/TeamRewardItem';
import { Part, Value } from '@/theme';

/** Frames, which show the probability from the second on. */
const RATES = ['', ...[0, 1, 2, 3, 4].map((rate) => `ui/scenes/troop_team/rate/${rate}`)];

/**
 * The amount is aligned right at x 33 and shrinks beyond a width of 68, so long numbers stay
 * inside the cell of 76.
 */
export default (
  <Part part="ui/kit/cells/3" name="team_rewardItem" size={[76, 76]}>
    <TeamRewardItem _rateFrames={RATES} />
    <node name="icon" size={[64, 64]}>
      <Sprite sizing="custom" />
    </node>
    <Value name="num" size={21} align="right" outline={4} x={33} y={-26} width={68} shrink />
    <node name="rate" size={[52, 26]} x={-16} y={30}>
      <Picture sizing="custom" />
    </node>
  </Part>
);
