/*
 * Lays out a square reward cell with a quality frame, an icon and a count in the lower right
 * corner, with MailRewardItem on its root.
 */
import { Sprite } from '@/engine';
import { MailRewardItem } from '@/modules/mail/MailRewardItem';
import { Part, Text } from '@/theme';

/**
 * Side of the cell, from which the other measures follow. The count's right edge is at 84 / 2 - 7
 * = 35, and the icon is about 74 wide.
 */
const SIZE = 84;

export default (
  <node name="mail_reward_item" size={[SIZE, SIZE]}>
    <MailRewardItem />
    <Part part="ui/kit/cells/4" name="quality" size={[SIZE, SIZE]} />
    <node name="icon" size={[SIZE * 0.88, SIZE * 0.88]}>
      <Sprite sizing="custom" />
    </node>
    <Text
      name="num_val"
      size={18}
      align="right"
      outline={4}
      width={SIZE - 10}
      shrink
      x={SIZE / 2 - 7}
      y={15 - SIZE / 2}
    />
  </node>
);
