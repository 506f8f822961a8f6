/*
 * Builds the second feast page, inactive at the start: the bonuses of two levels side by side,
 * four treasures with their stock, and a row for the cost entries. SeniorFeast gets the cost
 * prefab and lists of node paths, made from the same constants as the nodes so that the two stay
 * in step.
 */
import { Layout, Sprite } from '@/engine';
import { SeniorFeast } from '@/modules/general/feast/SeniorFeast';
import { GoldButton, INK, ListRow, Note, Panel, Stamp, Text } from '@/theme';
import costItem from './GeneralFeastCostItem';

const GAIN = 0x11cf6f;
/**
 * Distance between treasure centres; the spacing of the cost row is derived from it too.
 */
const STEP = 250;
/**
 * Numbers in the node names, not positions: costNode4 is the first column, at x -312.
 */
const TREASURES = [4, 5, 6, 7];
const PLATE = [180, 52] as const;
/**
 * Shared height of the plates; stock is written 13 below it and the cost row lies 11 above it.
 */
const PLATES_Y = -203;

/** Names and places of the four bonuses of a level, two in a row. */
const BONUSES = [
  { text: '#1789#', x: -61, y: -10, half: 59 },
  { text: '#1790#', x: 72, y: -10, half: 48 },
  { text: '#1791#', x: -61, y: -42, half: 59 },
  { text: '#1792#', x: 72, y: -42, half: 48 },
];

/**
 * Numbers its four labels from first, giving attrLb0 to attrLb3 or attrLb4 to attrLb7. Each
 * caption starts at x - half and its value ends at x + half.
 */
const Bonuses = ({ first, color = INK.cream }: { first: number; color?: number }) => (
  <>
    {BONUSES.map(({ text, x, y, half }, index) => (
      <>
        <Note text={text} size={19} align="left" x={x - half} y={y} />
        <Text name={`attrLb${first + index}`} color={color} align="right" x={x + half} y={y} />
      </>
    ))}
  </>
);

/**
 * Must use the same first as the Bonuses inside that node, otherwise the paths point to labels
 * that don't exist.
 */
const bonusPaths = (node: string, first: number) =>
  BONUSES.map((_, index) => `${node}/attrLb${first + index}`);

/**
 * Cost entries are 180 wide, like the plates, so a spacing of 250 - 180 = 70 puts four of them
 * exactly above the four plates.
 */
export default (
  <node name="feastNode2" active={false}>
    <SeniorFeast
      _itemPrefab={costItem}
      _bonuses={bonusPaths('attrsNode0', 0)}
      _nextBonuses={bonusPaths('attrsNode1', 4)}
      _icons={TREASURES.map((place) => `treasures/costNode${place}/icon`)}
      _stocks={TREASURES.map((place) => `treasures/costNode${place}/lb`)}
    />
    <Panel name="attrsNode0" size={[276, 148]} x={-338} y={188}>
      <Text name="lvlLb" size={28} color={INK.gold} align="right" x={92} y={36} />
      <Text text="级" size={24} color={INK.gold} align="left" x={94} y={36} />
      <Bonuses first={0} />
    </Panel>
    <Panel name="attrsNode1" size={[276, 148]} x={460} y={188}>
      <Note name="lb3" size={22} align="left" x={-116} y={37} />
      <Bonuses first={4} color={GAIN} />
    </Panel>
    <Stamp name="fullNode" text="已满" x={544} y={224} />
    <node name="treasures">
      {TREASURES.map((place, index) => (
        <node name={`costNode${place}`} x={63 + (index - 1.5) * STEP}>
          <node name="icon" size={[220, 190]} y={-90}>
            <Sprite sizing="custom" />
          </node>
          <ListRow size={PLATE} y={PLATES_Y} />
          <Note text="#1774#" size={17} align="left" x={-78} y={PLATES_Y - 13} />
          <Text name="lb" size={18} color={INK.sand} align="right" x={78} y={PLATES_Y - 13} />
        </node>
      ))}
    </node>
    <node name="layoutIcons" size={[0, 26]} x={63} y={PLATES_Y + 11}>
      <Layout type="horizontal" fits spacing={STEP - PLATE[0]} />
    </node>
    <Note name="tips" text="#80056#" align="left" x={186} y={-257} />
    <Text name="needLvLb" size={22} outline={3} x={63} y={-224} />
    <GoldButton name="feastBtn" text="#25011#" size={[200, 48]} x={63} y={-257} click="onFeast" />
  </node>
);
