/*
 * Lays out the dialog about a single land, with its field, its owner, two resources and the button
 * for occupying it. The frame prefab goes to the view component, while the owner's node is built
 * in directly. The button starts hidden and calls onOccupy, and its child left_times has room for
 * a note beside the caption.
 */
import { onScreen } from '@/core/common/onScreen';
import { RichText } from '@/engine';
import { NewWorldSingleLandInfoView } from '@/modules/new_world/lands/NewWorldSingleLandInfoView';
import { PaddyField } from '@/modules/new_world/lands/PaddyField';
import { Dim, GoldButton, INK, Note, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import frame from '../common_ui/common_first_ui_item';
import owner from './new_world_land_owner_item';

/**
 * Each entry holds the node's name, the icon's file and the x on the screen. Name and icon carry
 * different numbers, so neither can be derived from the other.
 */
const RESOURCES = [
  ['res_2', 'res_1', 340],
  ['res_3', 'res_4', 500],
] as const;

/**
 * The nodes profit_time and occupy_num share one place and both end at its right, so they would
 * overlap if both had text at once.
 */
export default (
  <node name="new_world_single_land_info_view" size="full">
    <NewWorldSingleLandInfoView _commonFirstUI={frame} />
    <Dim />
    <node name="bg" size={[700, 560]} {...onScreen(640, 376)} />
    <PaddyField name="field" size={[656, 300]} figures={[2]} {...onScreen(640, 276)} />
    <node name="owner" {...onScreen(640, 428)}>
      {owner}
    </node>
    {RESOURCES.map(([name, icon, x]) => (
      <node name={name} {...onScreen(x, 506)}>
        <Pic path={`images/common/icon/${icon}`} size={[46, 46]} />
        <Value name="num" size={26} align="left" x={30} />
      </node>
    ))}
    <node name="profit_time" anchor={[1, 0.5]} color={INK.sand} {...onScreen(956, 506)}>
      <RichText fontSize={22} />
    </node>
    <Note name="occupy_num" size={20} align="right" {...onScreen(956, 506)} />
    <Note name="tips" text="#newWorld.land.single.tips#" size={20} {...onScreen(640, 554)} />
    <GoldButton
      name="occupy"
      text="#19010#"
      size={[200, 58]}
      active={false}
      click="onOccupy"
      {...onScreen(640, 610)}
    >
      <Note name="left_times" size={19} align="left" x={112} />
    </GoldButton>
  </node>
);
