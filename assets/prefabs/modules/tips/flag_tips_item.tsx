/*
 * Builds the flag tip: a head, a heading and two attribute lines.
 */
import { FlagTipsItem } from '@/modules/tips/FlagTipsItem';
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
 * The heading stands outside attributes, so hiding that group leaves it showing.
 */
export default (
  <TipFrame name="flag_tips_item">
    <FlagTipsItem />
    <TipHead>
      <TipRichName />
      <TipNote name="limit" />
    </TipHead>
    <TipHeading text="#76#" />
    <TipLines name="attributes">
      <TipText name="main_att" />
      <TipText name="extra_att" />
    </TipLines>
  </TipFrame>
);
