/*
 * Builds the panel of remaining settings as a list of rows, each with a title, a note and a check
 * box, generated from one table.
 */
import { SettingOpTypeEnum } from '@/core/enum/Setting';
import { Layout } from '@/engine';
import { SettingOtherView } from '@/modules/role_attr/SettingOtherView';
import { CheckBox, ListRow, Note, Text } from '@/theme';

/**
 * Order here is the order of the rows. The enum value becomes both the row's name and the text
 * after the colon in `onOption:`, so every row needs a distinct one.
 */
const OPTIONS = [
  [SettingOpTypeEnum.SCREEN_KEEP_OPEN, '屏幕常亮', '游戏时屏幕不会自动熄灭'],
  [SettingOpTypeEnum.SKIP_BATTLE_REPORT, '跳过战报', '战斗结束后不再播放战报'],
  [SettingOpTypeEnum.PUSH_MESSAGE, '消息推送', '离开游戏时，建筑完工会发来通知'],
  [SettingOpTypeEnum.LOCK_MAIN_CITY, '锁定主城', ''],
] as const;

export default (
  <node name="setting_other_ui" size={[588, 446]}>
    <SettingOtherView />
    <node name="list" size={[560, 0]} anchor={[0.5, 1]} y={214}>
      <Layout fits spacing={12} />
      {OPTIONS.map(([option, name, note]) => (
        <ListRow name={option} size={[560, 84]}>
          <Text text={name} size={22} align="left" x={-256} y={15} />
          <Note name="note" text={note} align="left" x={-256} y={-17} />
          <CheckBox name="toggle" x={240} check={`onOption:${option}`} />
        </ListRow>
      ))}
    </node>
  </node>
);
