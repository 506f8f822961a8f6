/*
 * Lays out a dialog with one text box of up to 100 characters, used for two kinds of text that
 * differ in their confirming button.
 */
import { CropChangeBoardView } from '@/modules/crops/CropChangeBoardView';
import { DialogFrame, Dim, GoldButton, GreenButton, InputBox } from '@/theme';

/**
 * Both nodes sit at the same place and hold a change_btn calling onChange, so the active parent
 * node tells the two apart, not the button's name or handler.
 */
export default (
  <node name="crops_notice_view" size="full">
    <CropChangeBoardView />
    <Dim />
    <DialogFrame name="container" size={[620, 360]} close="backBtn" onClose="disposeSelf">
      {[
        ['declarationNode', '#1087#'],
        ['boardNode', '#70084#'],
      ].map(([name, text]) => (
        <node name={name} x={104} y={-124}>
          <GoldButton name="change_btn" text={text} size={[180, 58]} click="onChange" />
        </node>
      ))}
      <node name="edit_back" y={34}>
        <InputBox name="edit_box" kind="lines" size={[540, 190]} maxLength={100} />
      </node>
      <GreenButton text="#9#" size={[180, 58]} click="disposeSelf" x={-104} y={-124} />
    </DialogFrame>
  </node>
);
