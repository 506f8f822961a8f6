/*
 * Lays out one seal slot as three sibling states, locked, empty with a plus, and filled, with a
 * selection frame and a touch node over them. None of the three states is switched off here, so
 * showing just one is left to script; the selection frame alone starts inactive. The touch node
 * comes last and fills the slot, so its button lies over whichever state shows and calls
 * `onTouch`.
 */
import { Button, Sprite } from '@/engine';
import { EffectRows } from '@/modules/general/seal/EffectRows';
import { GeneralSealItem } from '@/modules/general/seal/GeneralSealItem';
import { SLOT } from '@/modules/general/seal/slotPlaces';
import { INK, Note, Part, Text } from '@/theme';

/** Height of the seal above its slot's board, whose first line is at `NAME`. */
const SEAL = 38;
/**
 * The effect rows start 25 below this, at -93, so changing it moves the title line and the rows
 * together.
 */
const NAME = -68;

export default (
  <node name="GeneralSealItem" size={[SLOT.width, SLOT.height]}>
    <GeneralSealItem />
    <node name="nodeLock">
      <Part part="ui/kit/cellLocked" size={[84, 84]} y={30} />
      <Note text="#17264#" size={20} y={-86} />
    </node>
    <node name="nodeAdd">
      <Part part="ui/kit/cellPlus" size={[84, 84]} y={30} />
      <Text text="#1764#" size={20} color={INK.gold} y={-86} />
    </node>
    <node name="nodeSeal">
      <node name="sp" size={[156, 156]} x={4} y={SEAL}>
        <Sprite sizing="custom" />
      </node>
      <node name="spLvl" y={NAME}>
        <Text name="lb" size={18} color={INK.sand} align="right" x={102} />
        <Text name="name" size={20} color={INK.gold} align="left" x={-102} />
      </node>
      <EffectRows name="layout" title="lbName" width={106} step={23} y={NAME - 25} />
    </node>
    <Part
      part="ui/kit/cellSelected"
      name="spSelected"
      size={[SLOT.width - 8, SLOT.height - 10]}
      active={false}
    />
    <node name="nodeTouch" size={[SLOT.width, SLOT.height]}>
      <Button click="onTouch" pressScale={1} />
    </node>
  </node>
);
