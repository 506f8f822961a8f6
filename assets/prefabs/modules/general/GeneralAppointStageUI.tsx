/*
 * Lays out a stage at the left, with a banner row above two scrolling rows of posts, and a board
 * at the right. The board has two headers at the same place: the first with an activation button
 * is shown at the start, the second with levels and bonuses is inactive. The view gets four
 * prefabs for the banner and the kinds of posts and has to fill the empty containers.
 */
import { Layout } from '@/engine';
import { GeneralAppointStageView } from '@/modules/general/stage/GeneralAppointStageView';
import {
  GoldButton,
  Heading,
  INK,
  LoneFrame,
  Note,
  Part,
  PictureFrame,
  Plate,
  Rich,
  RoundButton,
  ScrollArea,
  Text,
  Title,
  Value,
} from '@/theme';
import last from './stage/general_last_pos_ui';
import post from './stage/general_open_pos_ui';
import wait from './stage/general_wait_pos_ui';
import banner from './stage/top_general_ui';

/** The middles of the stage and of the board beside it. */
const STAGE = -154;
/**
 * The board is 304 wide and so spans 304 to 608, just inside the half width of 612. The rows of
 * posts end at -154 + 427 = 273, which leaves 31 units between them.
 */
const BOARD = 456;
/**
 * Left edge of the texts within the board, 22 units in from its border at -152. The property line
 * uses it too, so a change moves both.
 */
const LEFT = -130;

/**
 * What sets one row of posts apart from the other; their size and layout are the same.
 */
interface RowProps {
  /**
   * Becomes the name of the node, by which the otherwise equal rows and their bodies can be told
   * apart.
   */
  name: 'main_general' | 'adviser';
  /**
   * Split into characters and joined with line breaks, so that it reads downwards: two characters
   * give two lines.
   */
  title: string;
  /**
   * Middle of the row. The bodies are 196 high and stand at -164 and 38, which is 202 apart and
   * leaves 6 units between them.
   */
  y: number;
}

/** A row of posts, and at its left what they are called. */
const Row = ({ name, title, y }: RowProps) => (
  <node name={name} x={STAGE} y={y}>
    <ScrollArea name="body" size={[854, 196]} horizontal spacing={0} />
    <Plate size={[34, 84]} x={-440} y={-48} />
    <Text text={[...title].join('\n')} size={23} color={INK.heading} x={-440} y={-48} />
    <node name="btn_qt005" x={-438} y={16} scale={0.4} angle={-90} />
  </node>
);

/**
 * Two nodes are called level, one inside header_2/stage and one directly in header_2, so a search
 * by name alone is ambiguous. The body of the property list has no height and is anchored at its
 * top, so it grows downwards as lines are added. The inactive property_item is as wide as that
 * body, 268.
 */
export default (
  <node name="GeneralAppointStageUI" size={[1224, 568]}>
    <GeneralAppointStageView
      _preTopGeneralItem={banner}
      _preOpenGeneralPos={post}
      _preWaitGeneralPos={wait}
      _preLastGeneralPos={last}
    />
    <LoneFrame />
    <PictureFrame picture="ui/scenes/stage/terrace" size={[1240, 634]} y={25} />
    <node name="top" size={[704, 150]} x={STAGE} y={236}>
      <Layout type="horizontal" spacing={36} />
    </node>
    <Part part="ui/kit/panelPlain" name="board" size={[304, 610]} x={BOARD} y={25} />
    <node name="header_1" x={BOARD} y={46}>
      <Title text="点将台" size={36} y={238} />
      <Rich name="tips" size={22} width={250} lineHeight={34} y={164} />
      <GoldButton name="btn_active" text="#7472#" size={[200, 56]} y={82} click="onActivate" />
    </node>
    <node name="header_2" x={BOARD} y={46} active={false}>
      <node name="stage">
        <Title text="点将台" size={36} align="left" x={LEFT} y={238} />
        <Value name="level" size={26} align="left" x={4} y={236} />
      </node>
      <Rich name="attack" align="left" x={LEFT} y={200} />
      <Rich name="def" align="left" x={LEFT} y={172} />
      <Rich name="count" align="left" x={LEFT} y={144} />
      <Rich name="level" align="left" x={LEFT} y={116} />
      <GoldButton name="up" text="#5539#" size={[200, 54]} y={70} />
    </node>
    <RoundButton
      name="btn_explain"
      radius={17}
      icon="说明"
      x={BOARD + 118}
      y={284}
      click="onExplain"
    />
    <node name="property_item" size={[268, 31]} active={false}>
      <Note name="title" size={20} align="left" x={LEFT} />
      <Text name="value" size={22} color={INK.gold} align="right" x={128} />
    </node>
    <node name="bottom">
      <node name="property" x={BOARD} y={30}>
        <Heading text="#7473#" width={276} y={18} />
        <node name="body" size={[268, 0]} anchor={[0.5, 1]} y={-4}>
          <Layout type="vertical" fits />
        </node>
      </node>
      <Row name="main_general" title="主将" y={-164} />
      <Row name="adviser" title="军师" y={38} />
    </node>
  </node>
);
