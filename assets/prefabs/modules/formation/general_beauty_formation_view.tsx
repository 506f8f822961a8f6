/*
 * Composes a full screen window around the same stage, dragging and carried head that the general
 * formation page uses. Here the background blocks input, so touches don't reach what lies beneath
 * the window. The controller takes the sign and place prefabs, and the list of heads is embedded
 * as a ready tree.
 */
import { BlockInput } from '@/engine';
import { GeneralBeautyFormationUI } from '@/modules/formation/beauty/GeneralBeautyFormationUI';
import { CarriedHead } from '@/modules/formation/CarriedHead';
import { Dragging } from '@/modules/formation/Dragging';
import { FormationStage } from '@/modules/formation/FormationStage';
import {
  GoldButton,
  GreenButton,
  HeadBar,
  PictureFrame,
  RoundButton,
  WindowFrame,
  WindowGround,
} from '@/theme';
import beautyList from './beauty/general_beauty_list';
import place from './beauty/general_formation_beauty_item';
import sign from './general_formation_item';

/** Middle of the painting below the head bar. */
const MIDDLE = -28;

/**
 * Buttons add MIDDLE to the offsets they have on a page centred at 0, so -242 becomes -270; the
 * head bar keeps its own height. The carried head has to follow the list, or it would be drawn
 * behind the column it is dragged from.
 */
export default (
  <node name="general_beauty_formation_view" size="full">
    <GeneralBeautyFormationUI _itemPrefab={sign} _beautyPrefab={place} />
    <Dragging />
    <BlockInput />
    <WindowGround />
    <WindowFrame name="frame" y={MIDDLE} />
    <PictureFrame picture="ui/scenes/formation/garden" size={[1240, 584]} y={MIDDLE} />
    <FormationStage y={MIDDLE} />
    <RoundButton
      name="btnSet"
      colour="purple"
      icon="好感"
      caption="配对"
      x={-430}
      y={MIDDLE - 214}
      click="onSet"
    />
    <GreenButton name="btnAuto" text="一键布阵" x={246} y={MIDDLE - 242} click="onAuto" />
    <GoldButton
      name="btnFormate"
      text="#1342#"
      label="lbTitle"
      size={[150, 58]}
      x={412}
      y={MIDDLE - 242}
      click="onFormate"
    />
    <node name="nodeBeautyList" x={-546} y={MIDDLE}>
      {beautyList}
    </node>
    <CarriedHead />
    <HeadBar title="红颜" y={330} onClose="disposeSelf" />
  </node>
);
