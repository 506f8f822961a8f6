import { GreenButton, InputBox, StepButton } from '@/theme';

/** Chooses how many of something, one or ten at a time; its screen has `onStep`, `onMax` and `onTextChange`. */
export const CountSteps = ({ y }: { y: number }) => (
  <>
    {STEPS.map(([name, step, x]) => (
      <GreenButton
        small
        name={name}
        text={step}
        size={[70, 44]}
        click={`onStep:${step}`}
        x={x}
        y={y}
      />
    ))}
    <StepButton name="dec" part="stepMinus" click="onStep:-1" x={-126} y={y} />
    <InputBox
      name="input"
      text="1"
      kind="number"
      align="center"
      size={[110, 44]}
      changed="onTextChange"
      ended="onTextChange"
      x={-34}
      y={y}
    />
    <StepButton name="add" part="stepPlus" click="onStep:1" x={58} y={y} />
    <GreenButton small name="max" text="#1079#" size={[80, 44]} click="onMax" x={216} y={y} />
  </>
);

const STEPS = [
  ['dec10', '-10', -196],
  ['add10', '+10', 128],
] as const;
