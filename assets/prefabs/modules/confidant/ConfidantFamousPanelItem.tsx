import { Button } from '@/engine';
import { ConfidantFamousPanelItem } from '@/modules/confidant/gift/ConfidantFamousPanelItem';
import { CellSelection, ItemFrame, Text } from '@/theme';

/** A kind of gift among those that the player has. */
export default (
  <node name="confidant_famous_panel_item" size={[108, 130]}>
    <ConfidantFamousPanelItem />
    <ItemFrame name="gift" size={92} quality={4} y={17}>
      <Text name="numLb" size={18} align="right" outline={4} x={39} y={-31} />
      <CellSelection name="selIcon" size={92} />
    </ItemFrame>
    <Text name="name" size={19} width={106} shrink y={-46} />
    <Button />
  </node>
);
