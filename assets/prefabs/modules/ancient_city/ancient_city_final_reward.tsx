import { BlockInput, Layout } from '@/engine';
import { GoldPrice } from '@/modules/ancient_city/GoldPrice';
import { FinalReward } from '@/modules/ancient_city/reward/FinalReward';
import { at, Pic } from '@/modules/arena/place';
import { Dim, LowerEdge, Note, Pulse, RoundButton, Title, TitlePlaque } from '@/theme';
import cell from './rewarditem';

export default (
  <node name="ancient_city_final_reward" size="full">
    <FinalReward _rewardPfb={cell} />
    <BlockInput />
    <Dim />
    <Pic path="ui/scenes/weight/burst" size={[820, 820]} {...at(640, 250)}>
      <Pulse />
    </Pic>
    <Pic
      name="chest"
      path="ui/scenes/ancient_city/chest/open"
      size={[322, 278]}
      {...at(640, 244)}
    />
    <TitlePlaque text="#ancientCity.final.title#" {...at(640, 72)} />
    <Title name="rate" size={96} {...at(890, 240)} />
    <node name="rewards" size={[980, 0]} anchor={[0.5, 1]} {...at(640, 396)}>
      <Layout type="rows" fits spacing={14} />
    </node>
    <Note text="#ancientCity.pouch.words#" outline={4} {...at(640, 566)} />
    <LowerEdge radius={72} {...at(640, 650)} />
    <RoundButton
      name="small_pouch"
      colour="green"
      icon="锦囊"
      caption="#ancientCity.pouch.small#"
      click="onSmallPouch"
      {...at(510, 662)}
    >
      <GoldPrice text="20" y={38} />
    </RoundButton>
    <RoundButton
      name="take"
      radius={58}
      icon="宝箱"
      caption="#ancientCity.take#"
      click="onTake"
      {...at(640, 650)}
    />
    <RoundButton
      name="large_pouch"
      colour="bronze"
      icon="锦囊"
      caption="#ancientCity.pouch.large#"
      click="onLargePouch"
      {...at(770, 662)}
    >
      <GoldPrice text="100" y={38} />
    </RoundButton>
  </node>
);
