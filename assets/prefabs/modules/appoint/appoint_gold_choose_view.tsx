/*
 * Lets the player pick one of three stones and then cancel or confirm. The toggle group on the
 * parent ties the three cards together.
 */
import { Picture, Sprite, Toggle, ToggleGroup } from '@/engine';
import { AppointGoldChoose } from '@/modules/appoint/AppointGoldChooseView';
import { Dim, GoldButton, GreenButton, Part, Text } from '@/theme';
import frame from '../common_ui/common_first_ui_item';

/**
 * The card's picture is 68 larger both ways, so neighbouring pictures overlap by 36 while the
 * cards keep gaps of 32.
 */
const CARD = [158, 198] as const;

/**
 * Places -1, 0 and 1 become stone1 to stone3 at x = -190, 0 and 190.
 */
export default (
  <node name="appoint_gold_choose_view" size="full">
    <AppointGoldChoose _framePrefab={frame} />
    <Dim />
    <node name="bg" />
    <node name="toggles" y={22}>
      <ToggleGroup />
      {[-1, 0, 1].map((place) => (
        <node name={`stone${place + 2}`} size={CARD} x={190 * place}>
          <node size={[226, 266]}>
            <Picture sizing="custom" path="ui/scenes/draw/card/6" />
          </node>
          <node name="icon" size={[100, 100]} y={22}>
            <Sprite sizing="custom" />
          </node>
          <Text name="name" size={20} width={136} shrink outline={3} y={-73} />
          <Part part="ui/kit/cellSelected" name="checkmark" size={[170, 210]} />
          <Toggle />
        </node>
      ))}
    </node>
    <GreenButton text="#5795#" click="onCancelClick" x={-120} y={-156} />
    <GoldButton text="#5794#" click="onConfirmClick" x={120} y={-156} />
  </node>
);
