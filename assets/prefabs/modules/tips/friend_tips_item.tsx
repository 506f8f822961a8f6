/*
 * Tip with a rich name, a love_level note and two effect texts in columns under one heading.
 */
import { FriendTipsItem } from '@/modules/tips/FriendTipsItem';
import {
  TipColumns,
  TipFrame,
  TipHead,
  TipHeading,
  TipNote,
  TipRichName,
} from '@/modules/tips/TipFrame';

/**
 * Names the texts of the block and, with a prefix, the component's paths: effect_1 becomes
 * effects/effect_1, which holds as long as the block is called "effects".
 */
const EFFECTS = ['effect_1', 'effect_2'];

export default (
  <TipFrame name="friend_tips_item">
    <FriendTipsItem _effects={EFFECTS.map((name) => `effects/${name}`)} />
    <TipHead>
      <TipRichName />
      <TipNote name="love_level" />
    </TipHead>
    <TipHeading text="#3330#" />
    <TipColumns name="effects" texts={EFFECTS} />
  </TipFrame>
);
