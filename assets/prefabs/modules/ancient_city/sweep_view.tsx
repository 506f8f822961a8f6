/*
 * Lays out the sweep of a city: its name and the exploration count on top, the story between, and
 * a start button with a price of 5. The view gets the frame, log line and reward cell as prefabs.
 */
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { StoryPlace } from '@/modules/ancient_city/one_key/StoryPlace';
import { SweepView } from '@/modules/ancient_city/reward/SweepView';
import { Dim, GoldButton, INK, Note, Text } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import line from './one_key_log';
import cell from './rewarditem';

/**
 * The city's name starts a fixed 68 right of its label, so a longer label would run into it. The
 * count is right-aligned and grows inwards from x = 508.
 */
export default (
  <node name="sweep_view" size="full">
    <SweepView _commonFirstUI={frame} _logPfb={line} _rewardPfb={cell} />
    <Dim />
    <node name="bg" />
    <node name="tips_top" x={-510} y={266}>
      <Note name="city_name_key" text="#ancientCity.sweep.city#" size={22} align="left" />
      <Text name="city_name_value" size={24} color={INK.heading} align="left" x={68} />
    </node>
    <node name="tips_bottom" x={508} y={266}>
      <Text name="explore_num_key" size={22} align="right" />
    </node>
    <StoryPlace />
    <GoldButton
      name="start_sweep"
      text="#ancientCity.sweep#"
      size={[200, 58]}
      y={-268}
      click="onStartSweepClick"
    >
      <GoldPrice text="5" x={74} y={32} />
    </GoldButton>
  </node>
);
