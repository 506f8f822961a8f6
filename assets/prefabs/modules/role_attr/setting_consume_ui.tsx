/*
 * Builds the consumption panel: a select-all box above a scrolling list that takes its row
 * template from the item prefab. Two rows of 272 with a gap of 10 take 554 of the 560 width.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { SettingConsumeView } from '@/modules/role_attr/SettingConsumeView';
import { CheckBox, ListArea, Note } from '@/theme';
import item from './setting_consume_item_ui';

export default (
  <node name="setting_consume_ui" size={[588, 446]}>
    <SettingConsumeView />
    <Note text="勾选的项目在花费时不再询问" align="left" x={-274} y={198} />
    <CheckBox name="all" text="全选" textWidth={60} x={206} y={198} check="onToggleChange" />
    <ListArea name="list" size={[560, 378]} y={-26} layout="rows" spacing={10}>
      <SuperScrollView pfItemTemplate={item} />
    </ListArea>
  </node>
);
