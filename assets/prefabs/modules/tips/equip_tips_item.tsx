/*
 * Builds the equipment tip from a head and three groups of lines for attributes, refining and
 * stamps.
 */
import { EquipTipsItem } from '@/modules/tips/EquipTipsItem';
import {
  TipFrame,
  TipHead,
  TipHeading,
  TipLines,
  TipNote,
  TipRichName,
  TipText,
} from '@/modules/tips/TipFrame';

/**
 * The refine heading is inside refine_parent, so hiding that group takes its heading along and
 * leaves no title over an empty space.
 */
export default (
  <TipFrame name="equip_tips_item">
    <EquipTipsItem />
    <TipHead>
      <TipRichName />
      <TipNote name="limit" />
    </TipHead>
    <TipLines name="attributes">
      <TipText name="main_att" />
      <TipText name="soldier" />
      <TipText name="crit" />
      <TipText name="back" />
      <TipText name="injure" />
    </TipLines>
    <TipLines name="refine_parent">
      <TipHeading text="#11043#" />
      <TipText name="refine" />
    </TipLines>
    <TipLines name="stamp_parent">
      <TipText name="stamp_1" />
      <TipText name="stamp_2" />
      <TipText name="stamp_3" />
    </TipLines>
  </TipFrame>
);
