/*
 * One row of the decompose list: head, name, price and return on the left. On the right, `waiting`
 * with a button for `onGo` and `got` with a stamp share the same place, x = 282.
 */
import { DecomposeItem } from '@/modules/activity/com/DecomposeItem';
import { HeadFrame, OfferRow, RedButton, Stamp, Text, Value } from '@/theme';

export default (
  <OfferRow name="decompose_item">
    <DecomposeItem />
    <node name="goods">
      <HeadFrame name="head" size={72} x={-250} />
      <Text name="name" size={24} outline={4} align="left" width={120} shrink x={-202} />
      <Value name="price" size={24} outline={4} x={-10} />
      <Text name="return" size={24} outline={4} x={120} />
    </node>
    <node name="waiting">
      <RedButton text="#decompose.hint.text5#" size={[150, 52]} x={282} click="onGo" />
    </node>
    <node name="got">
      <Stamp text="#decompose.activity.done#" x={282} />
    </node>
  </OfferRow>
);
