import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Layout } from '@/engine';
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { FinalReward } from '@/modules/ancient_city/reward/FinalReward';
import { RewardRows } from '@/modules/ancient_city/reward/RewardRows';
import { Dim, LowerEdge, Note, Pulse, RoundButton, Title, TitlePlaque } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './rewarditem';

export default (
  <node name="ancient_city_final_reward" size="full">
    <FinalReward />
    <BlockInput />
    <Pic path="ui/scenes/ancient_city/hall" size={[1600, 900]} />
    <Dim />
    <Pic path="ui/scenes/weight/burst" size={[820, 820]} {...onScreen(640, 250)}>
      <Pulse />
    </Pic>
    <Pic
      name="chest"
      path="ui/scenes/ancient_city/chest/open"
      size={[268, 232]}
      {...onScreen(640, 240)}
    />
    <TitlePlaque text="#ancientCity.final.title#" {...onScreen(640, 72)} />
    <Title name="rate" size={96} {...onScreen(860, 236)} />
    <node name="rewards" anchor={[0.5, 1]} {...onScreen(640, 376)}>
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
