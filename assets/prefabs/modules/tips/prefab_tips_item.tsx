/*
 * Plain panel of 350 by 200 with PrefabTipsItem and an empty bg node.
 */
import { PrefabTipsItem } from '@/modules/tips/PrefabTipsItem';
import { Part } from '@/theme';

export default (
  <Part part="ui/kit/panelPlain" name="prefab_tips_item" size={[350, 200]}>
    <PrefabTipsItem />
    <node name="bg" />
  </Part>
);
