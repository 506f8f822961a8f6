/*
 * Lays out the running report of a one-key exploration: city and count on top, the story in the
 * middle, and a button below. A band with three choices, quit, fight again or bribe, lies over the
 * story's area for a defeat. The view gets the frame, the log line and the reward cell as prefabs.
 */
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { AncientCityOneKeyRewardView } from '@/modules/ancient_city/one_key/AncientCityOneKeyRewardView';
import { DefeatChoice } from '@/modules/ancient_city/one_key/DefeatChoice';
import { StoryPlace } from '@/modules/ancient_city/one_key/StoryPlace';
import { Dim, GoldButton, GreenButton, INK, Part, RoundButton, Text } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import line from './one_key_log';
import cell from './rewarditem';

/**
 * Stop_sweep and take_reward share one spot at y = -268, so just one of them can be shown at a
 * time. Two nodes are called price, so look them up through their button: the bribe's starts at
 * 20, the other has no text here. What is put into bg is drawn over the dim and under the rest.
 */
export default (
  <node name="ancient_city_one_key_reward" size="full">
    <AncientCityOneKeyRewardView _commonFirstUI={frame} _logPfb={line} _rewardPfb={cell} />
    <Dim />
    <node name="bg" />
    <Text name="city_name" size={24} color={INK.heading} align="left" x={-510} y={266} />
    <Text name="explore_num" size={22} align="right" x={508} y={266} />
    <StoryPlace />
    <node name="defeat" x={-250} y={-60}>
      <DefeatChoice />
      <Part part="ui/kit/toastBand" size={[514, 144]} />
      <RoundButton
        name="quit"
        icon="exit"
        caption="#ancientCity.quit#"
        click="onQuit"
        x={-150}
        y={12}
      />
      <RoundButton
        name="again"
        colour="bronze"
        icon="征战"
        caption="#ancientCity.again#"
        click="onAgain"
        y={12}
      >
        <GoldPrice name="price" y={38} />
      </RoundButton>
      <RoundButton
        name="bribe"
        colour="green"
        icon="gift"
        caption="#ancientCity.bribe#"
        click="onBribe"
        x={150}
        y={12}
      >
        <GoldPrice name="price" text="20" y={38} />
      </RoundButton>
    </node>
    <GreenButton name="stop_sweep" text="#ancientCity.oneKey.stop#" y={-268} click="onStop" />
    <GoldButton name="take_reward" text="#ancientCity.oneKey.take#" y={-268} click="onTakeReward" />
  </node>
);
