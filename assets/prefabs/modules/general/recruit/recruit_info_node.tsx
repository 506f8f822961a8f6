/*
 * Lays out a recruit's figure and horse with a name board, a board of values and a skill below.
 * The root component gets the paths of the value rows, and the rows from 2 to 8 carry a
 * GeneralAttrItem of their own. The horse picture and the figure start at opacity 0, so they stay
 * invisible until it is raised. headNode is shifted by 142 and 56 and iconSp takes the same
 * amounts back, which keeps the figure centred on the root; changing one without the other moves
 * the picture.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Mask, Picture, Sprite } from '@/engine';
import { CountUp } from '@/modules/general/com/CountUp';
import { GeneralAttrItem } from '@/modules/general/com/GeneralAttrItem';
import { GeneralInfoUI } from '@/modules/general/com/GeneralInfoUI';
import { NameBoard } from '@/modules/general/com/NameBoard';
import { SideButtons } from '@/modules/general/com/SideButtons';
import { RecruitHorse } from '@/modules/general/recruit/RecruitHorse';
import { INK, Note, Part, RoundButton, Text, Title, ValueBand, Well } from '@/theme';

/**
 * Gives listLayout/0 to listLayout/8. The name of a row is its index in this list, so renaming a
 * child of listLayout breaks the match.
 */
const ROWS = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((row) => `listLayout/${row}`);
/** The board with the values, below the figure. */
const VALUES = { size: [650, 88], x: -150, y: -234 } as const;

/**
 * One value on the board with its icon. The x counts from the board's middle at -150, so -40, 60,
 * 160 and 260 end up at -190, -90, 10 and 110. That step of 100 equals the width of the node, so
 * neighbours touch without overlapping. The label names lbTitle and lbVal repeat from row to row,
 * and the parent's name tells them apart.
 */
const Stat = ({ name, icon, x }: { name: string; icon: string; x: number }) => (
  <node name={name} size={[100, 62]} x={VALUES.x + x} y={VALUES.y}>
    <GeneralAttrItem />
    <node size={[34, 34]} x={-28}>
      <Picture sizing="custom" path={`ui/scenes/stats/${icon}`} />
    </node>
    <Note name="lbTitle" align="left" x={-6} y={15} />
    <Text name="lbVal" size={25} width={60} shrink align="left" x={-6} y={-13} />
  </node>
);

/** Details of a recruit, fewer than for the player's own generals. */
export default (
  <node name="recruit_info_node" size={[1224, 568]}>
    <GeneralInfoUI _rows={ROWS} />
    <node name="headNode" x={142} y={56}>
      <node name="iconSp" size={[1232, 576]} x={-142} y={-56}>
        <Mask />
        <GeneralFigure />
        <node name="horse" x={-36} y={-32}>
          <RecruitHorse />
          <node name="picture" size={[380, 500]} opacity={0}>
            <Sprite sizing="custom" />
          </node>
        </node>
        <node name="figure" size={[502, 657]} anchor={[0.5, 0]} x={-147} y={-312} opacity={0}>
          <Sprite sizing="custom" />
        </node>
        <Part part="ui/kit/shade" size={[1232, 170]} y={-203} scale={[1, -1]} opacity={200} />
      </node>
      <SideButtons />
    </node>
    <Well {...VALUES} />
    <Well {...VALUES} />
    <RoundButton name="btInfo" radius={15} icon="说明" x={158} y={-170} click="onSource" />
    <node name="listLayout">
      <NameBoard />
      <Stat name="2" icon="leader" x={-40} />
      <Stat name="3" icon="attack" x={60} />
      <Stat name="4" icon="mental" x={160} />
      <ValueBand name="5" x={-148} y={-164} width={420}>
        <GeneralAttrItem />
        <CountUp />
        <Title name="lbTitle" size={29} x={-84} />
        <Text name="lbVal" size={36} color={INK.gold} outline={4} outlineColor={0x5a130d} x={46} />
      </ValueBand>
      <node name="6" x={VALUES.x - 280} y={VALUES.y}>
        <GeneralAttrItem />
        <Title name="lbVal" size={29} width={136} align="left" x={44} y={15} />
        <Part part="ui/kit/cells/6" name="skillBtn" size={[66, 66]} />
      </node>
      <node name="7" x={VALUES.x - 234} y={VALUES.y - 18}>
        <GeneralAttrItem />
        <Note text="Lv." align="left" />
        <Text name="lbVal" align="left" x={28} />
      </node>
      <Stat name="8" icon="soldiers" x={260} />
    </node>
    <node name="skillIcon" size={[58, 58]} x={VALUES.x - 280} y={VALUES.y}>
      <Sprite sizing="custom" />
    </node>
  </node>
);
