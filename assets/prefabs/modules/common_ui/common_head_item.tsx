/*
 * Draws a small chip with icon, value and plus sign. The Button sits on the root, so the tap
 * belongs to the whole chip and not to the plus alone.
 */
import { CommonHeadItem } from '@/core/common/CommonHeadItem';
import { Button, Picture } from '@/engine';
import { Chip, Part, Text } from '@/theme';

export default (
  <node name="common_head_item" size={[154, 40]}>
    <CommonHeadItem />
    <Button click="onTap" />
    <Chip size={[154, 34]} />
    <node name="res_icon" size={[36, 36]} x={-65}>
      <Picture sizing="custom" />
    </node>
    <Text name="res_value" width={82} shrink x={3} />
    <Part part="ui/kit/plusDisc" name="add_icon" x={59} />
  </node>
);
