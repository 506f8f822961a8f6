/*
 * Lays out one row of goods: a picture at the left, the name at the upper right of it, and a lower
 * line with cost and gain. The lock note has the same place as the start of that lower line, so
 * the two would overlap if both were shown.
 */
import { Button, Picture } from '@/engine';
import { GoodItem } from '@/modules/sea_trade/GoodItem';
import { ListRow, Note, Text, Value } from '@/theme';

/**
 * Parts are placed from x, where the caption starts. For the cost at -114 the icon is centred at
 * -56 and the number runs from -40 to 42, just short of the gain at 48.
 */
const Amount = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <node name={name} x={x}>
    <Note text={text} align="left" />
    <node name="icon" size={[28, 28]} x={58} y={1}>
      <Picture sizing="custom" />
    </node>
    <Value name="num" width={82} shrink align="left" x={74} />
  </node>
);

export default (
  <ListRow name="good_item" size={[424, 88]}>
    <GoodItem />
    <node name="icon" size={[80, 80]} x={-164}>
      <Picture sizing="custom" />
    </node>
    <Text name="name" size={22} align="left" x={-114} y={18} />
    <node name="trade" y={-18}>
      <Amount name="cost" text="#seatrade.goods.cost#" x={-114} />
      <Amount name="gain" text="#seatrade.goods.gain#" x={48} />
    </node>
    <Note name="lock" align="left" x={-114} y={-18} />
    <Button click="onTap" />
  </ListRow>
);
