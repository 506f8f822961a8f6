/*
 * Lays out the head strip of the ancient city: a shared head with the title, and beside it two
 * rich texts and a plus button whose click goes to onAddTimesClick.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { Align, Button } from '@/engine';
import { AncientCityHead } from '@/modules/ancient_city/AncientCityHead';
import { INK, Part, Rich } from '@/theme';

/** Distances from the left edge, beside the title's flag. */
const [TIMES, PLUS, MERCHANTS] = [240, 400, 444];

/**
 * The bar has no width, so once aligned to the left its origin is the edge itself and the x values
 * count from there.
 */
export default (
  <node name="ancient_city_head" size="full">
    <AncientCityHead />
    <CommonHead title="#ancientCity.title#" />
    <node name="bar" size={[0, 61]}>
      <Align left={0} top={0} />
      <Rich name="today_times" color={INK.sand} align="left" x={TIMES} y={2} />
      <node name="add" size={[40, 44]} x={PLUS} y={2}>
        <Part part="ui/kit/plusDisc" name="disc" />
        <Button click="onAddTimesClick" />
      </node>
      <Rich name="merchant_times" color={INK.sand} align="left" x={MERCHANTS} y={2} />
    </node>
  </node>
);
