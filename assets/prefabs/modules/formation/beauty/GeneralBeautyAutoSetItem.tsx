/*
 * Draws one pair card, which has two states: addNode with a plus sign and a button over the whole
 * card, and setNode with two framed heads and their names. The card starts in the second state,
 * since addNode is inactive. The two nodes are siblings on the same ground, so code that shows one
 * has to hide the other.
 */
import { Button, Sprite } from '@/engine';
import { GeneralBeautyAutoSetItem } from '@/modules/formation/beauty/GeneralBeautyAutoSetItem';
import { INK, Part, PictureFrame, Text } from '@/theme';

const CARD = [298, 186] as const;
const CELL = [84, 84] as const;
/**
 * Five units smaller than the cell on either side, so the rank or quality picture behind stays
 * visible as a border.
 */
const HEAD = [74, 74] as const;
const SIDE = 86;
const UP = 10;

/**
 * Shrinks long names to 120 units; centred at 86 from the middle, they end at 146, just inside the
 * card's half width of 149.
 */
const Name = ({ name, x }: { name: string; x: number }) => (
  <Text name={name} size={21} width={120} shrink outline={4} x={x} y={-50} />
);

/**
 * Index 1 stands at the left and index 0 at the right, so the numbers run against the reading
 * order.
 */
export default (
  <node name="GeneralBeautyAutoSetItem" size={CARD}>
    <GeneralBeautyAutoSetItem />
    <PictureFrame name="bg1" size={CARD} picture="ui/scenes/formation/bond" />
    <Part part="ui/kit/cardSelected" name="spOffer" size={CARD} active={false} />
    <node name="addNode" active={false}>
      <Part part="ui/kit/dim" name="lbbg" size={[282, 170]} />
      <Part part="ui/kit/cellPlus" name="sp" size={[72, 72]} y={16} />
      <Text name="lb" text="#6259#" size={22} color={INK.gold} y={-48} />
      <node name="addBtn" size={CARD}>
        <Button click="onAdd" pressScale={1} />
      </node>
    </node>
    <node name="setNode">
      <Part part="ui/kit/cellEmpty" size={CELL} x={-SIDE} y={UP} />
      <node name="spRank" size={CELL} x={-SIDE} y={UP}>
        <Sprite sizing="custom" />
      </node>
      <node name="head1" size={HEAD} x={-SIDE} y={UP}>
        <Sprite sizing="custom" />
      </node>
      <Name name="lbName1" x={-SIDE} />
      <Part part="ui/kit/cellEmpty" size={CELL} x={SIDE} y={UP} />
      <node name="spQuality" size={CELL} x={SIDE} y={UP}>
        <Sprite sizing="custom" />
      </node>
      <node name="head0" size={HEAD} x={SIDE} y={UP}>
        <Sprite sizing="custom" />
      </node>
      <Name name="lbName0" x={SIDE} />
    </node>
  </node>
);
