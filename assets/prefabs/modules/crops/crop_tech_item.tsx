/*
 * A technology tile with an icon in a cell and its name beside it.
 */
import { Button, Sprite } from '@/engine';
import { CropTechItem } from '@/modules/crops/CropTechItem';
import { ListRow, Part, Text } from '@/theme';

const SIZE = [198, 96] as const;

/**
 * The 70-unit icon leaves a 4-unit rim of the 78-unit cell. The narrow name label wraps longer
 * names.
 */
export default (
  <ListRow name="crop_tech_item" size={SIZE}>
    <ListRow name="selNode" kind="selected" size={SIZE} active={false} />
    <Part part="ui/kit/cells/4" size={[78, 78]} x={-50} />
    <node name="icon" size={[70, 70]} x={-50}>
      <Sprite sizing="custom" />
    </node>
    <Text name="nameLb" size={22} width={54} lineHeight={30} x={46} />
    <CropTechItem />
    <Button pressScale={1} />
  </ListRow>
);
