/*
 * Dialog for entering a new flag text of at most one character. Cancel and the close control both
 * name disposeSelf, while the gold button names onSure.
 */
import { ChangeFlag } from '@/modules/area/ChangeFlag';
import { DialogFrame, Dim, GoldButton, GreenButton, InputBox, Note } from '@/theme';

/**
 * Handlers are given as strings, so renaming a method means changing it here too.
 */
export default (
  <node name="area_city_change_flag" size="full">
    <ChangeFlag />
    <Dim />
    <DialogFrame size={[560, 320]} title="#area.detailInfo#" onClose="disposeSelf">
      <Note text="#area.flag.prompt#" size={20} y={76} />
      <InputBox name="flagBox" size={[120, 60]} align="center" maxLength={1} y={16} />
      <GreenButton text="#button.cancel#" size={[180, 58]} x={-120} y={-88} click="disposeSelf" />
      <GoldButton
        name="sure"
        text="#button.sure#"
        size={[180, 58]}
        x={120}
        y={-88}
        click="onSure"
      />
    </DialogFrame>
  </node>
);
