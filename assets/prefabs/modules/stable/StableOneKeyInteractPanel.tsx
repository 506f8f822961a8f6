/*
 * Lays out the dialog for choosing a count and confirming or dropping it, with
 * StableOneKeyInteractablePanel on the root node. Stepper and buttons name their handlers as
 * strings, so a renamed handler has to be renamed here too.
 */
import { StableOneKeyInteractablePanel } from '@/modules/stable/StableOneKeyInteractablePanel';
import { DialogFrame, Dim, GoldButton, GreenButton, INK, Note, Rich, Stepper, Text } from '@/theme';

/**
 * The close control of the frame and btnCancel both lead to cancel, and only btnSure leads to
 * confirm. costLb and timeLb carry no text here and stay blank until they are filled.
 */
export default (
  <node name="StableOneKeyInteractPanel" size="full">
    <StableOneKeyInteractablePanel />
    <Dim />
    <DialogFrame name="bg" size={[600, 380]} title="#6054#" onClose="cancel">
      <Note name="hint1" text="#horse.onekey.hint#" align="left" x={-250} y={94} />
      <Stepper
        name="stepper"
        onAdd="onAdd"
        onReduce="onReduce"
        onMax="onMax"
        changed="onTextChange"
        x={10}
        y={94}
      />
      <Text name="costLb" color={INK.gold} x={-110} y={32} />
      <Text name="timeLb" x={120} y={32} />
      <Rich name="labelNotice" text="#6116#" color={INK.sand} y={-22} />
      <GreenButton
        name="btnCancel"
        text="#2863#"
        size={[170, 56]}
        click="cancel"
        x={-116}
        y={-116}
      />
      <GoldButton name="btnSure" text="#1317#" size={[170, 56]} click="confirm" x={116} y={-116} />
    </DialogFrame>
  </node>
);
