/*
 * Lays out a general's name, level and attributes as numbered rows for GeneralInfoUI, which
 * receives their paths. Each row carries a GeneralAttrItem and a value node `lbVal`; some also
 * have a title `lbTitle`. Row 5 adds a CountUp and the level a LevelLeap. `headNode`, with the
 * figure and side buttons, starts inactive.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { BRUSH_FONT, Label, Picture, Sprite } from '@/engine';
import { CountUp } from '@/modules/general/com/CountUp';
import { GeneralAttrItem } from '@/modules/general/com/GeneralAttrItem';
import { GeneralInfoUI } from '@/modules/general/com/GeneralInfoUI';
import { SideButtons } from '@/modules/general/com/SideButtons';
import { LevelLeap } from '@/modules/general/drill/LevelLeap';
import { INK, Note, RoundButton, Stripe, Text } from '@/theme';

/**
 * Paths of the row nodes, with position in the array equal to node name. The nodes stand in
 * another order below, 8 before 6 and 7, which does no harm because they are found by path. Rows 6
 * and 7 are inactive and unstyled, but they must exist for their paths to resolve.
 */
const ROWS = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((row) => `listLayout/${row}`);
/** The middle of the board at the right. */
const BOARD = 420;

/**
 * One of three tiles side by side: 110 wide at a pitch of 116, they span -171 to 171 about the
 * board's middle with gaps of 6. The icon ends at -19, so title and value start at -14; the value
 * shrinks to 64 and ends at 50, inside the tile's edge at 55.
 */
const Stat = ({ name, icon, x }: { name: string; icon: string; x: number }) => (
  <node name={name} size={[110, 48]} x={BOARD + x} y={136}>
    <GeneralAttrItem />
    <Stripe size={[110, 48]} />
    <node size={[30, 30]} x={-34}>
      <Picture sizing="custom" path={`ui/scenes/stats/${icon}`} />
    </node>
    <Note name="lbTitle" size={17} align="left" x={-14} y={12} />
    <Text name="lbVal" size={22} width={64} shrink align="left" x={-14} y={-10} />
  </node>
);

/**
 * Effects of a drill, on the board of the drill field. The general's figure stands on the field
 * itself.
 */
export default (
  <node name="drill_info_node">
    <GeneralInfoUI _rows={ROWS} />
    <node name="headNode" active={false}>
      <node name="iconSp">
        <GeneralFigure />
        <node name="figure">
          <Sprite />
        </node>
      </node>
      <SideButtons />
    </node>
    <RoundButton name="btInfo" radius={13} icon="说明" x={BOARD + 164} y={98} click="onSource" />
    <node name="listLayout">
      <node name="0" x={BOARD - 168} y={212}>
        <GeneralAttrItem />
        <node name="lbVal" anchor={[0, 0.5]}>
          <Label fontFamily={BRUSH_FONT} fontSize={36} maxWidth={132} shrink />
        </node>
      </node>
      <node name="1" x={BOARD + 26} y={210}>
        <GeneralAttrItem />
        <node name="lbVal" anchor={[1, 0.5]} color={INK.gold}>
          <Label fontSize={24} />
          <LevelLeap />
        </node>
        <Text text="级" size={22} color={INK.gold} align="left" x={3} />
      </node>
      <Stat name="2" icon="leader" x={-116} />
      <Stat name="3" icon="attack" x={0} />
      <Stat name="4" icon="mental" x={116} />
      <node name="5" x={BOARD - 168} y={98}>
        <GeneralAttrItem />
        <CountUp />
        <Note name="lbTitle" size={19} align="left" />
        <Text name="lbVal" size={21} color={INK.gold} align="left" x={46} />
      </node>
      <node name="8" x={BOARD + 14} y={98}>
        <GeneralAttrItem />
        <Note name="lbTitle" size={19} align="left" />
        <Text name="lbVal" size={21} align="left" x={46} />
      </node>
      {['6', '7'].map((name) => (
        <node name={name} active={false}>
          <GeneralAttrItem />
          <Text name="lbVal" />
        </node>
      ))}
    </node>
  </node>
);
