import { RichText, Sprite } from '@/engine';
import { ArenaBattleItemView } from '@/modules/arena/ArenaBattleItemView';
import { ArenaBattleRichTextView } from '@/modules/arena/ArenaBattleRichTextView';
import { GreenButton, INK, ListRow, Note, RedButton } from '@/theme';

/** The text's own script shows whom a tapped name means. */
export default (
  <ListRow name="arena_battle_item" size={[536, 112]}>
    <ArenaBattleItemView />
    <node name="line" anchor={[0, 0.5]} color={INK.cream} x={-254} y={22}>
      <RichText fontSize={20} lineHeight={26} maxWidth={440} align="left" />
      <ArenaBattleRichTextView />
    </node>
    <node name="result" size={[64, 34]} x={222} y={26}>
      <Sprite sizing="custom" />
    </node>
    <Note name="time" size={18} align="left" x={-254} y={-32} />
    <GreenButton small text="#athletics.share#" size={[88, 44]} x={8} y={-30} click="onShare" />
    <GreenButton small text="#athletics.duel#" size={[88, 44]} x={108} y={-30} click="onDuel" />
    <RedButton small text="#athletics.battle#" size={[88, 44]} x={208} y={-30} click="onBattle" />
  </ListRow>
);
