/*
 * Draws a bar that clips its rich text to a masked container, with an empty node marking a place
 * by its margins.
 */
import { Align, Mask, RichText } from '@/engine';
import { TopLanternBar } from '@/modules/common_ui/TopLanternBar';
import { Chip } from '@/theme';

/**
 * Container and item are both anchored at their left edge, so an item at x 0 starts exactly where
 * the mask does.
 */
export default (
  <node name="top_lantern_bar_ui" size="full">
    <TopLanternBar />
    {/* Below the goods of the city, above the armies of a battle. */}
    <node name="usual_place" size={[0, 36]}>
      <Align left={450} right={172} top={62} />
    </node>
    <Chip name="bar">
      <node name="container" anchor={[0, 0.5]}>
        <Align left={14} right={14} top={0} bottom={0} />
        <Mask />
        <node name="item" anchor={[0, 0.5]} active={false}>
          <RichText />
        </node>
      </node>
    </Chip>
  </node>
);
