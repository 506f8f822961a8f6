/*
 * Lays out one reward that can be picked: a framed prize, its name and a tap area over the whole
 * item.
 */
import { Button } from '@/engine';
import { SevenStarRewardPanelItem } from '@/modules/seven_star_box/SevenStarRewardPanelItem';
import { StarPrize } from '@/modules/seven_star_box/StarPrize';
import { CellSelection, ItemFrame, Text } from '@/theme';

/**
 * The selection is 10 larger than the frame and has the same y, so it shows 5 on every side.
 */
export default (
  <node name="SevenStarRewardPanelItem" size={[170, 156]}>
    <SevenStarRewardPanelItem />
    <ItemFrame name="spr" size={104} y={20}>
      <StarPrize />
    </ItemFrame>
    <CellSelection name="selSpr" size={114} y={20} active={false} />
    <Text name="name" size={21} width={164} shrink y={-54} />
    <Button click="onPick" />
  </node>
);
