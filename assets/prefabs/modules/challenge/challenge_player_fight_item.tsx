/*
 * Draws a fighter as a picture above a name plate, with a button for the whole item. `selected`
 * and `own` start hidden. `own` lies exactly over the plain plate, and `name` comes after both so
 * that it stays readable.
 */
import { Button, Sprite } from '@/engine';
import { ChallengePlayerView } from '@/modules/challenge/ChallengePlayerView';
import { Part, Seal, Text } from '@/theme';

export default (
  <node name="challenge_player_fight_item" size={[150, 130]}>
    <ChallengePlayerView />
    <node name="bg" size={[96, 96]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <node name="selected" size={[120, 120]} y={14} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/plate" size={[164, 34]} y={-42} />
    <Part part="ui/kit/goldTag" name="own" size={[164, 34]} y={-42} active={false}>
      <Seal text="我" size={[30, 30]} x={44} y={84} />
    </Part>
    <Text name="name" size={20} width={154} shrink y={-42} />
    <Button />
  </node>
);
