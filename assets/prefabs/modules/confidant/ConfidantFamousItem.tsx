import { Button } from '@/engine';
import { ConfidantFamousItem } from '@/modules/confidant/gift/ConfidantFamousItem';
import { CellSelection, ItemFrame, Text } from '@/theme';

/** Gift for a lady whom the player has just met. */
export default (
  <ItemFrame name="confidant_famous_item" size={70} quality={5}>
    <ConfidantFamousItem />
    <Text name="numLb" size={18} align="right" outline={4} x={29} y={-21} />
    <CellSelection name="selIcon" size={70} />
    <Button />
  </ItemFrame>
);
