/*
 * Lays out a dialog for choosing an amount of one of two goods. The minus and plus buttons, the
 * number box and the max button sit in one row and name separate handlers, while closing and
 * cancelling both go to disposeSelf. Handlers and nodes are tied by name, so a rename has to be
 * made on both sides.
 */
import { CropContributeView } from '@/modules/crops/CropContributeView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  INK,
  InputBox,
  Note,
  Part,
  Rich,
  StepButton,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The 76 picture is drawn after the 96 cell at the same centre, which leaves a rim of 10 around
 * it.
 */
const Goods = ({ picture }: { picture: string }) => (
  <>
    <Part part="ui/kit/cells/4" size={[96, 96]} x={-210} y={74} />
    <Pic path={picture} size={[76, 76]} x={-210} y={74} />
  </>
);

/**
 * coinNode and goldNode put their goods at the same spot, so show one at a time. The step buttons
 * stand 126 to either side of the box centre at -14. Nine digits reach at most 999999999, which
 * still fits a signed 32-bit integer.
 */
export default (
  <node name="crops_contribute_ui" size="full">
    <CropContributeView />
    <Dim />
    <DialogFrame name="board" size={[620, 400]} onClose="disposeSelf">
      <node name="coinNode">
        <Goods picture="images/common/icon/res_1" />
        <Note text="#70110#" size={20} align="left" x={-140} y={20} />
      </node>
      <node name="goldNode">
        <Goods picture="images/common/icon/res_2" />
        <Rich name="tip_lb" align="left" x={-140} y={20} />
      </node>
      <Text name="tech_name" size={24} color={INK.gold} align="left" x={-140} y={100} />
      <Note text="#70109#" size={20} align="left" x={-140} y={60} />
      <Text name="contribute_lb" size={24} align="left" x={-28} y={60} />
      <Note text="#70111#" size={20} align="right" x={-176} y={-42} />
      <StepButton name="reduce_btn" part="stepMinus" click="_onReduceBtn" x={-140} y={-42} />
      <InputBox
        name="edit_box"
        kind="number"
        align="center"
        maxLength={9}
        size={[190, 44]}
        changed="_onTextChanged"
        x={-14}
        y={-42}
      />
      <StepButton name="add_btn" part="stepPlus" click="_onAddBtn" x={112} y={-42} />
      <GreenButton
        small
        name="max_btn"
        text="#1079#"
        size={[78, 42]}
        click="_onMaxBtn"
        x={184}
        y={-42}
      />
      <GreenButton
        name="cancel"
        text="#9#"
        size={[170, 58]}
        click="disposeSelf"
        x={-104}
        y={-132}
      />
      <GoldButton name="confirm" text="#8#" size={[170, 58]} click="_onOKBtn" x={104} y={-132} />
    </DialogFrame>
  </node>
);
