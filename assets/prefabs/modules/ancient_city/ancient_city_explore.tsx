/*
 * Lays out the exploration screen over the hall: the floor plaque, a plate and the chest with
 * three found rewards on the left, and the escape and go buttons at the bottom.
 * `AncientCityExploreView` sits on the root, and the clicks name its handlers. The common head
 * comes last and so lies above the rest.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button, Sprite } from '@/engine';
import { AncientCityExploreView } from '@/modules/ancient_city/AncientCityExploreView';
import { Hall } from '@/modules/ancient_city/Hall';
import { RewardCells } from '@/modules/ancient_city/RewardCells';
import { LowerEdge, Note, Part, Plate, RoundButton, Seal, Title } from '@/theme';

/**
 * The lower edge and the go button share the centre (640, 650); with radii of 72 and 58 a rim of
 * 14 remains around the button. Move both together.
 */
export default (
  <node name="ancient_city_explore" size="full">
    <AncientCityExploreView />
    <BlockInput />
    <Hall />
    <node name="chest" size={[134, 116]} {...onScreen(116, 480)}>
      <Sprite sizing="custom" />
      <Button click="onChest" />
    </node>
    <RewardCells name="found" count={3} size={58} {...onScreen(116, 390)} />
    <Plate name="above" size={[112, 32]} {...onScreen(70, 138)}>
      <Note name="label" size={19} x={-14} />
      <Seal text="破" x={36} />
    </Plate>
    <Part part="ui/kit/titlePlaque" name="floor" size={[150, 46]} {...onScreen(90, 592)}>
      <Title name="label" size={30} y={1} />
    </Part>
    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <node name="controls">
      <RoundButton
        name="escape"
        icon="exit"
        caption="#ancientCity.escape#"
        click="onEscape"
        {...onScreen(510, 662)}
      />
      <RoundButton
        name="go"
        radius={58}
        icon="行军"
        caption="#ancientCity.go#"
        click="onGo"
        {...onScreen(640, 650)}
      />
    </node>
    <CommonHead />
  </node>
);
