/*
 * Draws one owner's card of a land in one of three states: an owner with head, flag, name and
 * level, a button to occupy, or a vacant place.
 */
import { Picture } from '@/engine';
import { NewWorldLandOwnerItem } from '@/modules/new_world/lands/NewWorldLandOwnerItem';
import { GoldButton, HeadFrame, INK, Note, Part, Text } from '@/theme';

/**
 * Three countries, starting with shu. The position is the index into _flagFrames.
 */
const FLAGS = ['shu', 'wu', 'wei'].map((country) => `ui/scenes/marks/flag/${country}`);

/**
 * The three states overlap, so one at a time should be active. The card starts with state_3, the
 * vacant place.
 */
export default (
  <Part part="ui/kit/panelPlain" name="new_world_land_owner_item" size={[204, 84]}>
    <NewWorldLandOwnerItem _flagFrames={FLAGS} />
    <node name="state_1" active={false}>
      <HeadFrame name="head" size={62} quality={3} x={-62} />
      <node name="flag" size={[22, 38]} x={-40} y={18}>
        <Picture sizing="custom" />
      </node>
      <Text name="position" size={19} color={INK.gold} outline={5} x={-62} y={-24} />
      <Text name="name" size={19} width={118} shrink align="left" x={-25} y={15} />
      <Note name="level" size={19} width={118} shrink align="left" x={-25} y={-14} />
    </node>
    <GoldButton
      name="state_2"
      text="#newWorld.land.follow#"
      size={[160, 54]}
      active={false}
      click="onOccupy"
    />
    <node name="state_3">
      <Text text="#newWorld.land.vacant#" size={22} color={INK.dim} />
    </node>
  </Part>
);
