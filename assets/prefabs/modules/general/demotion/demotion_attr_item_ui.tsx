/*
 * A single line of an attribute, with its title on the left and its value at the right edge.
 */
import { DemotionTokenItemView } from '@/modules/general/demotion/DemotionTokenItemView';
import { INK, Note, Text } from '@/theme';

/**
 * The value shrinks to fit 150, so a long number does not run into the title.
 */
export default (
  <node name="demotion_attr_item_ui" size={[250, 36]}>
    <DemotionTokenItemView />
    <Note name="title" size={20} align="left" x={-118} />
    <Text name="value" size={21} color={INK.gold} align="right" width={150} shrink x={118} />
  </node>
);
