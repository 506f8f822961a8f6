/*
 * Builds one tavern guest: a seated figure that carries the button, and a name board under it.
 */
import { Align, Button } from '@/engine';
import { SeatedGuest } from '@/modules/tavern/SeatedGuest';
import { TavernNpcItem } from '@/modules/tavern/TavernNpcItem';
import { Plate, Seal, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';

/**
 * The plate is fitted around the sibling text called name, so that name must stay. The seal is
 * aligned to the plate's left edge, 20 outside it, and so follows the plate as names get longer.
 */
export default (
  <node name="tavern_npc_item">
    <TavernNpcItem />
    <SeatedGuest name="mainBg">
      <Button />
    </SeatedGuest>
    <node name="board" y={-24}>
      <Plate name="plate" size={[80, 32]}>
        <FitAround around="name" room={30} />
        <node name="speNode" size={[30, 30]}>
          <Align left={-20} />
          <Seal text="名" size={[30, 30]} />
        </node>
      </Plate>
      <Text name="name" size={21} />
    </node>
  </node>
);
