/*
 * Tip with a rich name, a love_level note and six effect texts in columns.
 */
import {
  TipColumns,
  TipFrame,
  TipHead,
  TipHeading,
  TipNote,
  TipRichName,
} from '@/modules/tips/TipFrame';
import { WifeTipsItem } from '@/modules/tips/WifeTipsItem';

/**
 * One list for the column texts and the component's paths, so that both keep the same order;
 * effect_6 is reached as effects/effect_6.
 */
const EFFECTS = ['effect_1', 'effect_2', 'effect_3', 'effect_4', 'effect_5', 'effect_6'];

export default (
  <TipFrame name="wife_tips_item">
    <WifeTipsItem _effects={EFFECTS.map((name) => `effects/${name}`)} />
    <TipHead>
      <TipRichName />
      <TipNote name="love_level" />
    </TipHead>
    <TipHeading text="#3330#" />
    <TipColumns name="effects" texts={EFFECTS} />
  </TipFrame>
);
