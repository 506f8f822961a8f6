/*
 * Lays out a reward row for `CommonActivityRewardItemView`, which finds its parts by path, such as
 * `goods/rewards` or `operation/btn`. Renaming or moving a node here breaks those refs. There is
 * no `goods/costs`, so icons shrink only past 4.6 in the row.
 */
import { Layout, type PrefabContent } from '@/engine';
import { GoldButton, INK, OfferRow, Stamp, Text } from '@/theme';
import { CommonActivityRewardItemView } from './CommonActivityRewardItemView';

interface RewardRowProps {
  name: string;
  /** Height of the title above the middle. */
  titleY?: number;
  /**
   * Stand directly under the row, after its own nodes.
   */
  children?: PrefabContent;
}

/** A step of an activity with its rewards. */
export const RewardRow = ({ name, titleY = 0, children }: RewardRowProps) => (
  <OfferRow name={name}>
    <CommonActivityRewardItemView />
    <Text
      name="title"
      size={24}
      color={0xffffdd}
      outline={4}
      width={142}
      shrink
      x={-242}
      y={titleY}
    />
    <node name="goods">
      <node name="rewards" anchor={[0, 0.5]} x={-166}>
        <Layout type="horizontal" fits spacing={8} />
      </node>
    </node>
    <node name="operation" x={282}>
      <GoldButton name="btn" text="#5922#" size={[142, 56]} click="onOperate" />
      <Text name="ing" text="#3208#" size={22} color={INK.sand} />
      <Stamp name="got" text="#3191#" />
    </node>
    {children}
  </OfferRow>
);
