/*
 * Lays out a small dialog with a row of five round buttons, each with a red dot that starts
 * hidden. ActivePanelView sits on the root.
 */
import { Layout } from '@/engine';
import { ActivePanelView } from '@/modules/main_city/ActivePanelView';
import { DialogFrame, Dim, RedDot, RoundButton } from '@/theme';

/**
 * Node name, icon, caption and colour. Icon and caption are separate because they can differ, as
 * for achievement_btn.
 */
const BUTTONS = [
  ['sign_btn', '签到', '签到', 'green'],
  ['rank_btn', '排行', '排行', 'bronze'],
  ['achievement_btn', '奖杯', '成就', 'purple'],
  ['mail_btn', '邮件', '邮件', 'blue'],
  ['active_btn', '活动', '活动', 'red'],
] as const;

/**
 * The row starts with no width and is fitted to its buttons.
 */
export default (
  <node name="active_panel_view" size="full">
    <ActivePanelView />
    <Dim />
    <DialogFrame name="panel" size={[620, 240]} title="福利" close="close" onClose="disposeSelf">
      <node name="btn_list" size={[0, 72]} y={-4}>
        <Layout type="horizontal" fits spacing={36} />
        {BUTTONS.map(([name, sign, caption, colour]) => (
          <RoundButton name={name} colour={colour} radius={36} icon={sign} caption={caption}>
            <RedDot x={25} y={25} active={false} />
          </RoundButton>
        ))}
      </node>
    </DialogFrame>
  </node>
);
