/*
 * Shows one battle as a text line under a row-wide button calling `onPlay`; `pressScale` 1 keeps
 * its size.
 */
import { Button, RichText } from '@/engine';
import { ChallengeBattleRowView } from '@/modules/challenge/ChallengeBattleRowView';

export default (
  <node name="challenge_battle_row" size={[500, 30]}>
    <ChallengeBattleRowView />
    <RichText fontSize={20} lineHeight={30} />
    <Button click="onPlay" pressScale={1} />
  </node>
);
