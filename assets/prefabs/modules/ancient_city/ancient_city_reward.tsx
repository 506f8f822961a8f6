/*
 * Shows what was won: an open chest in a glow, the treasure in rows beneath it, and a panel with
 * the other finds. Both lists use the same reward cell.
 */
import { onScreen } from '@/core/common/onScreen';
import { Button, Layout } from '@/engine';
import { AncientCityReward } from '@/modules/ancient_city/reward/AncientCityReward';
import { RewardRows } from '@/modules/ancient_city/reward/RewardRows';
import { Dim, Glory, Heading, Panel, Stroke, TapToGoOn } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './rewarditem';

/**
 * A tap on the dim closes the view. Both lists hang from their top edge and grow downwards.
 * Between y = 330 and the panel's top at 416 there is room for one row of 84; the panel holds two,
 * 84 + 6 + 84 = 174 from y = 64.
 */
export default (
  <node name="ancient_city_reward" size="full">
    <AncientCityReward />
    <Dim>
      <Button click="onClose" pressScale={1} />
    </Dim>
    <Glory scale={0.56} {...onScreen(640, 146)} />
    <Pic
      name="chest"
      path="ui/scenes/ancient_city/chest/open"
      size={[268, 232]}
      {...onScreen(640, 146)}
    />
    <Stroke text="#ancientCity.treasure#" size={44} {...onScreen(652, 276)} />
    <node name="treasure" anchor={[0.5, 1]} {...onScreen(640, 330)}>
      <RewardRows _rewardPfb={cell} />
      <Layout type="rows" fits spacing={14} />
    </node>
    <Panel name="found" size={[760, 236]} {...onScreen(640, 534)}>
      <Heading text="#ancientCity.found#" width={690} y={88} />
      <node name="rewards" anchor={[0.5, 1]} y={64}>
        <RewardRows _rewardPfb={cell} perRow={8} />
        <Layout type="rows" fits spacing={6} />
      </node>
    </Panel>
    <TapToGoOn {...onScreen(640, 690)} />
  </node>
);
