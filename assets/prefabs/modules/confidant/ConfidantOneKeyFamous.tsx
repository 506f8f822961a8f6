import { BlockInput, Button } from '@/engine';
import { ConfidantListBtn } from '@/modules/confidant/gift/ConfidantListBtn';
import { ConfidantOneKeyFamous } from '@/modules/confidant/gift/ConfidantOneKeyFamous';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  InputBox,
  ItemFrame,
  Note,
  Panel,
  Part,
  ScrollArea,
  StepButton,
  Text,
  Value,
} from '@/theme';
import choice from './ConfidantOneKeyItem';

/** Dialog that sends many gifts of one kind. */
export default (
  <node name="confidant_one_key_famous" size="full">
    <ConfidantOneKeyFamous />
    <Dim />
    <DialogFrame name="bg" size={[620, 420]} title="#3540#" onClose="cancel">
      <ItemFrame name="gift" size={128} quality={4} x={-206} y={40} />
      <Note text="#3541#" align="left" x={-116} y={92} />
      <Note text="#3542#" align="left" x={-116} y={22} />
      <StepButton part="stepMinus" click="onReduce" x={-36} y={22} />
      <InputBox
        name="editbox"
        kind="number"
        align="center"
        maxLength={4}
        placeholder="1"
        size={[110, 44]}
        changed="onTextChange"
        x={50}
        y={22}
      />
      <StepButton part="stepPlus" click="onAdd" x={136} y={22} />
      <GreenButton small text="#confidant.gift.all#" size={[78, 42]} click="onMax" x={208} y={22} />
      <Value name="tip" size={22} x={50} y={-46} />
      <GreenButton name="btnCancel" text="#9#" size={[180, 58]} click="cancel" x={-128} y={-140} />
      <GoldButton name="btnSure" text="#8#" size={[180, 58]} click="confirm" x={128} y={-140} />
      <node name="listBtn" x={64} y={92}>
        <ConfidantListBtn _itemPrefab={choice} />
        <Part part="ui/kit/field" name="btn" size={[250, 46]}>
          <Part part="ui/kit/arrow" size={[15, 21]} angle={-90} x={104} />
          <Button />
        </Part>
        <Text name="lbName" width={190} shrink x={-12} />
        <node name="scrollview" y={-132}>
          <Panel size={[250, 212]} />
          <BlockInput />
          <ScrollArea name="list" size={[230, 194]} spacing={4} />
        </node>
      </node>
    </DialogFrame>
  </node>
);
