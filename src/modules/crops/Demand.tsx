import { InputBox, StepButton, Text } from '@/theme';

interface DemandProps {
  name: string;
  text: string;
  y: number;
  /** Small numbers can also be changed in steps, by `onReduce` and `onAdd`. */
  hasSteps?: boolean;
}

/** What newcomers need at least, such as a level; an empty field demands nothing. */
export const Demand = ({ name, text, y, hasSteps = false }: DemandProps) => (
  <node name={name} y={y}>
    <Text text={text} size={22} align="left" x={-220} />
    {hasSteps && <StepButton name="reduce_btn" part="stepMinus" click="onReduce" x={-10} />}
    <InputBox
      name="edit_box"
      kind="number"
      placeholder="#prefight.unlimited#"
      align="center"
      size={[hasSteps ? 130 : 230, 44]}
      maxLength={hasSteps ? 3 : 9}
      x={85}
    />
    {hasSteps && <StepButton name="add_btn" part="stepPlus" click="onAdd" x={180} />}
  </node>
);
