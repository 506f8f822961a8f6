/*
 * One selectable look in the city shape list, with its picture and name.
 */
import { Picture, Toggle } from '@/engine';
import { CityShapeItem } from '@/modules/area/CityShapeItem';
import { ListRow, Part, Text } from '@/theme';

/**
 * Shared by the row and its selected overlay, so the highlight, named as the toggle's check mark,
 * covers the row exactly.
 */
const SIZE = [250, 176] as const;

export default (
  <ListRow name="city_shape_item" size={SIZE}>
    <CityShapeItem />
    <Toggle checkMark="selected" pressScale={1} />
    <Part part="ui/kit/listRowSelected" name="selected" size={SIZE} />
    <node name="icon" y={16}>
      <Picture />
    </node>
    <Text name="name" size={22} outline={3} y={-66} />
  </ListRow>
);
