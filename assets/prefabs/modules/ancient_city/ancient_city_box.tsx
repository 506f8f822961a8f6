import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button } from '@/engine';
import { AncientCityBoxView } from '@/modules/ancient_city/AncientCityBoxView';
import { Dim, Pulse, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <node name="ancient_city_box" size="full">
    <AncientCityBoxView />
    <BlockInput />
    <Dim />
    <Pic path="ui/scenes/weight/burst" size={[620, 620]} {...onScreen(640, 380)}>
      <Pulse />
    </Pic>
    <node name="box" size={[268, 232]} {...onScreen(640, 400)}>
      <Pic path="ui/scenes/ancient_city/chest/shut" size={[268, 232]} />
      <Button click="onBoxClick" />
    </node>
    <Title text="#ancientCity.treasure#" size={44} {...onScreen(640, 190)} />
  </node>
);
