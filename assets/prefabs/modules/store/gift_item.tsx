/*
 * A gift with quality cell, icon and name below, given to ChestOpenView as _giftItem.
 */
import { Button, Picture } from '@/engine';
import { GiftItem } from '@/modules/store/GiftItem';
import { Part, Text } from '@/theme';

/**
 * The icon has no path yet, and long names shrink to 136.
 */
export default (
  <node name="gift_item" size={[136, 144]}>
    <GiftItem />
    <Button />
    <Part part="ui/kit/cells/4" name="quality" size={[104, 104]} y={12} />
    <node name="icon" size={[92, 92]} y={12}>
      <Picture sizing="custom" />
    </node>
    <Text name="name" size={19} width={136} shrink outline={4} y={-56} />
  </node>
);
