/*
 * Lays out one row of the consumption list: a label that shrinks to fit 196 and a check box
 * calling `onToggle`.
 */
import { SettingConsumeItemView } from '@/modules/role_attr/SettingConsumeItemView';
import { CheckBox, ListRow, Text } from '@/theme';

export default (
  <ListRow name="setting_consume_item_ui" size={[272, 54]}>
    <SettingConsumeItemView />
    <Text name="label" align="left" width={196} shrink x={-118} />
    <CheckBox name="toggle" x={108} check="onToggle" />
  </ListRow>
);
