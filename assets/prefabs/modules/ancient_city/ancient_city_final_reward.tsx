/*
 * Lays out the final reward of the ancient city: an open chest with its rate at the top, the
 * rewards in rows below, and three buttons at the bottom. `FinalReward` sits on the root, while
 * `RewardRows` sits on the reward node and receives the cell prefab. The two pouches stand 130 to
 * either side of the take button and show prices of their own.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout } from '@/engine';
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { FinalReward } from '@/modules/ancient_city/reward/FinalReward';
import { RewardRows } from '@/modules/ancient_city/reward/RewardRows';
import { Dim, Glory, GreatLetters, LowerEdge, Note, RoundButton, Stroke } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './rewarditem';

/**
 * The reward node hangs from its upper edge at 380, so further rows grow down towards the pouch
 * words at 566. The prices 20 and 100 are plain text here; changing them alters just what is
 * shown.
 */
export default (
  <node name="ancient_city_final_reward" size="full">
    <FinalReward />
    <Pic path="ui/scenes/ancient_city/hall" size={[1600, 900]} />
    <Dim />
    <Glory quality={7} scale={0.64} {...onScreen(640, 170)} />
    <Pic
      name="chest"
      path="ui/scenes/ancient_city/chest/open"
      size={[268, 232]}
      {...onScreen(640, 170)}
    />
    <Stroke text="#ancientCity.final.title#" size={52} {...onScreen(652, 316)} />
    <GreatLetters name="rate" size={96} {...onScreen(870, 170)} />
    <node name="rewards" anchor={[0.5, 1]} {...onScreen(640, 380)}>
      <RewardRows _rewardPfb={cell} />
      <Layout type="rows" fits spacing={14} />
    </node>
    <Note text="#ancientCity.pouch.words#" outline={4} {...onScreen(640, 566)} />
    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <RoundButton
      name="small_pouch"
      colour="green"
      icon="锦囊"
      caption="#ancientCity.pouch.small#"
      click="onSmallPouch"
      {...onScreen(510, 662)}
    >
      <GoldPrice text="20" y={38} />
    </RoundButton>
    <RoundButton
      name="take"
      radius={58}
      icon="宝箱"
      caption="#ancientCity.take#"
      click="onTake"
      {...onScreen(640, 650)}
    />
    <RoundButton
      name="large_pouch"
      colour="bronze"
      icon="锦囊"
      caption="#ancientCity.pouch.large#"
      click="onLargePouch"
      {...onScreen(770, 662)}
    >
      <GoldPrice text="100" y={38} />
    </RoundButton>
  </node>
);
