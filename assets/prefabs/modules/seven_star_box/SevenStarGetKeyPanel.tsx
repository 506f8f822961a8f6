/*
 * Lays out the dialog for getting keys: the key's picture, a number with step and maximum buttons,
 * a line of rich text, and cancel and confirm. The component finds the input through the path
 * panel/editbox, so neither of those nodes can be renamed alone.
 */
import { SevenStarGetKeyPanel } from '@/modules/seven_star_box/SevenStarGetKeyPanel';
import { STARS } from '@/modules/seven_star_box/StarPanel';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  InputBox,
  Note,
  Part,
  Rich,
  StepButton,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Common height of the input and the three buttons beside it.
 */
const ROW = 34;

/**
 * The frame gets null for its close button, so cancel and confirm are the ways out laid out here.
 * The step buttons are marked as held and stand 100 to either side of the box.
 */
export default (
  <node name="SevenStarGetKeyPanel" size="full">
    <SevenStarGetKeyPanel _editNum="panel/editbox" />
    <Dim />
    <DialogFrame name="panel" size={[660, 340]} title="#5923#" close={null}>
      <Part part="ui/kit/cellEmpty" name="boxBg" size={[116, 116]} x={-236} y={46}>
        <Pic name="sp" path={`${STARS}key`} size={[100, 100]} angle={-40} />
      </Part>
      <Note name="lb" size={22} align="left" x={-156} y={88} />
      <StepButton name="btnSub" part="stepMinus" held click="onReduce" x={-134} y={ROW} />
      <InputBox
        name="editbox"
        kind="number"
        align="center"
        size={[130, 46]}
        changed="onTextChange"
        x={-34}
        y={ROW}
      />
      <StepButton name="btnAdd" part="stepPlus" held click="onAdd" x={66} y={ROW} />
      <GreenButton name="btnMax" text="#1079#" size={[110, 50]} click="onMax" x={164} y={ROW} />
      <Rich name="addLb" size={21} width={600} y={-36} />
      <GreenButton
        name="btnCancel"
        text="#2863#"
        size={[180, 58]}
        click="cancel"
        x={-128}
        y={-104}
      />
      <GoldButton name="btnSure" text="#1317#" size={[180, 58]} click="confirm" x={128} y={-104} />
    </DialogFrame>
  </node>
);
