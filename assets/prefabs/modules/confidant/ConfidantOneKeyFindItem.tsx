import { ConfidantOneKeyFindItem } from '@/modules/confidant/search/ConfidantOneKeyFindItem';
import { CheckBox, HeadFrame } from '@/theme';

/** A lady whom the player may want to meet. */
export default (
  <node name="confidant_one_key_find_item" size={[392, 84]}>
    <ConfidantOneKeyFindItem />
    <HeadFrame name="head" size={76} quality={6} x={-146} />
    <CheckBox name="toggle" text="" label="desc" textWidth={250} x={-80} />
  </node>
);
