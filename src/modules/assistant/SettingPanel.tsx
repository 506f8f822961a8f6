import { Mask, Picture, type PrefabContent, ToggleGroup } from '@/engine';
import {
  CheckBox,
  DialogFrame,
  Dim,
  GoldButton,
  Heading,
  Part,
  Radio,
  SpeechBubble,
} from '@/theme';

/** Column right of the secretary. */
export const COLUMN = { x: 112, width: 472 } as const;
/** Height of the panel without its lines, and the largest height of the lines. */
const ROOM = 292;
const LINES = 380;
/** Distance of two lines, large enough for a finger. */
const stepOf = (lines: number): number => Math.min(60, LINES / lines);

interface PanelProps {
  /** Number of lines to choose from. */
  lines: number;
  /** Question of the assistant. */
  question: string;
  children: PrefabContent;
}

/** The secretary asks how a chore is to be done; what can be chosen stands beside her. */
export function SettingPanel({ lines, question, children }: PanelProps) {
  const height = ROOM + lines * stepOf(lines);
  const top = height / 2;
  const figure = Math.max(496, height - 36);
  return (
    <>
      <Dim />
      <DialogFrame
        name="panel"
        size={[760, height]}
        title="#3638#"
        close="btnClose"
        onClose="_onClickBtnClose"
      >
        <Part part="ui/kit/well" size={[216, height - 56]} x={-248} />
        <node size={[208, height - 64]} x={-248}>
          <Mask />
          <node size={[0.68 * figure, figure]} x={4} y={top - 14 - figure / 2}>
            <Picture sizing="custom" path="ui/scenes/assistant/secretary" />
          </node>
        </node>
        <SpeechBubble size={[COLUMN.width, 62]} text={question} x={COLUMN.x} y={top - 64} />
        <Heading
          name="chore"
          label="lbName"
          width={COLUMN.width}
          x={COLUMN.x}
          y={lineAt(lines, 0) + 48}
        />
        <GoldButton
          name="btnSave"
          text="#2967#"
          size={[200, 56]}
          x={COLUMN.x}
          y={56 - top}
          click="_onClickBtnSave"
        />
        {children}
      </DialogFrame>
    </>
  );
}

/** Height of a line in a panel with a number of lines. */
export const lineAt = (lines: number, line: number): number =>
  (ROOM + lines * stepOf(lines)) / 2 - 176 - line * stepOf(lines);

interface LineProps {
  name: string;
  text: string;
  y: number;
  check?: string;
}

/** Line of which only one can be selected. */
export const Choice = (props: LineProps) => (
  <Radio {...props} textWidth={COLUMN.width - 60} x={COLUMN.x - 206} />
);

/** A line that holds or not, whatever the others do. */
export const Option = (props: LineProps) => (
  <CheckBox {...props} textWidth={COLUMN.width - 60} x={COLUMN.x - 206} />
);

/** A whole panel with one way out of several. */
export const ChoicePanel = ({ question, ways }: { question: string; ways: readonly string[] }) => (
  <SettingPanel lines={ways.length} question={question}>
    <node name="layout">
      <ToggleGroup allowNone />
      {ways.map((text, index) => (
        <Choice name={`toggle${index + 1}`} text={text} y={lineAt(ways.length, index)} />
      ))}
    </node>
  </SettingPanel>
);
