import { BRUSH_FONT, Button, Label } from '@/engine';
import { INK, Part, Text } from '@/theme';

/** Row of the ranking: floor, name and country. */
export default (
  <node name="tower_rank_item" size={[244, 39]}>
    <Part part="ui/kit/stripe" size={[244, 39]} />
    <Part part="ui/kit/listRowSelected" name="bg" size={[244, 39]} active={false} />
    <Text name="level" color={INK.cream} align="right" x={-76} />
    <Text name="role_name" size={19} align="left" width={132} shrink x={-60} />
    <Part part="ui/kit/seal" size={[28, 28]} x={100} />
    <node name="country" x={100} color={0xfbe3b8}>
      <Label fontFamily={BRUSH_FONT} fontSize={21} />
    </node>
    <Button pressScale={1} />
  </node>
);
