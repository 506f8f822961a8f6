import { Sprite } from '@/engine';
import { BindPlate } from '@/modules/general/equipment/BindPlate';
import { GreenButton, Rich } from '@/theme';
import { FlagInfo } from './FlagInfo';

const LINES = [0, 1, 2, 3];
const EXTRAS = [0, 1, 2];
const STEP = 36;

interface FlagFactsProps {
  width: number;
  /** The height of the first line, and the place of the flag's foot, from the middle of the node. */
  top: number;
  foot: { x: number; y: number };
  size: number;
}

/** Nodes of a `FlagInfo`: the large flag, and below it a line for each attribute. */
export const FlagFacts = ({ width, top, foot, size }: FlagFactsProps) => (
  <>
    <FlagInfo
      _lines={LINES.map((line) => `line${line}`)}
      _extras={EXTRAS.map((line) => `extra${line}/rt`)}
    />
    <node name="icon" size={[size, size]} anchor={[0.5, 0]} {...foot}>
      <Sprite sizing="custom" />
    </node>
    {LINES.map((line) => (
      <Rich
        name={`line${line}`}
        size={line === 0 ? 24 : 21}
        align="left"
        x={16 - width / 2}
        y={top - line * STEP}
      />
    ))}
    <node name="effectIcon" size={[36, 36]} x={width / 2 - 26} y={top - 2 * STEP}>
      <Sprite sizing="custom" />
    </node>
    {EXTRAS.map((line) => (
      <node name={`extra${line}`} y={top - (line + 4) * STEP}>
        <Rich name="rt" size={21} align="left" x={16 - width / 2} />
      </node>
    ))}
    <BindPlate name="btnLock" x={width / 2 - 58} y={top} />
    <GreenButton
      small
      name="btnShare"
      text="#smithy.share#"
      size={[100, 40]}
      x={width / 2 - 54}
      y={top - STEP}
      click="onShare"
    />
  </>
);
