/*
 * Shows a dialog with a scrolling list of sworn groups and, above it, a panel of rules that starts
 * hidden. The explain button and the panel's close button share the handler onExplain.
 */
import { GeneralSwornPopView } from '@/modules/general/GeneralSwornPopView';
import { CloseButton, DialogFrame, Dim, Note, Panel, RoundButton, ScrollArea, Text } from '@/theme';
import swornItem from './general_sworn_item';

/**
 * Lines stand 44 apart from 92 down to -128 on a panel that ends at -180; a seventh would fall at
 * -172 and need a taller panel.
 */
const RULES = ['#40001#', '#40002#', '#40003#', '#40004#', '#40005#', '#40006#'];

/**
 * The frame's fits names the scroll area, so the two must keep the same name.
 */
export default (
  <node name="GeneralSwornPopUI" size="full">
    <GeneralSwornPopView _swornItem={swornItem} />
    <Dim />
    <DialogFrame
      name="container"
      size={[860, 560]}
      title="#6275#"
      close="backBtn"
      onClose="disposeSelf"
      fits="sv"
    >
      <RoundButton name="explainBtn" radius={18} icon="说明" x={-388} y={222} click="onExplain" />
      <Note text="#6277#" size={20} y={222} />
      <ScrollArea name="sv" size={[790, 438]} y={-24} spacing={10} />
    </DialogFrame>
    <Panel name="desc" size={[620, 360]} active={false}>
      <CloseButton name="closeBtn" x={302} y={172} click="onExplain" />
      <Text text="#6275#" size={26} color={0xffe2a0} y={138} />
      {RULES.map((text, index) => (
        <Note text={text} size={20} width={560} shrink align="left" x={-280} y={92 - index * 44} />
      ))}
    </Panel>
  </node>
);
