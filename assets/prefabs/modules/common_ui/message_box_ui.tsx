/*
 * Builds the message box: a panel with a title, a scrolling text area and a row of two buttons.
 * Align ties the head and the bottom bar to the panel's edges, while the texts have a fixed place.
 */
import { MessageBoxView } from '@/core/common/MessageBoxView';
import { Align, Layout, Mask, ScrollView } from '@/engine';
import {
  Appear,
  CheckBox,
  Dim,
  GoldButton,
  GreenButton,
  Note,
  Part,
  Rich,
  ScrollBar,
  TitlePlaque,
} from '@/theme';

/**
 * Centred in WIDTH, this leaves (560 - 520) / 2 = 20 pixels on each side, which keeps the text
 * clear of the scroll bar.
 */
const TEXT_WIDTH = 520;
/** Texts and the scroll bar beside them. */
const WIDTH = 560;

/**
 * ScrollView finds its content by the name "lines", so the two strings must agree. That node is
 * anchored at its top and starts with height 0, so it grows downward as the Layout stacks text,
 * tips and check box. ScrollBar lies outside "lines" and therefore does not scroll away with it.
 */
export default (
  <node name="message_box_ui" size="full">
    <MessageBoxView />
    <Dim />
    <Part part="ui/kit/panel" name="spBg" size={[620, 320]}>
      <Appear />
      <node name="head">
        <Align top={2} />
        <TitlePlaque text="#5197#" />
      </node>
      <node name="texts" size={[WIDTH, 0]} y={32}>
        <ScrollView content="lines" />
        <Mask />
        <node name="lines" size={[WIDTH, 0]} anchor={[0.5, 1]}>
          <Layout fits spacing={14} />
          <Rich name="content" size={24} width={TEXT_WIDTH} lineHeight={36} />
          <Note name="tips" width={TEXT_WIDTH} lineHeight={28} />
          <CheckBox name="tip_toggle" text="#2814#" x={-86} check="onTick" />
        </node>
        <ScrollBar />
      </node>
      <node name="bottomBar" size={[620, 58]}>
        <Align bottom={36} />
        <node name="layout" size={[0, 58]}>
          <Layout type="horizontal" fits spacing={76} />
          <GreenButton name="cancel" text="#9#" size={[180, 58]} click="onCancel" />
          <GoldButton name="confirm" text="#8#" size={[180, 58]} click="onConfirm" />
        </node>
      </node>
    </Part>
  </node>
);
