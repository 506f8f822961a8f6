/*
 * Entry of the battle log with a sign, the result, a time, a rich line, a number and a replay
 * button made of a green part, a text and a Button that calls onReplay.
 */
import { Button } from '@/engine';
import { LOST_PICTURE, WON_PICTURE } from '@/modules/arena/pictures';
import { TournamentBattleItemView } from '@/modules/tournament/TournamentBattleItemView';
import { ListRow, Note, Part, Rich, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * state1 and state2 hold the won and the lost picture in the same place, and both start active, so
 * one has to be hidden once the result is known.
 */
export default (
  <ListRow name="tournament_battle_item_ui" size={[286, 98]}>
    <TournamentBattleItemView />
    <Pic name="head" path="ui/sign/征战" size={[30, 30]} x={-120} y={28} />
    <Pic name="state1" path={WON_PICTURE} size={[56, 30]} x={-76} y={28} />
    <Pic name="state2" path={LOST_PICTURE} size={[56, 30]} x={-76} y={28} />
    <Note name="time" size={18} align="right" width={168} shrink x={132} y={28} />
    <Rich name="row_2" size={20} align="left" x={-134} y={-1} />
    <Text name="num" size={18} align="left" x={-134} y={-30} />
    <node name="battle" size={[70, 40]} x={98} y={-30}>
      <Part part="ui/kit/buttons/green/row/normal" size={[70, 36]} />
      <Text text="#6435#" size={18} outline={3} y={1} />
      <Button click="onReplay" />
    </node>
  </ListRow>
);
