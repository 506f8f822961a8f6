/*
 * Shows a closed treasure chest on a dimmed screen, with a glory behind it and large letters
 * below. The click belongs to the chest's own node, so the rest of the screen does not trigger
 * `onBoxClick`.
 */
import { onScreen } from '@/core/common/onScreen';
import { Button } from '@/engine';
import { AncientCityBoxView } from '@/modules/ancient_city/AncientCityBoxView';
import { Dim, Glory, Stroke } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <node name="ancient_city_box" size="full">
    <AncientCityBoxView />
    <Dim />
    <Glory {...onScreen(640, 290)} />
    <node name="box" size={[268, 232]} {...onScreen(640, 300)}>
      <Pic path="ui/scenes/ancient_city/chest/shut" size={[268, 232]} />
      <Button click="onBoxClick" />
    </node>
    <Stroke text="#ancientCity.treasure#" size={72} {...onScreen(660, 584)} />
  </node>
);
