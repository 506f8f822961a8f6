/*
 * Lays out one group tab of the settings dialog, with a caption over two stacked faces.
 */
import { SettingGroupView } from '@/modules/role_attr/SettingGroupView';
import { Part, Text } from '@/theme';

const SIZE = [172, 58] as const;

/**
 * `selected` covers the plain face and starts inactive, so a new tab looks unselected.
 */
export default (
  <node name="setting_group_ui" size={SIZE}>
    <SettingGroupView />
    <Part part="ui/kit/tabs/side" size={SIZE} />
    <Part part="ui/kit/tabs/sideSelected" name="selected" size={SIZE} active={false} />
    <Text name="name" size={24} outline={3} color={0xc9dfdb} />
  </node>
);
