/*
 * Builds the dialog in which an amount is set with a stepper and then confirmed, with
 * StableAddForagePanel on the root node. Changes of the amount go out through four named handlers.
 */
import { Picture } from '@/engine';
import { StableAddForagePanel } from '@/modules/stable/StableAddForagePanel';
import { DialogFrame, Dim, GoldButton, GreenButton, Stepper, Text } from '@/theme';

/**
 * The left button has no name because nothing but its click matters, and it shares cancel with the
 * frame. The tip starts without text.
 */
export default (
  <node name="stable_add_forage_panel" size="full">
    <StableAddForagePanel />
    <Dim />
    <DialogFrame name="bg" size={[580, 330]} title="#horse.feed.title#" onClose="cancel">
      <node size={[84, 84]} x={-206} y={66}>
        <Picture sizing="custom" path="images/common/icon/res_17" />
      </node>
      <Stepper
        name="stepper"
        onAdd="onAdd"
        onReduce="onReduce"
        onMax="onMax"
        changed="onTextChange"
        x={10}
        y={66}
      />
      <Text name="tip" width={500} y={-12} />
      <GreenButton text="#2863#" size={[170, 56]} click="cancel" x={-116} y={-96} />
      <GoldButton name="btnSure" text="#1317#" size={[170, 56]} click="confirm" x={116} y={-96} />
    </DialogFrame>
  </node>
);
