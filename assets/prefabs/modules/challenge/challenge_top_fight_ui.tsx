/*
 * Draws the last rounds of the cup as boxes that close in on the winner at the centre. The `top_4`
 * heights lie midway between pairs of `top_8`: 237 between 182 and 292, 457 between 402 and 512.
 * Moving one level means recalculating the next.
 */
import { onScreen } from '@/core/common/onScreen';
import { ChallengeTopFightView } from '@/modules/challenge/ChallengeTopFightView';
import { Box, Level, spotsOf } from '@/modules/challenge/CupBracket';
import { Part, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <node name="challenge_top_fight_ui">
    <ChallengeTopFightView />
    <Pic path="ui/scenes/competition/platform" size={[720, 200]} {...onScreen(640, 610)} />
    <Level name="top_8" spots={spotsOf(74, [182, 292, 402, 512])} kind="seat" from={112} />
    <Level name="top_4" spots={spotsOf(222, [237, 457])} kind="fight" from={262} />
    <node name="top_2">
      <Box grown={1.25} {...onScreen(380, 352)} />
      <Box grown={1.25} {...onScreen(900, 352)} />
    </node>
    <node name="top_1">
      <Box grown={1.8} {...onScreen(640, 330)} />
    </node>
    <Part part="ui/kit/titlePlaque" size={[190, 54]} {...onScreen(640, 474)} />
    <Title text="#cup.grade.7#" size={34} {...onScreen(640, 473)} />
  </node>
);
