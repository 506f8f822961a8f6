/*
 * Shows rewards under a title on a band across a dimmed screen, made from the item prefab given to
 * the component.
 */
import { CommonRewardUI } from '@/core/common/CommonRewardUI';
import { Button, Layout } from '@/engine';
import { Dim, Part, Title } from '@/theme';
import rewardItem from './common_reward_item';

/**
 * With its anchor at the top edge, "layout" grows downward from y 44 as rows are added, away from
 * the title.
 */
export default (
  <node name="common_reward_ui" size="full">
    <CommonRewardUI _rewardItemPfb={rewardItem} />
    <Dim name="bg">
      <Button pressScale={1} />
    </Dim>
    <Part part="ui/kit/toastBand" name="bgBar" size={[1280, 190]} />
    <Part part="ui/kit/titlePlaque" name="getTxtBg" size={[300, 56]} anchor={[0.5, 0.1]} y={110} />
    <Title name="getTxt" text="恭喜获得" y={132} />
    <node name="layout" size={[0, 104]} anchor={[0.5, 1]} y={44}>
      <Layout type="rows" fits spacing={24} />
    </node>
  </node>
);
