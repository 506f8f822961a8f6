import {
  Button,
  EditBox,
  type PrefabContent,
  type PrefabHandler,
  ProgressBar,
  Toggle,
  ToggleGroup,
} from '@/engine';
import type { Autofill, FieldKind } from '@/engine/PageField';
import { GreenButton } from './buttons';
import { HeldButton } from './HeldButton';
import { KitSlider } from './KitSlider';
import type { BarColour } from './kit';
import { Part } from './Part';
import type { Place, Size } from './place';
import { INK, Text, type TextProps } from './text';

const BAR_HEIGHT = 14;

interface BarProps extends Place {
  colour?: BarColour;
  width?: number;
  height?: number;
  /** The share at the start, 0 to 1; afterwards it is the `ProgressBar`'s. */
  progress?: number;
  /** Stands on the bar; its node is "label". */
  text?: string;
  children?: PrefabContent;
}

/** Progress bar. */
export function Bar({
  colour = 'gold',
  width = 200,
  height = BAR_HEIGHT,
  progress = 0,
  text,
  children,
  ...place
}: BarProps) {
  return (
    <Part part="ui/kit/barWell" size={[width, height]} {...place}>
      <Part part={`ui/kit/barFaces/${colour}`} name="bar" size={[width, height]} />
      {text !== undefined && <BarText name="label" text={text} />}
      <ProgressBar progress={progress} />
      {children}
    </Part>
  );
}

/** Letters on a bar. Their edge parts them from its bright face as well as from its dark rest. */
export function BarText(props: TextProps) {
  return <Text color={0xfff9e4} outline={6} outlineColor={0x2a0f06} {...props} />;
}

interface SliderProps extends Place {
  width?: number;
  progress?: number;
  /** The method that hears of every movement. */
  slide?: PrefabHandler;
}

/** A knob on a track, for a share that the player sets. */
export function SliderBar({ width = 240, progress = 0, slide = '', ...place }: SliderProps) {
  return (
    <Part part="ui/kit/barWell" size={[width, BAR_HEIGHT]} {...place}>
      <Part part="ui/kit/barFaces/gold" name="bar" size={[width, BAR_HEIGHT]} />
      <Part part="ui/kit/sliderKnob" name="handle" />
      <ProgressBar />
      <KitSlider progress={progress} slide={slide} />
    </Part>
  );
}

interface SwitchProps extends Place {
  text?: string;
  /** The name of the text's node. */
  label?: string;
  isChecked?: boolean;
  /** The method that hears of every change. */
  check?: PrefabHandler;
  /** The room to the right in which a finger switches it, too: that of the text. */
  textWidth?: number;
  /** For texts on pictures: how wide their dark contour is. */
  outline?: number;
}

const SWITCH_SIZE = 40;

function Switch({
  round,
  text,
  label = 'label',
  isChecked = false,
  check = '',
  textWidth = text === undefined ? 0 : 110,
  outline = 0,
  ...place
}: SwitchProps & { round: boolean }) {
  const width = SWITCH_SIZE + textWidth;
  return (
    <node size={[width, SWITCH_SIZE]} anchor={[SWITCH_SIZE / 2 / width, 0.5]} {...place}>
      <Part part={round ? 'ui/kit/radio' : 'ui/kit/checkBox'} name="box" />
      <Part part={round ? 'ui/kit/radioDot' : 'ui/kit/tick'} name="checkmark" y={round ? 0 : 2} />
      {text !== undefined && (
        <Text name={label} text={text} outline={outline} align="left" x={24} />
      )}
      <Toggle isChecked={isChecked} check={check} pressScale={1} />
    </node>
  );
}

/** Switches one thing on and off. Its place is that of the box; the text stands to the right. */
export function CheckBox(props: SwitchProps) {
  return <Switch round={false} {...props} />;
}

/** Choice in a `RadioGroup`. */
export function Radio(props: SwitchProps) {
  return <Switch round={true} {...props} />;
}

/** Group of radio buttons, of which one is on. */
export function RadioGroup({
  check = '',
  children,
  ...place
}: Place & { check?: PrefabHandler; children?: PrefabContent }) {
  return (
    <node {...place}>
      <ToggleGroup check={check} />
      {children}
    </node>
  );
}

interface InputBoxProps extends Place {
  size?: Size;
  text?: string;
  placeholder?: string;
  kind?: FieldKind;
  autofill?: Autofill;
  maxLength?: number;
  align?: 'left' | 'center' | 'right';
  /** Methods that hear of every change, of the return key, and of the end. */
  changed?: PrefabHandler;
  returned?: PrefabHandler;
  ended?: PrefabHandler;
  children?: PrefabContent;
}

/** A dark field to write in. */
export function InputBox({
  size = [260, 44],
  text = '',
  placeholder,
  changed = '',
  returned = '',
  ended = '',
  kind = 'text',
  autofill = 'off',
  maxLength = 0,
  align = 'left',
  children,
  ...place
}: InputBoxProps) {
  return (
    <Part part="ui/kit/field" size={size} {...place}>
      <EditBox
        kind={kind}
        autofill={autofill}
        maxLength={maxLength}
        align={align}
        textColor={INK.cream}
        placeholderColor={INK.dim}
        changed={changed}
        returned={returned}
        ended={ended}
        text={text}
        {...(placeholder === undefined ? {} : { placeholder })}
      />
      {children}
    </Part>
  );
}

interface StepperProps extends Place {
  /** Width of the field between the buttons. */
  width?: number;
  /** Methods of the buttons and of a typed number. */
  onReduce?: PrefabHandler;
  onAdd?: PrefabHandler;
  onMax?: PrefabHandler;
  changed?: PrefabHandler;
}

/** Chooses a number: the nodes "reduce", "num_editbox", "add" and, with `onMax`, "max". */
export function Stepper({
  width = 110,
  onReduce = '',
  onAdd = '',
  onMax,
  changed,
  ...place
}: StepperProps) {
  const beside = width / 2 + 30;
  return (
    <node {...place}>
      <StepButton name="reduce" part="stepMinus" click={onReduce} x={-beside} />
      <InputBox
        name="num_editbox"
        kind="number"
        align="center"
        size={[width, 44]}
        changed={changed}
      />
      <StepButton name="add" part="stepPlus" click={onAdd} x={beside} />
      {onMax !== undefined && (
        <GreenButton small name="max" text="最大" size={[78, 42]} click={onMax} x={beside + 70} />
      )}
    </node>
  );
}

interface StepButtonProps extends Place {
  part: 'stepMinus' | 'stepPlus';
  click?: PrefabHandler;
  /** Goes on while a finger holds it. */
  held?: boolean;
}

/** A square button with a minus or a plus. */
export function StepButton({ part, click = '', held = false, ...place }: StepButtonProps) {
  return (
    <Part part={`ui/kit/${part}`} {...place}>
      {held ? <HeldButton click={click} /> : <Button click={click} />}
    </Part>
  );
}
