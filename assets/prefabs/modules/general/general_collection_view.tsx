/*
 * Lays out the full-screen collection: a stage for the figure with an arrow on either side, and a
 * board at the right with name, attributes, skill and troops. CollectionGeneralUI gets the item
 * prefab, and generalLayout starts without children. The arrows and the bonus button name their
 * handlers as strings, which must follow when a handler is renamed.
 */
import { BlockInput, Picture, RichText, Sprite } from '@/engine';
import { CollectionGeneralUI } from '@/modules/general/skin/CollectionGeneralUI';
import {
  ArrowButton,
  GreenButton,
  HeadBar,
  Heading,
  INK,
  Note,
  Panel,
  Part,
  Rich,
  Stripe,
  Text,
  Title,
  Tooltip,
} from '@/theme';
import item from './skin/collection_general_item';

/** The middle of the board at the right. */
const BOARD = 452;
/**
 * Width of the content on the board, which leaves 23 units free on either side of the 350-wide
 * panel.
 */
const WIDTH = 304;
/**
 * Left edge of the content, -152, measured from the middle of the board. It suits children of
 * nodes that already stand at BOARD, and -LEFT is the right edge.
 */
const LEFT = -WIDTH / 2;

interface ValueProps {
  text: string;
  icon: string;
  /**
   * Names the value node; the growth node adds Inc, so leader also yields leaderInc.
   */
  name: string;
  /**
   * Has to match the y of one of the stripes, which are drawn separately.
   */
  y: number;
}

/** An attribute and how fast it grows. */
const Value = ({ text, icon, name, y }: ValueProps) => (
  <>
    <node size={[32, 32]} x={LEFT + 20} y={y}>
      <Picture sizing="custom" path={`ui/scenes/stats/${icon}`} />
    </node>
    <Note text={text} align="left" x={LEFT + 42} y={y} />
    <Rich name={name} size={22} align="left" x={LEFT + 90} y={y} />
    <Rich name={`${name}Inc`} size={20} align="right" x={-LEFT - 6} y={y} />
  </>
);

/**
 * The arrows at -612 and 246 enclose the figure, whose place at -185 is close to their midpoint of
 * -183. The army node is anchored at its right edge, so longer text extends to the left and stays
 * on the board. The tooltip is wider than the board and is therefore moved 60 units to the left.
 */
export default (
  <node name="general_collection_view" size="full">
    <CollectionGeneralUI _itemPrefab={item} />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/collection/hall" />
    </node>
    <node name="generalLayout" x={-185} y={-2} />
    <ArrowButton name="btnLeft" left x={-612} y={-12} click="onLeft" />
    <ArrowButton name="btnRight" x={246} y={-12} click="onRight" />
    <Panel name="board" size={[350, 636]} x={BOARD} y={-30} />
    <node name="midBar" x={BOARD}>
      <Title name="name" size={32} width={WIDTH} y={248} />
      <Text
        name="desc"
        text="翻到所穿之装，可见其详。"
        width={WIDTH}
        lineHeight={28}
        color={INK.sand}
        y={178}
      />
    </node>
    <node name="statusNode" x={BOARD}>
      <Heading text="#76#" width={WIDTH + 8} y={112} />
      <Note text="#2548#" size={20} align="right" x={-LEFT - 6} y={112} />
      {[68, 24, -20].map((y) => (
        <Stripe size={[WIDTH, 40]} y={y} />
      ))}
      <Value text="#1790#" icon="leader" name="leader" y={68} />
      <Value text="#1791#" icon="attack" name="attack" y={24} />
      <Value text="#1792#" icon="mental" name="mental" y={-20} />
      <Heading text="#11138#" width={WIDTH + 8} y={-64} />
      <Part part="ui/kit/cells/6" size={[60, 60]} x={LEFT + 32} y={-118} />
      <node name="skillIcon" size={[52, 52]} x={LEFT + 32} y={-118}>
        <Sprite sizing="custom" />
      </node>
      <Title name="skill" size={28} width={200} align="left" x={LEFT + 76} y={-118} />
      <Heading text="兵种" width={WIDTH + 8} y={-174} />
      <Text name="profess" size={22} color={INK.gold} align="left" x={LEFT + 6} y={-212} />
      <node name="army" anchor={[1, 0.5]} x={-LEFT} y={-212}>
        <RichText fontSize={20} />
      </node>
    </node>
    <GreenButton
      name="btnInc"
      text="图鉴加成"
      size={[220, 58]}
      x={BOARD}
      y={-282}
      click="onBonus"
    />
    <Tooltip name="tipsNode" size={[360, 150]} x={BOARD - 60} y={0} active={false}>
      <Text name="label" width={320} lineHeight={30} />
    </Tooltip>
    <HeadBar title="图鉴" y={330} close="btnClose" onClose="disposeSelf" />
  </node>
);
