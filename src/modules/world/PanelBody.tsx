import { ToastPlace } from '@/core/common/ToastPlace';
import { Align, type PrefabContent } from '@/engine';
import { GoldButton, GreenButton, Note, PictureFrame, RedButton, Stripe, Text } from '@/theme';

const STEP = 29;

interface PanelBodyProps {
  picture: string;
  /** The width of a row: two stand side by side, or one alone. */
  rowWidth: number;
  columns: number;
  /** The colours of the five buttons, and in which line each stands. */
  buttons: readonly (readonly ['gold' | 'red' | 'green', line: number])[];
  children?: PrefabContent;
}

const BUTTONS = { gold: GoldButton, red: RedButton, green: GreenButton };
const LINES = [
  { y: -126, height: 54 },
  { y: -186, height: 46 },
] as const;

/**
 * Common body of the panels for the empire's map: a painting, rows of information, and five
 * buttons.
 */
export const PanelBody = ({ picture, rowWidth, columns, buttons, children }: PanelBodyProps) => (
  <node name="bg" size={[372, 500]} y={24}>
    <Align right={14} />
    <PictureFrame name="view" picture={picture} size={[344, 144]} y={154} />
    <node name="info" y={66}>
      {Array.from({ length: 10 }, (_, index) => (
        <node
          name={`infoBg_${index + 1}`}
          x={((index % columns) - (columns - 1) / 2) * (rowWidth + 4)}
          y={-Math.floor(index / columns) * STEP}
        >
          {Math.floor(index / columns) % 2 === 0 && <Stripe size={[rowWidth, STEP - 1]} />}
          <Note name="leftLabel" size={18} align="left" x={8 - rowWidth / 2} />
          <Text name="rightLabel" size={19} align="right" x={rowWidth / 2 - 8} />
        </node>
      ))}
    </node>
    <node name="btns">
      {buttons.map(([colour, line], index) => {
        const Button = BUTTONS[colour];
        const { y, height } = LINES[line];
        return <Button name={`btn_${index + 1}`} size={[108, height]} y={y} />;
      })}
    </node>
    {children}
    <node name="toasts" y={-274}>
      <ToastPlace />
    </node>
  </node>
);
