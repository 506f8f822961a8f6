/*
 * Lays out a filter dialog with two independent groups of check boxes, one for soldiers and one
 * for attributes. The component receives the path of each box, in the order of the captions.
 */
import { ToggleGroup } from '@/engine';
import { GeneralFlagFilterUI } from '@/modules/general/equipment/GeneralFlagFilterUI';
import { CheckBox, DialogFrame, Dim, GoldButton, Heading } from '@/theme';

/**
 * Order matters: the first caption becomes `toggle1`.
 */
const SOLDIERS = ['#6014#', '#6015#', '#6016#', '#6017#', '#6018#', '#6019#'];
const ATTRIBUTES = ['#20094#', '#20095#', '#20096#', '#20097#', '#20098#', '战防', '兵力'];
/**
 * Index 5 falls in column 1 of the second row, at x -98 and y -52. A third row would run into the
 * heading or the button below, so each group holds at most 8.
 */
const COLUMNS = 4;

/** Choices of which at most one is on. */
const Choices = ({ name, texts, y }: { name: string; texts: readonly string[]; y: number }) => (
  <node name={name} y={y}>
    <ToggleGroup allowNone />
    {texts.map((text, index) => (
      <CheckBox
        name={`toggle${index + 1}`}
        text={text}
        x={-236 + (index % COLUMNS) * 138}
        y={-Math.floor(index / COLUMNS) * 52}
        textWidth={76}
      />
    ))}
  </node>
);

/**
 * Yields `panel/soldiers/toggle1` to `toggle6` for the six soldiers. Numbers start at 1, as in
 * Choices, and `panel` is the dialog's node name.
 */
const pathsOf = (name: string, { length }: readonly string[]) =>
  Array.from({ length }, (_, index) => `panel/${name}/toggle${index + 1}`);

export default (
  <node name="GeneralFlagFilterUI" size="full">
    <GeneralFlagFilterUI
      _soldiers={pathsOf('soldiers', SOLDIERS)}
      _attributes={pathsOf('attributes', ATTRIBUTES)}
    />
    <Dim name="spMask" />
    <DialogFrame name="panel" size={[620, 470]} title="筛选战旗" onClose="disposeSelf">
      <Heading text="#3359#" width={560} y={150} />
      <Choices name="soldiers" texts={SOLDIERS} y={102} />
      <Heading text="#7280#" width={560} y={2} />
      <Choices name="attributes" texts={ATTRIBUTES} y={-46} />
      <GoldButton name="btnSure" text="#2606#" size={[180, 58]} y={-172} click="onSure" />
    </DialogFrame>
  </node>
);
