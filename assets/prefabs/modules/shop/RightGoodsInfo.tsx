/*
 * Lays out the panel with the details of the chosen goods: picture, hint, a list of details and
 * the price. The list starts without height and is anchored at its top, so it grows downwards as
 * lines are added. The three templates are inactive and serve only as patterns for lines.
 */
import { Layout } from '@/engine';
import { ShopRightGoodsInfoLogic } from '@/modules/shop/ShopRightGoodsInfoLogic';
import { Note, Part, Stripe, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Width of the contents, which leaves 15 free on each side of the panel of 302.
 */
const WIDTH = 272;
/**
 * Height of a line. The stripe is 1 lower, which keeps neighbouring stripes apart, and the
 * template for descriptions is two lines high.
 */
const ROW = 38;

/** A line with a title and a value, of which the details make copies. */
const Row = ({ name }: { name: string }) => (
  <node name={name} size={[WIDTH, ROW]} active={false}>
    <Stripe name="stripe" size={[WIDTH, ROW - 1]} />
    <Note name="title" align="left" x={12 - WIDTH / 2} />
    <Text name="value" size={21} width={WIDTH - 110} shrink align="right" x={WIDTH / 2 - 10} />
  </node>
);

/**
 * In a row the title starts at -124, while the value ends at 126 and may reach back to -36 before
 * it shrinks.
 */
export default (
  <Part part="ui/kit/panelPlain" name="RightGoodsInfo" size={[302, 572]}>
    <ShopRightGoodsInfoLogic />
    <node name="bg" y={158}>
      <Pic path="ui/scenes/shop/stand" size={[WIDTH, 262]} y={-19} />
      <Pic name="icon" path="" size={[206, 206]} />
    </node>
    <Note name="hint" text="#shop.hint#" width={220} lineHeight={32} y={-70} />
    <node name="desc" size={[WIDTH, 0]} anchor={[0.5, 1]} y={2}>
      <Layout fits />
    </node>
    <Row name="rowTemplate" />
    <Row name="template2" />
    <node name="descTemplate" size={[WIDTH, 2 * ROW]} active={false}>
      <Text name="desc" width={WIDTH - 20} lineHeight={27} />
    </node>
    <Pic name="price" path="" size={[150, 44]} y={-176} active={false}>
      <Pic name="money" path="" size={[34, 34]} x={-46} y={2} />
      <Text name="value" size={26} width={92} shrink x={18} />
    </Pic>
  </Part>
);
