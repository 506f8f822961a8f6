/*
 * Shows game notices in a dialog, with a scrolling list of tabs on the left and the chosen notice
 * on the right.
 */
import { Layout } from '@/engine';
import { NoticeView } from '@/modules/login/NoticeView';
import { DialogFrame, Dim, Divider, INK, Quiet, Rich, ScrollArea, Well } from '@/theme';
import noticeTab from './notice_tab_item';

/**
 * The tab list is empty here, and the view receives the tab prefab. nodeContent starts with height
 * 0 and its Layout fits it to the text, so long notices scroll. The empty sign shares the notice's
 * place and starts inactive.
 */
export default (
  <node name="notice_ui" size="full">
    <NoticeView _prefabNoticeTabItem={noticeTab} />
    <Dim />
    <DialogFrame
      name="container"
      title="游戏公告"
      close="btnClose"
      onClose="disposeSelf"
      size={[980, 580]}
    >
      <ScrollArea name="svTab" size={[206, 492]} x={-362} y={-16} />
      <Well size={[676, 500]} x={96} y={-16} />
      <ScrollArea name="svNotice" size={[648, 476]} x={96} y={-16} spacing={14}>
        <node name="nodeTitle" size={[648, 40]}>
          <Rich name="lblTitle" size={26} color={INK.gold} />
        </node>
        <Divider width={600} />
        <node name="nodeContent" size={[648, 0]}>
          <Layout fits />
          <Rich name="lblContent" width={608} lineHeight={32} align="left" x={-304} />
        </node>
      </ScrollArea>
      <Quiet name="empty" text="#notice.empty#" scale={0.6} x={96} y={-16} active={false} />
    </DialogFrame>
  </node>
);
