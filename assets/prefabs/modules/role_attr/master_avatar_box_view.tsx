/*
 * Shows a list of boxes; its width of 452 holds three cells of 140 and two gaps of 16.
 */
import { MasterAvatarBoxView } from '@/modules/role_attr/MasterAvatarBoxView';
import { ScrollArea } from '@/theme';
import item from './master_avatar_box_item';

export default (
  <node name="master_avatar_box_view" size={[452, 160]}>
    <MasterAvatarBoxView _itemPrefab={item} />
    <ScrollArea name="list" size={[452, 160]} layout="rows" spacing={16} />
  </node>
);
