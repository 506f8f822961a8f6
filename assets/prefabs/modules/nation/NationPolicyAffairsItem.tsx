/*
 * Lays out one card of the affairs row: a picture that fills it, name and value over its lower
 * part, and a hidden selection frame and seal.
 */
import { Button } from '@/engine';
import { NationPolicyAffairsItem } from '@/modules/nation/NationPolicyAffairsItem';
import { Part, Seal, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The selection frame is 8 wider than the card on each side, so frames of neighbours 18 apart
 * still leave a gap of 2.
 */
export default (
  <node name="NationPolicyAffairsItem" size={[136, 164]}>
    <NationPolicyAffairsItem />
    <Pic name="icon" path="" size={[136, 164]} />
    <Part part="ui/kit/pictureFrame" name="selSpr" size={[152, 180]} active={false} />
    <Text name="name" size={24} outline={5} y={-38} />
    <Value name="value" size={22} outline={4} width={126} shrink y={-66} />
    <Seal name="seal" text="#nation.double#" size={[34, 34]} x={48} y={64} active={false} />
    <Button click="onTap" />
  </node>
);
