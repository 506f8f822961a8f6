/*
 * Builds the screen from which a difficulty is entered. The left side has the master's figure
 * before a sun, with a couplet beside it; the right side has a panel with four difficulty rows.
 * The rows come from LevelItem, and the buttons for rules and ranking stand at the upper left.
 */
import { Align, BlockInput, BRUSH_FONT, Label, Picture } from '@/engine';
import { FieldFigure } from '@/modules/campaign/prefight/EnemyPicture';
import { EightTroopsEnterView } from '@/modules/eight_troops/EightTroopsEnterView';
import { CloseButton, GOLD_LETTERS, Panel, Part, RoundButton, Title } from '@/theme';
import { LevelItem } from './eight_troops_level_item';

/**
 * Two columns read from right to left: the first line stands at x -154 and the second at -200. A
 * width of 46 for letters of size 40 leaves room for one character per line, so the text runs
 * downwards, and the top anchor hangs both columns from y 300.
 */
const POEM = ['功盖三分国', '名成八阵图'];

/**
 * Rows are 104 high and 116 apart, which leaves gaps of 12: levels 1 to 4 stand at y 178, 62, -54
 * and -170.
 */
export default (
  <node name="eighttroops_enter_view" size="full">
    <EightTroopsEnterView />
    <BlockInput />
    {/* Moved until its own sun is beyond the edge: another one shines behind the master. */}
    <node name="land" size={[3200, 900]} x={370}>
      <Picture sizing="custom" path="images/campaign/bazhentu" />
    </node>
    <node size={[460, 460]} x={-412} y={40}>
      <Picture sizing="custom" path="ui/scenes/prefight/sun" />
    </node>
    <FieldFigure name="master" x={-412} y={-56} scale={1.72} />
    {POEM.map((line, index) => (
      <node anchor={[0.5, 1]} x={-154 - index * 46} y={300}>
        <Label
          fontFamily={BRUSH_FONT}
          fontSize={40}
          lineHeight={46}
          maxWidth={46}
          gradient={GOLD_LETTERS}
          outlineWidth={5}
          outlineColor={0x2d0806}
          text={line}
        />
      </node>
    ))}
    <Panel name="panel" size={[716, 530]} x={246} y={-36}>
      {[1, 2, 3, 4].map((level, index) => (
        <LevelItem level={level} y={178 - index * 116} />
      ))}
    </Panel>
    <Part part="ui/kit/titlePlaque" size={[330, 62]} x={246} y={262} />
    <Title text="八阵图" size={40} x={246} y={263} />
    <CloseButton name="close_btn" click="disposeSelf">
      <Align right={12} top={14} />
    </CloseButton>
    <RoundButton
      name="explain"
      colour="bronze"
      radius={29}
      icon="说明"
      caption="说明"
      x={-584}
      y={306}
      click="onExplain"
    />
    <RoundButton
      name="rank"
      colour="blue"
      radius={29}
      icon="排行"
      caption="#50100#"
      x={-500}
      y={306}
      click="onRank"
    />
  </node>
);
