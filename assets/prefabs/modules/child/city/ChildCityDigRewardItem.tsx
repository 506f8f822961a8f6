import { Button, Sprite } from '@/engine';
import { ChildCityDigRewardItem } from '@/modules/child/city/ChildCityDigRewardItem';
import { Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Hollow in the ground with a possible find. */
export default (
  <node name="ChildCityDigRewardItem" size={[110, 104]}>
    <ChildCityDigRewardItem />
    <Pic path="ui/scenes/child_dig/nook" size={[110, 84]} />
    <node name="sp" size={[54, 54]} y={2}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={19} outline={4} y={-42} />
    <Button pressScale={1} />
  </node>
);
