import { BlockInput, Button, Sprite } from '@/engine';
import { AncientCityExploreView } from '@/modules/ancient_city/AncientCityExploreView';
import { Hall } from '@/modules/ancient_city/Hall';
import { RewardCells } from '@/modules/ancient_city/RewardCells';
import { at } from '@/modules/arena/place';
import { CommonHead } from '@/modules/common_ui/CommonHead';
import { LowerEdge, Note, Part, Plate, RoundButton, Seal, Title } from '@/theme';

export default (
  <node name="ancient_city_explore" size="full">
    <AncientCityExploreView />
    <BlockInput />
    <Hall />
    <node name="chest" size={[134, 116]} {...at(116, 480)}>
      <Sprite sizing="custom" />
      <Button click="onChest" />
    </node>
    <RewardCells name="found" count={3} size={58} {...at(116, 390)} />
    <Plate name="above" size={[112, 32]} {...at(70, 138)}>
      <Note name="label" size={19} x={-14} />
      <Seal text="破" x={36} />
    </Plate>
    <Part part="ui/kit/titlePlaque" name="floor" size={[150, 46]} {...at(90, 592)}>
      <Title name="label" size={30} y={1} />
    </Part>
    <LowerEdge radius={72} {...at(640, 650)} />
    <node name="controls">
      <RoundButton
        name="escape"
        icon="exit"
        caption="#ancientCity.escape#"
        click="onEscape"
        {...at(510, 662)}
      />
      <RoundButton
        name="go"
        radius={58}
        icon="行军"
        caption="#ancientCity.go#"
        click="onGo"
        {...at(640, 650)}
      />
    </node>
    <CommonHead />
  </node>
);
