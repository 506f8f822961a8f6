/*
 * Lays out the choice of how many of an item to use: the goods above, a line of controls around a
 * number box, and a result below. Four step buttons go through one handler, onStep, with the step
 * written after the colon, as in "onStep:-1". Typing goes through onTextChange instead.
 */
import { OnKeyUseOrOpenView } from '@/modules/store/OnKeyUseOrOpenView';
import { GreenButton, InputBox, ItemFrame, Note, StepButton, Text, Value } from '@/theme';

/** Goes ten up or down at once. */
const Ten = ({ name, step, x }: { name: string; step: string; x: number }) => (
  <GreenButton
    small
    name={name}
    text={step}
    size={[70, 44]}
    click={`onStep:${step}`}
    x={x}
    y={-42}
  />
);

/**
 * _editNum gives the name of the number box, so renaming the "input" node means changing both. Ten
 * passes its caption as the step too, so "+10" calls "onStep:+10".
 */
export default (
  <node name="on_key_use_and_open_ui" size={[560, 210]}>
    <OnKeyUseOrOpenView _editNum="input" />
    <ItemFrame name="goods" size={92} x={-130} y={48} />
    <Text name="name" size={24} align="left" width={260} shrink x={-66} y={66} />
    <Note name="count" size={20} align="left" x={-66} y={30} />
    <Ten name="dec10" step="-10" x={-196} />
    <StepButton name="dec" part="stepMinus" click="onStep:-1" x={-126} y={-42} />
    <InputBox
      name="input"
      text="1"
      kind="number"
      align="center"
      size={[110, 44]}
      changed="onTextChange"
      x={-34}
      y={-42}
    />
    <StepButton name="add" part="stepPlus" click="onStep:1" x={58} y={-42} />
    <Ten name="add10" step="+10" x={128} />
    <GreenButton small name="max" text="#1079#" size={[80, 44]} click="onMax" x={216} y={-42} />
    <Value name="result" size={22} y={-88} />
  </node>
);
