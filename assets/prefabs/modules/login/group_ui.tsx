/*
 * Builds one tappable entry for a group of servers, with marks for the selected state.
 */
import { Button } from '@/engine';
import { ServerGroupView } from '@/modules/login/ServerGroupView';
import { Divider, Paper, Part, Text } from '@/theme';

/**
 * The selected plate lies over bg but under the title, so the text stays readable when it is
 * switched on.
 */
export default (
  <node name="group_ui" size={[210, 60]}>
    <ServerGroupView />
    <Button click="onTap" pressScale={1} />
    <Paper name="bg" size={[204, 54]} />
    <Part part="ui/kit/buttons/gold/main/normal" name="selected" size={[210, 58]} active={false} />
    <Text name="title" size={22} width={180} shrink />
    <Part part="ui/kit/arrow" name="arrow" scale={0.6} x={112} active={false} />
    <Divider name="ui_popup_line_1" width={150} y={-18} />
  </node>
);
