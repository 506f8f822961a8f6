/*
 * Lays out the server picker, with groups at the left and the servers at the right. The right side
 * has two pages on the same spot: the scrolling list and the common_use_server page, which starts
 * inactive. The group tab goes both to ServersView and to the group list, and the server row both
 * to the server list and to ServerCommonUseView, so a change to either prefab shows in two places.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { Layout } from '@/engine';
import { ServerCommonUseView } from '@/modules/login/ServerCommonUseView';
import { ServerItem } from '@/modules/login/ServerItem';
import { ServerListView } from '@/modules/login/ServerListView';
import { ServersView } from '@/modules/login/ServersView';
import { DialogFrame, Dim, Heading, ListArea, ScrollArea, Well } from '@/theme';
import groupTab from './group_ui';
import serverItem from './server_item_ui';

/**
 * Shared by both pages at the right so that they line up. The well behind adds 24, making 724
 * around x 124, or -238 to 486; the left well ends at -250, which leaves a gap of 12.
 */
const LIST_WIDTH = 700;
/** The tag of a new server stands out of its row by this much. */
const TAG_HEIGHT = 10;

/**
 * The inner list node has no height and is anchored at its top, so the fitted layout makes it grow
 * downwards.
 */
export default (
  <node name="server_ui" size="full">
    <ServersView _preServerGroup={groupTab} />
    <Dim />
    <DialogFrame
      name="container"
      title="#15067#"
      close="close"
      onClose="disposeSelf"
      size={[1020, 600]}
    >
      <Well size={[236, 502]} x={-368} y={-7} />
      <ListArea name="server_group" size={[236, 482]} x={-368} y={-7} layout="vertical" spacing={6}>
        <SuperScrollView pfItemTemplate={groupTab} />
      </ListArea>
      <Well size={[LIST_WIDTH + 24, 502]} x={124} y={-7} />
      <ListArea
        name="server_list"
        size={[LIST_WIDTH, 478]}
        x={124}
        y={-7}
        layout="rows"
        spacing={14}
        margin={TAG_HEIGHT}
      >
        <ServerListView />
        <SuperScrollView pfItemTemplate={serverItem} />
      </ListArea>
      <node name="common_use_server" size={[LIST_WIDTH, 496]} x={124} y={-16} active={false}>
        <ServerCommonUseView _preServerItem={serverItem} />
        <Heading text="#16088#" width={LIST_WIDTH} y={228} />
        <ServerItem name="last_server" x={-185} y={168} />
        <Heading name="title2" text="#16089#" width={LIST_WIDTH} y={106} />
        <ScrollArea
          name="scroll_view"
          layout={null}
          size={[LIST_WIDTH, 310]}
          y={-79}
          margin={TAG_HEIGHT}
        >
          <node name="list" size={[LIST_WIDTH, 0]} anchor={[0.5, 1]}>
            <Layout type="rows" fits spacing={14} />
          </node>
          <node name="layer" />
        </ScrollArea>
      </node>
    </DialogFrame>
  </node>
);
